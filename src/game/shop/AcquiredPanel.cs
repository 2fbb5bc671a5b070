namespace Hexhold.Shopping;

/// <summary>Deals the cards of what the player has just got, over a button to go on.</summary>
public sealed class AcquiredPanel : Component
{
    private RectObject _row = null!;
    private KitButton _acquiredContinueButton = null!;
    private Sounds.SoundPlayer _sound = null!;

    public List<UIRewardScreenItem> Cards { get; } = [];

    /// <summary>Hidden at first.</summary>
    public static AcquiredPanel AddTo(RectObject parent)
    {
        var root = parent.AddRect("Acquired").Stretch().Hidden();
        var panel = root.Add<AcquiredPanel>();
        root.AddImage("BG").Stretch().Tinted(Theme.Navy.WithAlpha(0.94f)).Rect.Solid();
        root.AddRays("Rays", 760).Tinted(Theme.Gold.WithAlpha(0.5f));
        root.AddRibbon("Title", "Shop.Acquired", 760, UIColor.Green).At(0, 290);
        panel._row = root.AddRow("Cards", 36, RewardCardParts.Height);
        panel._acquiredContinueButton = root.AddButton("Continue", "Popup.BuyAbility.GetButton", null).At(0, -290);
        panel._sound = root.AddSound("coins");
        return panel;
    }

    /// <summary>Appears with every card hidden; the caller deals those that it needs.</summary>
    public void Show(Action onContinue)
    {
        // A card that has been turned over stays so, hence a fresh pack each time.
        Lib.RemoveObjects(_row, immediate: true);
        Cards.Clear();
        for (var i = 0; i < ShopItem.MostEntries; i++)
            Cards.Add(UIRewardScreenItem.AddTo(_row, $"Card{i}", isBonus: false));
        Object.SetActive(true);
        _acquiredContinueButton.Rebind(onContinue);
        _sound.Play();
    }

    public void Continue() => _acquiredContinueButton.Press();
}
