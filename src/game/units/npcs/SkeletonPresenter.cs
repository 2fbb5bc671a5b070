namespace Hexhold.Units;

/// <summary>A skeleton that a cemetery has raised.</summary>
public sealed class SkeletonPresenter : NPCPresenter;
