/*
 * Builds the finish popup as three hidden full-size screens: victory, defeat and rewards. The Add
 * methods create the widgets and store them in the popup's fields or in the shared
 * UIBattleFinishAnimatorTriggers, which must exist before the first two screens are built. On the
 * victory and defeat screens a banner drops in and then calls the triggers; their continue buttons
 * lead to the rewards through TransitionToRewards.
 */
namespace Hexhold.BattleInterface;

public sealed partial class PopupBattleFinish
{
    public static readonly Template<PopupBattleFinish> Template = new(Build);

    /// <summary>Besides the bonus card.</summary>
    public const int RewardCardCount = 6;

    /// <summary>
    /// Shared by all three screens, so the buttons keep their height from one screen to the next.
    /// </summary>
    private const float ButtonY = -370f;

    private static PopupBattleFinish Build()
    {
        var (popup, root, _) = PopupWindow.Bare<PopupBattleFinish>(silent: true);
        root.Solid().AddImage("Vignette", "ui/vignette").Stretch(-200f);
        var triggers = root.Add<UIBattleFinishAnimatorTriggers>();
        // Hidden from the start, so that no entrance or fanfare plays before an outcome is chosen.
        popup.AddVictory(root.AddRect("Victory").Stretch().Hidden(), triggers);
        popup.AddDefeat(root.AddRect("Defeat").Stretch().Hidden(), triggers);
        popup.AddRewards(root.AddRect("Rewards").Stretch().Hidden());
        return popup;
    }

    /// <summary>The emblem and the ribbon that drop in, with their fanfare.</summary>
    internal static void AddBanner(RectObject panel, string outcome, UIColor color, Color light, Action onLanded)
    {
        // The outcome word picks all the assets: "Victory" leads to the image ui/emblem_victory,
        // the text Battle.Finish.Victory and the sound victory. A new outcome needs all three.
        var banner = panel.AddRect("Banner").Sized(0f, 0f).At(0f, 170f);
        banner
            .AddIcon("Rays", "ui/rays", 820f)
            .Tinted(light)
            .At(0f, 90f)
            .Object.Add(new Spinner { DegreesPerSecond = -12f });
        banner.AddImage("Emblem", "ui/emblem_" + outcome.ToLowerInvariant()).At(0f, 190f);
        var ribbon = banner.AddRibbon("Ribbon", "Battle.Finish." + outcome, 680f, color);
        ribbon.Object.LocalScale = new Vector3(1.35f);

        // Sits on the panel and plays on enabling, so the fanfare starts as the screen is shown.
        panel.Add(
            new Sounds.SoundPlayer { sounds = [AudioClips.Get(outcome.ToLowerInvariant())], playWhenEnabled = true }
        );
        // Unscaled, so the entrance does not depend on the game's time scale.
        panel
            .Add(new Animator { DefaultState = "enter", Unscaled = true })
            .AddState(
                "enter",
                () =>
                {
                    // Reset inside the state, so that each entry starts from nothing.
                    banner.LocalScale = Vector3.Zero;
                    return Tween
                        .Sequence()
                        .Append(banner.TweenScale(Vector3.One, 0.55f).SetEase(Ease.OutBack))
                        .AppendInterval(0.35f)
                        .AppendCallback(onLanded);
                }
            );
    }

    private void AddVictory(RectObject panel, UIBattleFinishAnimatorTriggers triggers)
    {
        _victoryScreenPanel = panel;
        AddBanner(panel, "Victory", UIColor.Blue, Theme.Gold.WithAlpha(0.75f), triggers.WinScreenAnimEnd);
        panel.AddText("Captured", "Battle.Finish.Captured", TextStyle.Gold with { Size = 40f }, 1200f).At(0f, 20f);

        // Hidden, and handed to the triggers below together with the continue button; the banner's
        // callback goes to the same object.
        var plate = panel.AddPanel("Hero", "ui/navy", 760f, 190f).At(0f, -160f).Hidden();
        var medal = plate.AddIcon("Medal", "ui/round_blue", 150f).Anchor(Align.Left).At(26f, 4f).Rect;
        _heroAvatar = medal.AddIcon("Avatar", null, 128f);
        // Added after the avatar so that it lies over the portrait's edge.
        medal.AddIcon("Rim", "ui/round_rim", 150f);
        _heroLevelText = medal
            .AddIcon("Badge", "ui/badge_level", 76f)
            .At(52f, -50f)
            .Rect.AddValue("Level", "", TextStyle.Light, 44f);

        var lines = plate.AddColumn("Lines", 8f, 500f).At(100f, 2f);
        lines.AddText("Caption", "Battle.Finish.HeroReturns", TextStyle.Light, 500f);
        _expNewBarSlider = lines.AddPlainBar("Experience", UIColor.Green, 500f, 42f);
        // The blue fill for the old experience lies over the green bar for the new. With blue at
        // 0.3 and green at 0.5, the stretch between them stays green and shows the gain.
        _expOldBarFill = _expNewBarSlider
            .Rect.AddImage("Old", "ui/fill_blue")
            .Stretch(3f)
            .Filled(FillMethod.Horizontal);
        // Added after the blue fill, so that the figures stay readable on top of it.
        _expBarText = _expNewBarSlider.Rect.AddValue("Amount", "", TextStyle.Light with { Size = 26f }, 400f);
        _expAddedText = lines.AddValue("Added", "", TextStyle.Light with { Color = Theme.Good }, 500f);

        triggers._victoryHeroBar = plate;
        triggers._victoryContinueButton = panel
            .AddButton("Continue", "Battle.Finish.Continue", TransitionToRewards, width: 420f)
            .At(0f, ButtonY)
            .Hidden();
    }

    private void AddDefeat(RectObject panel, UIBattleFinishAnimatorTriggers triggers)
    {
        _loseScreenPanel = panel;
        AddBanner(panel, "Defeat", UIColor.Red, Theme.Navy.WithAlpha(0.6f), triggers.LoseScreenAnimEnd);
        // Unlike the hero plate, the advice is visible as soon as its screen is.
        var advice = panel.AddPanel("Advice", "ui/navy", 980f, 220f).At(0f, -110f);
        advice.AddParagraph("Text", "Battle.Finish.Advice", TextStyle.Light, 880f, 170f);
        triggers._loseContinueButton = panel
            .AddButton("Continue", "Battle.Finish.Continue", TransitionToRewards, UIColor.Blue, 400f)
            .At(-220f, ButtonY)
            .Hidden();
        // Two buttons 400 wide, centred at -220 and 220, leave a gap of 40 between them.
        triggers._loseRetryButton = panel
            .AddButton("Retry", "Button.Retry", RestartBattle, width: 400f)
            .At(220f, ButtonY)
            .Hidden();
    }

    private void AddRewards(RectObject panel)
    {
        _rewardScreenPanel = panel;
        panel.AddRibbon("Ribbon", "Battle.Finish.Rewards", 680f).At(0f, 350f).Object.LocalScale = new Vector3(1.2f);
        var cards = panel.AddRow("Cards", 24f, RewardCardParts.Height).At(0f, 40f);
        for (var i = 0; i < RewardCardCount; i++)
            _rewardUIItems.Add(UIRewardScreenItem.AddTo(cards, $"Card{i}", isBonus: false));
        // Comes last in the row and is kept out of _rewardUIItems, so that list holds just the
        // RewardCardCount ordinary cards and the row seven in all.
        _bonusRewardUIItem = UIRewardScreenItem.AddTo(cards, "BonusCard", isBonus: true);
        _victoryNewTerritoryOpened = panel
            .AddText("NewTerritory", "Battle.Finish.NewTerritory", TextStyle.Gold, 1200f)
            .At(0f, -245f)
            .Object;
        panel.AddButton("Collect", "Battle.Finish.Collect", CollectRewards, width: 420f).At(0f, ButtonY);
    }
}
