namespace Hexhold.Items;

/// <summary>Whoever offers a kit, as its popup knows him. The shop sells none.</summary>
public sealed class KitManager;
