namespace Hexhold.Workbench;

/// <summary>A journey that shows screens and takes their pictures, for ./dev shots. ./dev check runs it without a window.</summary>
public abstract class Gallery : Journey;
