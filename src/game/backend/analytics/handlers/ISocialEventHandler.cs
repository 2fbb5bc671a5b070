/*
 * Takes friend counts and friend actions; PlayFabFriendsCache raises FriendsNumberEvent once a run
 * through AppEventCenter.
 */
namespace Hexhold.Backend;

/// <summary>Hears of friends and invitations.</summary>
public interface ISocialEventHandler
{
    void FriendsNumberEvent(int count);
    void FriendInvitationsNumberEvent(int count);
    void ViralityEvent(string friendId, ViralityActionIds action);
}
