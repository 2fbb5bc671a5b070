namespace Hexhold.BattleInterface;

/// <summary>Shows a button for each reserve that the hero brings into the battle.</summary>
public sealed class PocketSquadsController : Component
{
    /// <summary>The kind of warrior on each button.</summary>
    private static readonly WarriorType[] Kinds = [WarriorType.Swordsman, WarriorType.Archer, WarriorType.Cavalry];

    private readonly Dictionary<WarriorType, PocketSquadButton> _buttons = [];

    protected override void OnCreate() => EventDispatcher.Subscribe(EventName.BattlePocketSquadSpawned, OnSquadSpawned);

    public void Init(HeroTTX? config, PoolRepository poolRepository)
    {
        if (config == null)
            return;
        foreach (var squad in config.PocketSquads.Where(squad => squad.UseCount != 0))
        {
            var button = _buttons[squad.WarriorType];
            button.Object.SetActive(true);
            button.Setup(config, squad);
        }
    }

    internal static PocketSquadsController AddTo(RectObject hud)
    {
        var root = hud.AddRect("PocketSquads").Sized(0f, 0f).Anchor(Align.BottomRight).At(-96f, 92f);
        var controller = root.Add<PocketSquadsController>();
        for (var i = 0; i < Kinds.Length; i++)
            controller._buttons[Kinds[i]] = PocketSquadButton
                .AddTo(root, Kinds[i])
                .At((i + 1 - Kinds.Length) * 128f, 0f)
                .Hidden();
        return controller;
    }

    private void OnSquadSpawned(object[] args)
    {
        if (args[0] is HeroTTX.PocketSquad { UseCount: 0 } spent)
            _buttons[spent.WarriorType].Object.SetActive(false);
    }
}
