/*
 * Hangs the pools of a battle under one root and hands them to a new PoolRepository, from which
 * squads, figures, buildings, effects and abilities are taken. Build does it all; its local
 * functions derive a pool's name and template from an enum value, so that adding a kind takes one
 * line. The size of a pool comes from one of three constants, chosen by how many such objects a
 * battle may hold at once.
 */
namespace Hexhold.Units;

/// <summary>Builds the pools of a battle scene.</summary>
public static class BattlePools
{
    /// <summary>
    /// Shared by squads and figures: a squad takes one figure, so each warrior pool matches the
    /// squad pool even if all squads are of one kind.
    /// </summary>
    private const int Crowd = 1200;
    /// <summary>
    /// Bound to the registry's limit, so that even a map with buildings of a single kind, or all
    /// under construction, fits.
    /// </summary>
    private const int Sites = CombatUnitRegistry.MAX_BUILDINGS_CAPACITY;
    private const int Few = 8;

    /// <summary>The detached repository, for the scene to add after its manager and its animation settings.</summary>
    public static PoolRepository Build()
    {
        var root = new SceneObject("Pools");
        // The warm-ups of 20, 10, 10 and 0 add up to the squad pool's 40, one figure to a squad;
        // change them together.
        SceneObjectPool Warriors(WarriorType type, int warmUp) =>
            root.AddPool($"{type}Pool", WarriorTemplates.For(type), Crowd, warmUp);
        SceneObjectPool Buildings(BuildType type) => root.AddPool($"{type}Pool", BuildingTemplates.For(type), Sites);
        // The word Area in the name keeps these apart from the ability pools, as DragonPool exists
        // already.
        SceneObjectPool Areas(AbilityType type) =>
            root.AddPool($"{type}AreaPool", AbilitySelectionArea.TemplateFor(type), Few);
        // The tint is fixed when the effect is built, so each side, the neutral one included,
        // needs a pool of its own.
        SceneObjectPool Captures(Player side) => root.AddPool($"{side}CapturePool", BuildingEffects.Capture(side), Few);

        // The initialiser is evaluated before Add is called, so the repository joins the root with
        // its pools already filled in.
        return root.Add(
            new PoolRepository
            {
                _squadsPool = root.AddPool("SquadPool", WarriorTemplates.Squad, Crowd, warmUp: 40),
                swordmanPool = Warriors(WarriorType.Swordsman, warmUp: 20),
                archerPool = Warriors(WarriorType.Archer, warmUp: 10),
                cavalryPool = Warriors(WarriorType.Cavalry, warmUp: 10),
                _mercenariesPool = Warriors(WarriorType.Mercenaries, warmUp: 0),
                _deadSoulPool = root.AddPool("SoulPool", DeadSoul.Template, Crowd),
                _damageUiViewPool = root.AddPool("DamageNumberPool", AddedValueView.Template, Crowd),

                _barracksPool = Buildings(BuildType.Barracks),
                _archeryPool = Buildings(BuildType.Archery),
                _stablePool = Buildings(BuildType.Stable),
                _millPool = Buildings(BuildType.Mill),
                _castlePool = Buildings(BuildType.Castle),
                _housePool = Buildings(BuildType.House),
                _towerPool = Buildings(BuildType.Tower),
                _treushetPool = Buildings(BuildType.Trebushet),
                _buildingFactoryPool = Buildings(BuildType.Ruin),
                _buildAnimationPool = root.AddPool("ConstructionPool", BuildingEffects.Construction, Sites),
                _buildingConstructedPool = root.AddPool("ConstructedPool", BuildingEffects.Constructed, Few),
                _destroyBuildingFXPool = root.AddPool("DestructionPool", BuildingEffects.Destruction, Few),
                _producedResourcesUIPool = root.AddPool("ProducedAmountPool", BuildingEffects.ProducedAmount, Sites),
                captureFXPools =
                [
                    Captures(Player.Player1),
                    Captures(Player.Player2),
                    Captures(Player.Player3),
                    Captures(Player.Player4),
                    Captures(Player.Neutral),
                ],

                _arrowsAbilityPool = root.AddPool("ArrowsPool", AbilityTemplates.Arrows, Few),
                _dragonPool = root.AddPool("DragonPool", AbilityTemplates.Dragon, Few),
                _heroPool = root.AddPool("HeroPool", HeroTemplates.Hero, Few),
                _heroMeleeAttackPool = root.AddPool("WarriorAttackPool", HeroTemplates.WarriorAttack, Few),
                _heroRangedAttackPool = root.AddPool("ArcherAttackPool", HeroTemplates.ArcherAttack, Few),
                _mageRangedAttackPool = root.AddPool("NecromancerAttackPool", HeroTemplates.NecromancerAttack, Few),
                _mercenariesSelectionAreaPool = Areas(AbilityType.Mercenaries),
                _arrowsSelectionAreaPool = Areas(AbilityType.Arrows),
                _dragonSelectionAreaPool = Areas(AbilityType.Dragon),
                _heroSelectionAreaPool = Areas(AbilityType.Hero),
            }
        );
    }
}
