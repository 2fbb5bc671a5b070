/*
 * Builds the pause menu and passes its choices to the battle runner. Build is generic so that a
 * subclass can have the same layout under another title, with or without a restart button. Init
 * must follow, as OnRestart and OnExit call the runner it stores. Resume just closes the window.
 */
namespace Hexhold.BattleInterface;

/// <summary>The pause menu: resume, restart or give up.</summary>
public class PopupOptionsBattle : PopupBase
{
    public static readonly Template<PopupOptionsBattle> Template = new(() =>
        Build<PopupOptionsBattle>("Battle.Pause.Title", canRestart: true)
    );

    protected IBattleRunner _battleRunner = null!;

    private KitButton[] _waysOut = [];

    protected override void OnCreate() => _attributes.IsCloseByTap = false;

    public void Init(IBattleRunner battleRunner, Action? onClosed)
    {
        _battleRunner = battleRunner;
        // A tutorial battle can be neither restarted nor left from this menu, so of the three
        // buttons Resume remains.
        if (battleRunner is TutorialBattleRunner)
            Array.ForEach(_waysOut, button => button.Object.SetActive(false));
        OnCloseEnd.Subscribe(_ => onClosed?.Invoke());
    }

    public void OnRestart()
    {
        Close();
        _battleRunner.RestartBattle();
    }

    /// <summary>
    /// Hands Vanish to the runner instead of closing here, so it is up to TryExitBattle whether and
    /// when the menu goes.
    /// </summary>
    public void OnExit() => _battleRunner.TryExitBattle(Vanish);

    protected static T Build<T>(string titleKey, bool canRestart)
        where T : PopupOptionsBattle, new()
    {
        var (popup, _, body) = PopupWindow.Framed<T>(titleKey, 920f, 830f);
        var rows = body.AddColumn("Rows", OptionRows.Spacing, OptionRows.Width).Anchor(Align.Top).At(0f, -4f);
        PopupOptions_SoundButtons.AddTo(rows);
        rows.AddPanel("HowToPlay", "ui/inset", OptionRows.Width, 200f)
            .AddParagraph(
                "Text",
                "Battle.HowToPlay",
                TextStyle.Body with
                {
                    Size = 25f,
                },
                OptionRows.Width - 56f,
                176f,
                Align.Left
            );
        var restart = body.AddButton("Restart", "Battle.Pause.Restart", popup.OnRestart, UIColor.Blue, 380f)
            .Anchor(Align.Bottom)
            .At(-200f, 116f);
        var exit = body.AddButton("Exit", "Battle.Pause.Exit", popup.OnExit, UIColor.Red, 380f)
            .Anchor(Align.Bottom)
            .At(200f, 116f);
        // Init hides buttons through this list and never shows one, so a restart button hidden
        // below stays hidden.
        popup._waysOut = [restart, exit];
        if (!canRestart)
        {
            // Exit takes over the whole row: it widens to the row's width and moves from 200 right
            // of the middle to the middle.
            restart.Hidden();
            exit.Sized(OptionRows.Width, Kit.ButtonHeight).At(0f, 116f);
        }
        body.AddButton("Resume", "Battle.Pause.Resume", popup.Close, width: OptionRows.Width)
            .Anchor(Align.Bottom)
            .At(0f, 8f);
        return popup;
    }

    /// <summary>The defeat screen blurs what is behind it in this very frame; the menu must not be in that picture.</summary>
    private void Vanish()
    {
        CloseImmediately();
        Object.SetActive(false);
    }
}
