namespace Hexhold.Campaigns;

/// <summary>What all reward cards are made of: a halo, and two sides on a part that turns.</summary>
public sealed class RewardCardParts
{
    public const float Width = 240;
    public const float Height = 320;

    private const float HalfTurnSeconds = 0.16f;

    /// <summary>Builds the parts on a root of the card's size, face down.</summary>
    public RewardCardParts(RectObject root, string turningName)
    {
        Halo = root.AddIcon("Halo", "ui/glow", Height * 1.6f);
        Turning = root.AddRect(turningName).Stretch();
        Back = Turning.AddImage("Back", "ui/reward_card_back").Stretch().Rect;
        Front = Turning.AddImage("Front", "ui/reward_card").Stretch().Hidden().Rect;
    }

    public Image Halo { get; }
    public RectObject Turning { get; }
    public RectObject Back { get; }
    public RectObject Front { get; }

    /// <summary>A sparkle on the back and rays on the front, in the colour of a rareness. They go under the face.</summary>
    public (Image Sparkle, SceneObject Rays) AddSignsOf(RarenessType rareness)
    {
        var color = GameSettings.GetCellColorRare(rareness);
        return (
            Back.AddIcon($"{rareness}", "ui/sparkle", 150).Tinted(color),
            Front.AddRays($"{rareness}", 210).Tinted(color).At(0, 48).Object
        );
    }

    public (Image Icon, Label Amount, Label Name) AddFace() =>
        (
            Front.AddIcon("Icon", null, 140).At(0, 56),
            Front.AddValue("Amount", "", TextStyle.Title, Width - 50).At(0, -46),
            Front
                .AddParagraph("Name", "", TextStyle.Body with { Size = 26 }, Width - 44, 68)
                .Anchor(Align.Bottom)
                .At(0, 20)
        );

    public void ShowSide(bool isFaceUp)
    {
        Back.SetActive(!isFaceUp);
        Front.SetActive(isFaceUp);
    }

    /// <summary>Appends a turn to the clip, with a call for the moment at which the card stands on its edge.</summary>
    public TweenSequence TurnOver(TweenSequence clip, Action onEdge, float halfTurnSeconds = HalfTurnSeconds) =>
        clip.Append(Turning.TweenScale(new Vector3(0, 1.08f, 1), halfTurnSeconds).SetEase(Ease.InQuad))
            .AppendCallback(onEdge)
            .Append(Turning.TweenScale(Vector3.One, halfTurnSeconds));
}
