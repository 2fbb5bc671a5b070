/*
 * Joins the widgets that show one player, so that one call gives them all the same model or
 * freezes them all. SetModel and UnfollowModel do their own part in the base class and then go
 * through Parts. The level comes from no model and has to be set through uiPlayerLevel.
 */
namespace Hexhold.Backend;

/// <summary>The widgets of one player, which it hands its model on to.</summary>
public sealed class UIViewerPlayer : UIProfileModelProperty
{
    public static readonly Template<UIViewerPlayer> Template = new(Build);

    internal UIPlayerAvatar? _playerAvatar;
    internal UIPlayerLevel? _playerLevel;
    internal UIPlayerName? _playerName;
    internal UIPlayerVIP? _playerVIP;
    internal UILeagueIcon? _leagueIcon;
    internal UILeagueName? _leagueName;
    internal UILeaguePoints? _leaguePoints;

    public UIPlayerLevel? uiPlayerLevel => _playerLevel;

    public UIPlayerVIP? uiPlayerVIP => _playerVIP;

    /// <summary>
    /// Entries may be null, as the league widgets are after Build, so the loops skip them.
    /// </summary>
    private UIProfileModelProperty?[] Parts =>
        [_playerAvatar, _playerLevel, _playerName, _playerVIP, _leagueIcon, _leagueName, _leaguePoints];

    public override void SetModel(ProfileModel model)
    {
        // The base call goes first because it reaches UnfollowModel, which also unfollows the
        // parts. After the loop it would cut them off from the model they had just been given.
        base.SetModel(model);
        Array.ForEach(Parts, part => part?.SetModel(model));
    }

    public override void UnfollowModel()
    {
        base.UnfollowModel();
        // The parts keep showing their last values, as only their subscriptions end.
        Array.ForEach(Parts, part => part?.UnfollowModel());
    }

    private static UIViewerPlayer Build()
    {
        var root = new RectObject("Player").Sized(320, 200);
        var avatar = UIPlayerAvatar.AddTo(root, 140).At(0, 24);
        var badge = root.AddImage("Level", "ui/badge_level").Sized(60, 60).At(58, -20);
        var crown = root.AddIcon("Crown", "icons/crown", 52).At(-58, 76);
        // The league widgets are left out here, and the crown is the object that the VIP widget
        // switches on and off.
        return root.Add(
            new UIViewerPlayer
            {
                _playerAvatar = avatar,
                _playerLevel = badge.Object.Add(
                    new UIPlayerLevel
                    {
                        _levelIcon = badge,
                        _levelText = badge.Rect.AddValue("Number", "", TextStyle.LightSmall, 40),
                    }
                ),
                _playerName = UIPlayerName.AddTo(root, TextStyle.Body, 320, Align.Center).At(0, -76),
                _playerVIP = root.AddRect("Vip").Add(new UIPlayerVIP { _iconVIP = crown.Object }),
            }
        );
    }
}
