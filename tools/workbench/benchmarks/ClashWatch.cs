using static Hexhold.Journeys.BattleSteps;

namespace Hexhold.Workbench;

/// <summary>Notes when a warrior of the player or of the computer first turns on the other side. Neutrals do not count.</summary>
internal sealed class ClashWatch : Component
{
    public double? Seconds { get; private set; }

    protected override void Update()
    {
        if (Seconds is null && Field.SquadsOnField.Exists(IsFightingTheOtherSide))
            Seconds = Battle.battleStatusController.elapsedTime.TotalSeconds;
    }

    private static bool IsFightingTheOtherSide(SquadPresenter squad) =>
        (squad.controller.player, squad.currentLiveTarget.token?.player_READONLY)
            is
                (Player.Player1, Player.Player2)
                or
                (Player.Player2, Player.Player1);
}
