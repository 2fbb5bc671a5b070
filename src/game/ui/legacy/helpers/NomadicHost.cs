/*
 * Starts a routine for each nomad, which moves the nomad's object under this host at the end of
 * the frame. The routine then copies the old parent's active state, position and rotation every
 * frame. It ends once either of them is gone or FollowOldParent is off.
 */
namespace Hexhold.UI;

/// <summary>Adopts elements that must be drawn here while they belong somewhere else.</summary>
public sealed class NomadicHost : Component
{
    public void Reparent(NomadicRectTransform nomad) => StartRoutine(Adopt(nomad));

    private IEnumerator Adopt(NomadicRectTransform nomad)
    {
        yield return Wait.EndOfFrame;
        if (!nomad.IsAlive())
            yield break;
        var guest = nomad.Object;
        var oldParent = guest.Parent;
        guest.SetParent(Object);
        // Taken once and never turned, even when the old parent rotates.
        var offset = oldParent == null ? Vector3.Zero : guest.Position - oldParent.Position;

        while (nomad.IsAlive() && nomad.FollowOldParent && oldParent.IsAlive())
        {
            guest.SetActive(oldParent.IsActive);
            if (guest.ActiveSelf)
            {
                guest.Position = oldParent.Position + offset;
                guest.Rotation = oldParent.Rotation;
            }
            yield return null;
        }
    }
}
