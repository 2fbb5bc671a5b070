/*
 * Builds a campaign's card for the menu and switches its two looks: description shown or hidden,
 * campaign locked or unlocked. AddTo assembles the card and fills in the component's fields, so
 * the instance methods are usable only after it has returned. A click on the picture goes to the
 * caller's action; CampaignSelectionController answers it by calling SetActive on the cards. The
 * card starts out locked, and OnStart unlocks it if the saved data says that the campaign is
 * purchased.
 */
namespace Hexhold.Campaigns;

/// <summary>A campaign's card in the menu. A click on its picture tells what it is about.</summary>
public sealed class CampaignButton : Component
{
    private const string ShowParameter = "show";
    private const float SlideSeconds = 0.3f;
    private const float DetailsHeight = 250;

    private int _campaignIndex;
    private KitButton _startButton = null!;
    private SceneObject _lockIcon = null!;
    private Animator _anim = null!;

    public static CampaignButton AddTo(RectObject parent, int index, Action onPictureClicked)
    {
        var card = parent.AddPanel($"Campaign{index}", "ui/window_small", 540, 730);
        // The component is added before the widgets, because the start button below needs its
        // OnClickSelect. Its remaining fields stay null until the lines that follow assign them.
        var button = card.Add(new CampaignButton { _campaignIndex = index });
        card.AddText("Name", $"MainMenu.Campaign.{index}.Name", TextStyle.Heading with { Size = 38 }, 470)
            .Anchor(Align.Top)
            .At(0, -32);

        var picture = card.AddImage("Picture", PictureOf(index))
            .Sized(470, 470)
            .Anchor(Align.Top)
            .At(0, -96)
            .Rect.Solid();
        picture.Add<RectMask>();
        picture.Clickable(onPictureClicked);
        button._lockIcon = picture.AddIcon("Lock", "icons/lock", 130).At(0, 100).Object;
        picture.AddIcon("Info", "icons/info", 56).Anchor(Align.TopRight).At(-12, -12);
        // The description is a child of the masked picture and starts 250 below its bottom edge,
        // exactly its own height, so the mask clips all of it. Parented to the card instead, it
        // would show over the start button.
        var details = picture
            .AddImage("Details")
            .Tinted(Theme.Navy.WithAlpha(0.86f))
            .Sized(470, DetailsHeight)
            .Anchor(Align.Bottom)
            .At(0, -DetailsHeight)
            .Rect;
        details.AddParagraph(
            "Text",
            $"MainMenu.Campaign.{index}.Description",
            TextStyle.Light with
            {
                Size = 26,
            },
            430,
            DetailsHeight - 24
        );
        // True slides the description to y = 0, false back to y = -250, each in 0.3 seconds.
        button._anim = card.Add(new Animator { Unscaled = true })
            .AddState("open", () => details.TweenAnchoredPosition(Vector2.Zero, SlideSeconds))
            .AddState("close", () => details.TweenAnchoredPosition(new Vector2(0, -DetailsHeight), SlideSeconds))
            .OnBool(ShowParameter, "open", "close");

        button._startButton = card.AddButton("Start", "MainMenu.Campaign.Closed", button.OnClickSelect, UIColor.Gray)
            .Anchor(Align.Bottom)
            .At(0, 44);
        return button;
    }

    public static Sprite PictureOf(int campaignIndex) => Sprites.Get($"pictures/campaign_{campaignIndex}");

    public void OnClickSelect() => GetInParent<MainMenuController>()!.LoadCampaignMap(_campaignIndex);

    /// <summary>Shows or hides the description.</summary>
    public void SetActive(bool value) => _anim.SetBool(ShowParameter, value);

    /// <summary>
    /// Changes the looks only: the start button keeps the click handler it got in AddTo.
    /// </summary>
    public void Unlock()
    {
        _lockIcon.SetActive(false);
        _startButton.Label.Key = "MainMenu.Campaign.Play";
        _startButton.View.color = UIColor.Green;
    }

    protected override void OnStart()
    {
        if (CoreManager.Instance.UserData.Model.Campaigns[_campaignIndex].IsPurchased)
            Unlock();
    }
}
