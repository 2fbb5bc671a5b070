/*
 * AddTo makes one hidden button per warrior kind in advance, and Init places and reveals those
 * whose squads have uses. After that the spawn event, which the buttons both send and hear, hides
 * the button of a squad that has run out.
 */
namespace Hexhold.BattleInterface;

/// <summary>Shows a button for each reserve that the hero brings into the battle.</summary>
public sealed class PocketSquadsController : Component
{
    private const float Pitch = 128f;

    /// <summary>The kind of warrior on each button.</summary>
    private static readonly WarriorType[] Kinds = DataManager.ArmyKinds;

    private readonly Dictionary<WarriorType, PocketSquadButton> _buttons = [];

    protected override void OnCreate() => BattleEvents.BattlePocketSquadSpawned.Subscribe(OnSquadSpawned);

    public void Init(HeroTTX? config, PoolRepository poolRepository)
    {
        // Without a hero config the buttons stay hidden.
        if (config == null)
            return;
        var squads = config.PocketSquads.Where(squad => squad.UseCount != 0).ToList();
        foreach (var (i, squad) in squads.Index())
        {
            // The row ends at the anchor and grows to the left: three squads stand at -256, -128
            // and 0.
            var button = _buttons[squad.WarriorType].At((i + 1 - squads.Count) * Pitch, 0f);
            button.Object.SetActive(true);
            button.Setup(config, squad);
        }
    }

    internal static PocketSquadsController AddTo(RectObject hud)
    {
        var root = hud.AddRect("PocketSquads").Sized(0f, 0f).Anchor(Align.BottomRight).At(-96f, 92f);
        var controller = root.Add<PocketSquadsController>();
        foreach (var kind in Kinds)
            controller._buttons[kind] = PocketSquadButton.AddTo(root, kind).Hidden();
        return controller;
    }

    private void OnSquadSpawned(HeroTTX.PocketSquad squad)
    {
        if (squad.UseCount == 0)
            _buttons[squad.WarriorType].Object.SetActive(false);
    }
}
