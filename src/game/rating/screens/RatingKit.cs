namespace Hexhold.Rating;

/// <summary>The widgets that the screens of rating fights share.</summary>
internal static class RatingKit
{
    public const float CardWidth = 420;
    public const float CardHeight = 480;

    /// <summary>How far each of two facing cards stands from the middle.</summary>
    public const float CardOffset = 340;

    /// <summary>Of the emblem that flies from a reward to the player; both are this large, and the former is scaled.</summary>
    public const float EmblemSize = 140;

    private const int RewardCells = 4;
    private const float NoticeExtraWidth = 200;

    public static UILeagueIcon AddLeagueIcon(this RectObject parent, string name, float size)
    {
        var root = parent.AddRect(name).Sized(size, size);
        return root.Add(
            new UILeagueIcon
            {
                _leagueIcon = root.AddIcon("Emblem", null, size),
                _divisionText = root.AddValue("Division", "", TextStyle.Light with { Size = size * 0.2f }, size)
                    .Sized(size, MathF.Max(32, size * 0.3f))
                    .At(0, -size * 0.33f),
            }
        );
    }

    public static UILeagueName AddLeagueName(this RectObject parent, float size, float width)
    {
        var label = parent.AddValue("League", "", TextStyle.Gold with { Size = size }, width);
        return label.Object.Add(new UILeagueName { _leagueNameText = label });
    }

    /// <summary>A player's face, name, league and score.</summary>
    public static UIViewerPlayer AddPlayerCard(this RectObject parent, string name)
    {
        var card = parent.AddPanel(name, "ui/navy", CardWidth, CardHeight);
        var plate = card.AddPanel("Standing", "ui/navy_inset", 370, 116).At(0, -108);
        plate.AddIcon("Cup", "icons/cup", 56).At(-20, 0);
        var points = plate.AddValue("Score", "", TextStyle.Title, 150, Align.Left).At(94, 0);
        return card.Add(
            new UIViewerPlayer
            {
                _playerAvatar = UIPlayerAvatar.AddTo(card, 200).At(0, 114),
                _playerName = UIPlayerName
                    .AddTo(card, TextStyle.Light with { Size = 32 }, 380, Align.Center)
                    .At(0, -16),
                _leagueIcon = plate.AddLeagueIcon("Emblem", 116).At(-118, 0),
                _leagueName = card.AddLeagueName(28, 380).At(0, -196),
                _leaguePoints = points.Object.Add(new UILeaguePoints { _pointsText = points, _showTotalPoints = true }),
            }
        );
    }

    public static List<UIInventoryCell> AddRewardCells(this RectObject row) =>
        [.. Enumerable.Range(0, RewardCells).Select(_ => row.Holding(UIInventoryCell.Template.Build()))];

    /// <summary>Shows the rewards and hides the spare cells; a reward that is no item is logged under the complaint.</summary>
    public static void ShowRewards(this List<UIInventoryCell> cells, IReadOnlyList<Item> rewards, string complaint)
    {
        for (var i = 0; i < cells.Count; i++)
        {
            var isSound = i < rewards.Count && !Item.IsNullOrEmpty(rewards[i]);
            cells[i].Object.SetActive(isSound);
            if (isSound)
                cells[i].SetData(rewards[i], null);
            else if (i < rewards.Count)
                GameDesignError.Log(complaint);
        }
    }

    public static FadeDecorator AddFader(this RectObject rect)
    {
        rect.Add<AlphaGroup>();
        rect.Add<CanvasGroupAlphaAdapter>();
        return rect.Add(new FadeDecorator { defaultDuration = 0.25f });
    }

    /// <summary>Rays in a league's colour, to stand behind its emblem.</summary>
    public static Template<FadeDecorator> ShineOf(Color color) =>
        new(() =>
        {
            var root = new RectObject("Shine");
            root.AddRays("Rays", EmblemSize * 1.7f).Tinted(color);
            return root.AddFader();
        });

    /// <summary>Switches an element on and lets it spring up, on real time.</summary>
    public static Tween PopIn(this SceneObject element)
    {
        element.SetActive(true);
        element.LocalScale = new Vector3(0.2f);
        return element.TweenScale(1f, 0.4f).SetEase(Ease.OutBack).SetUnscaled();
    }

    /// <summary>A message that only its one button closes.</summary>
    public static void ShowNotice(string textKey, string buttonKey, Action onClosed) =>
        PopupManager
            .ShowPopup<PopupAcceptable>()
            .Init(textKey, buttonKey, true, _ => onClosed())
            .HideCloseButton(true)
            .CloseByTap(false)
            .AddSize(NoticeExtraWidth, 0);
}
