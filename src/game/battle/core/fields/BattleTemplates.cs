/*
 * Maps path names to templates, so that a battle can make controllers and win-condition displays
 * by path. The controller entries hold factories that end in BuildController, which puts a side's
 * selector, if it has one, and its stamina settings on a new object. Controller finds the path of
 * a type and passes it to Load, and BattleScenes uses it to fill the controllers' repository.
 */
namespace Hexhold.BattleCore;

/// <summary>The templates that a battle makes by name while it runs.</summary>
public static class BattleTemplates
{
    /// <summary>A sending comes back every two and a half seconds, for a side that has no hero.</summary>
    private const float StaminaPerSecond = 0.4f;
    /// <summary>
    /// At 0.4 a second, an empty store fills in 4 / 0.4 = 10 seconds.
    /// </summary>
    private const int MaxStamina = 4;

    public static IReadOnlyDictionary<string, Template> ByPath { get; } =
        new Dictionary<string, Template>
        {
            [PathOf(ControllerType.HumanController)] = new Template<PlayerController>(() =>
                BuildController(Player.Player1, new HumanSelector())
            ),
            [PathOf(ControllerType.AIController)] = new Template<PlayerController>(BuildComputer),
            [PathOf(ControllerType.NeutralController)] = new Template<PlayerController>(() =>
                BuildController(Player.Neutral, null)
            ),
            [WinByPointsCondition.TimerPath] = WinByTimerUIController.Template,
            [WinByPointsCondition.HoldingPath] = WinByHoldingUIController.Template,
        };

    /// <summary>
    /// An unknown path throws, and so does a T that differs from the type the template was stored
    /// with.
    /// </summary>
    public static Template<T> Load<T>(string path)
        where T : Component => (Template<T>)ByPath[path];

    public static Template<PlayerController> Controller(ControllerType type) => Load<PlayerController>(PathOf(type));

    private static string PathOf(ControllerType type) => PlayerControllersRepository.controllersPaths[type];

    private static PlayerController BuildComputer()
    {
        // It thinks slowly enough for someone in their first battle to keep up.
        var mind = new AIBuildingSelector { FSM_UPDATE_MS_MIN = 3000f, FSM_UPDATE_MS_MAX = 6000f };
        var controller = BuildController(Player.Player2, mind);
        // The watcher joins the object that already carries the computer's selector and
        // controller.
        controller.Object.Add(new PlayerAI(PlayerAI.Watcher));
        return controller;
    }

    private static PlayerController BuildController(Player player, BaseBuildingSelector? selector)
    {
        var root = new SceneObject(player.ToString());
        // The selector is added to the object before the controller, since the initializer runs
        // before the outer Add. The neutral side passes null and gets no selector.
        return root.Add(
            new PlayerController
            {
                _player = player,
                buildingSelector = selector == null ? null : root.Add(selector),
                aiStaminaSettings = new StaminaSettings(MaxStamina, StaminaPerSecond),
            }
        );
    }
}
