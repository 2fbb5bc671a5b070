namespace Hexhold.UI;

/// <summary>
/// An element that moves under a <see cref="NomadicHost"/> and may keep following the parent it left.
/// </summary>
public sealed class NomadicRectTransform : Component
{
    public NomadicHost? Host;
    public bool FollowOldParent;

    protected override void OnStart() => Host.OrNull()?.Reparent(this);
}
