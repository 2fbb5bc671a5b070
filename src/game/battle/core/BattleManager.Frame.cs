/*
 * Runs one frame of the battle by calling the updater rank by rank, with the pathfinder, unit
 * grids, damage and fog steps in between. Creation and movement come first, then the unit
 * positions are baked into the grids, then units act, damage is applied and the totals are taken.
 * Nothing runs until Init has finished.
 */
namespace Hexhold.BattleCore;

public sealed partial class BattleManager
{
    private bool _wasUpdatedEver;

    /// <summary>The battle frame. This order, not the ranks' numbers, is the order of the simulation.</summary>
    protected override void Update()
    {
        if (!isInitialized)
            return;
        // The splash screen stays up until the first frame after a successful start.
        if (!_wasUpdatedEver)
            coreManager.SplashScreen.Hide();
        _wasUpdatedEver = true;
        timeNow = Time.Now;
        AATime.Step();

        CreateAndMove();
        if (isEnabledFogOfWar)
        {
            fogOfWarGrid.PrepareForBake(timeNow);
            _fogOfWarRenderer.PrepareForRender(Time.Delta);
        }
        // Stands between movement and Act so that searches there see this frame's positions;
        // whatever Act itself moves is baked in the next frame.
        units.UpdateTokensPositionsAndBakeIntoGrids(Time.Frame);
        Act();
        damageManager.Update(Time.Delta);
        Run(UpdateRank.UnitHealthColorSpot, UpdateRank.YSorter, UpdateRank.DeadSoul, UpdateRank.UI);
        // The AI rank has already run inside Act, so code there reads the totals of the previous
        // frame.
        battleStateAnalyzer.Update();
        if (isEnabledFogOfWar)
            UpdateFog();
    }

    private static void CreateAndMove()
    {
        Run(
            UpdateRank.CreateBuilding,
            UpdateRank.SpawnPointCreateUnit,
            UpdateRank.BuildingCreateUnit,
            UpdateRank.Stamina
        );
        pathfinder.UpdateSearchTasks();
        Run(UpdateRank.NavMeshAgent, UpdateRank.DragonMoveAgent, UpdateRank.InjectBuffableIntoToken);
    }

    private static void Act()
    {
        Run(
            UpdateRank.BuffEmitter,
            UpdateRank.UpdateBuffable,
            UpdateRank.BuildingBehaviour,
            UpdateRank.CharacterRotator
        );
        Run(UpdateRank.SquadStateMachine, UpdateRank.SquadMoveAgent, UpdateRank.BehaviourTree);
        Run(UpdateRank.HeroLifeTime, UpdateRank.HeroCharacterController);
        Run(UpdateRank.CharacterMoveAgent, UpdateRank.DragonStateMachine, UpdateRank.AI);
        Run(UpdateRank.AtlasAnimator, UpdateRank.AASpawnedObject, UpdateRank.AoeImpactor);
    }

    /// <summary>
    /// Ranks run in the order of the arguments, all with the same delta.
    /// </summary>
    private static void Run(params ReadOnlySpan<UpdateRank> ranks)
    {
        foreach (var rank in ranks)
            updater.InvokeUpdate(rank, Time.Delta);
    }

    /// <summary>
    /// The erasers must report before the fog is erased, and visibility is worked out from the
    /// result before the fog agents run and the picture is rendered.
    /// </summary>
    private void UpdateFog()
    {
        Run(UpdateRank.FogOfWarAreaEraser);
        fogOfWarGrid.EraseFog();
        units.UpdateTokensVisibilityForHuman();
        Run(UpdateRank.FogOfWarAgent, UpdateRank.FogOfWarProjectile);
        _fogOfWarRenderer.Render();
    }
}
