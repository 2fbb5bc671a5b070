/*
 * Shoots the assault popup and four moments of its replay once per language, on one shared stage.
 * The flag flips at the start of each pass, so 120 soldiers first beat 36, and then 36 lose to
 * 120.
 */
using Hexhold.CellBattle;

namespace Hexhold.Journeys;

/// <summary>The assault popup and the replay: won in one language, lost in the other.</summary>
internal sealed class CellBattleGallery : Gallery
{
    public override string Name => "cell-battle-screens";

    protected override Action[] Launches => [Show];

    private static void Show()
    {
        var stage = CellBattleStage.Open();
        var wins = false;
        InEveryLanguage(() =>
        {
            wins = !wins;
            stage.OpenAssault(own: wins ? 120 : 36, enemy: wins ? 36 : 120);
            Shoot("cell-assault");
            Click("Assault/Start");
            WaitFor<UIFXAttackRange>();
            // The troops must stand level with the first slot, give or take one unit.
            Assert.All(FindAll("Troop"), troop => Assert.Equal(Find("Slot1").Position.Y, troop.Position.Y, 1.0));
            Shoot("cell-shot", afterSeconds: 0.1f);
            WaitUntil(() => IsShown("Fallen"), "a troop to fall", seconds: 200);
            Shoot("cell-fallen", afterSeconds: 0.3f);
            // Hurries through the rest of the fight; normal speed returns before the last picture,
            // whose delay would otherwise pass too fast.
            Time.Scale = 20;
            stage.WaitForResult();
            Time.Scale = 1;
            Assert.True(IsShown(wins ? "Field/Victory" : "Field/Defeat"));
            Shoot("cell-end", afterSeconds: 2);
            MapSteps.Dismiss(WaitFor<PopupBattlePlayer>());
        });
    }
}
