/*
 * Creates the side controllers from templates, keeps them by side and looks them up for the rest
 * of the battle. AddController fills a slot, and OnCreate makes sure that the last one holds a
 * neutral controller. InitControllers comes later, once BattleRepository has built a model for
 * each active side, and connects controllers with models and colours.
 */
namespace Hexhold.BattleCore;

/// <summary>The controllers of the battle's sides, in slots by <see cref="Player"/> value.</summary>
public sealed class PlayerControllersRepository : Component
{
    public const string CONTROLLERS_PARENT = "PlayerControllers";
    public const string CONTROLLERS_PATH = "Prefabs/Controllers/PlayerControllers/";

    public static readonly IReadOnlyDictionary<ControllerType, string> controllersPaths = new Dictionary<
        ControllerType,
        string
    >
    {
        [ControllerType.AIController] = CONTROLLERS_PATH + "AIController",
        [ControllerType.HumanController] = CONTROLLERS_PATH + "HumanPlayerController",
        [ControllerType.NeutralController] = CONTROLLERS_PATH + "NeutralController",
    };

    /// <summary>
    /// The highest side value is Neutral, 4, so there are five slots. An empty slot means that the
    /// side does not take part.
    /// </summary>
    internal PlayerController?[] _playerControllers = new PlayerController?[(int)Player.Neutral + 1];
    internal Color[] predefinedColors = [];

    public PlayerController AddController(ControllerType controllerType, Player player)
    {
        if (player == Player.Neutral && controllerType != ControllerType.NeutralController)
        {
            Log.Error("Can't apply non neutral controller to the Neutral player. Change it to neutral type");
            controllerType = ControllerType.NeutralController;
        }

        var template = BattleTemplates.Load<PlayerController>(controllersPaths[controllerType]);
        var controller = template.Instantiate(Scenes.Find(CONTROLLERS_PARENT));
        controller._player = player;
        // A slot holds one controller, so the previous one is destroyed, which also disposes its
        // model.
        _playerControllers[(int)player]?.Object.Destroy();
        return _playerControllers[(int)player] = controller;
    }

    public void InitControllers(
        BattleManager battleManager,
        BattleRepository battleRepository,
        BattleEventsObserver battleEventsObserver
    )
    {
        if (_playerControllers.Length == 0)
            throw new GameDesignException("PlayerController(s) not assigned");

        foreach (var controller in GetActiveControllers())
        {
            // Throws if the side was added after the models were built, so all sides must be in
            // place before BattleRepository is constructed.
            var model = battleRepository.playerModels[controller.player];
            var color = GetPlayerColor(controller.player);
            controller.Init(battleManager, model, color, battleManager.poolRepository, battleEventsObserver);
            controller.Get<PlayerAI>()?.SetPlayerController(controller);
        }
        // A second pass, because selectors may look at other sides here and the first pass has by
        // now initialized them all.
        foreach (var controller in GetActiveControllers())
            controller.OnAllControllersInitialized();
    }

    /// <summary>
    /// Needs a colour at the index of each active side; with too few colours this throws.
    /// </summary>
    public Color GetPlayerColor(Player player) => predefinedColors[(int)player];

    public PlayerController GetHumanController()
    {
        foreach (var controller in _playerControllers)
        {
            if (controller is { isLocalHuman: true })
                return controller;
        }
        throw new GameDesignException("Missing PlayerController for human");
    }

    public PlayerController GetPlayerController(Player player)
    {
        foreach (var controller in _playerControllers)
        {
            // Compares the controller's own side, not its slot number. An empty slot gives null,
            // which equals no side.
            if (controller?.player == player)
                return controller;
        }
        throw new GameDesignException($"Missing PlayerController for {player}");
    }

    /// <summary>
    /// OfType leaves out the empty slots. The sequence is lazy and reads the slots anew on each
    /// pass.
    /// </summary>
    public IEnumerable<PlayerController> GetActiveControllers() => _playerControllers.OfType<PlayerController>();

    public Player[] GetActivePlayers() => [.. GetActiveControllers().Select(controller => controller.player)];

    /// <summary>
    /// A value beyond the slots, such as None with 255, gives false instead of throwing.
    /// </summary>
    public bool IsActive(Player player) => _playerControllers.ElementAtOrDefault((int)player) != null;

    protected override void OnCreate()
    {
        // An empty array is left as it is, and InitControllers rejects it later. Five empty slots
        // do not match, so a neutral controller goes into slot 4.
        if (_playerControllers is [] or [.., { player: Player.Neutral }])
            return;
        Log.Warning("Last controller was changed because it was null or not neutral");
        AddController(ControllerType.NeutralController, Player.Neutral);
    }
}
