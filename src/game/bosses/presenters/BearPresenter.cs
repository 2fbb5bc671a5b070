namespace Hexhold.Bosses;

/// <summary>The bear that guards a den.</summary>
public sealed class BearPresenter : NPCPresenter;
