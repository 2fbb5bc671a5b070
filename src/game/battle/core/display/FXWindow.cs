/*
 * Shows one of two banners, starts a timer and remembers a callback; the timer and the skip button
 * both end in Hide, which closes the window and runs the callback.
 */
namespace Hexhold.BattleCore;

/// <summary>The victory or defeat banner of a campaign battle. It closes itself, or at a click.</summary>
public sealed class FXWindow : Component
{
    private const float ShowSeconds = 3f;
    private const float DropDistance = 200f;
    private const string ShowFlag = "show";

    public SceneObject _fxWin = null!;
    public SceneObject _fxLose = null!;
    public PopupBattleLose _popupLose = null!;
    public Button _skipButton = null!;
    public Action? _doOnWin;
    public Action? _doOnLoose;

    private Animator? _anim;
    private Routine? _delay;
    private Action? _callBack;

    public void Show(bool isWin, int campaignIndex, int missionIndex, Action? callBack)
    {
        Object.SetActive(true);
        Object.LocalPosition -= Vector3.UnitY * DropDistance;
        _skipButton.Interactable = true;

        var banner = isWin ? _fxWin : _fxLose;
        // Only the chosen banner is switched on, as OnCreate has switched both off.
        banner.SetActive(true);
        (isWin ? _doOnWin : _doOnLoose)?.Invoke();
        if (!isWin)
            _popupLose.SetLose(false, campaignIndex, missionIndex);

        _anim = banner.Get<Animator>();
        _anim?.SetBool(ShowFlag, true);
        _callBack = callBack;
        _delay = StartRoutine(HideLater());
    }

    public void Hide()
    {
        // Stops the timer after a click, which would otherwise call Hide again and run the
        // callback a second time.
        _delay?.Stop();
        _anim?.SetBool(ShowFlag, false);
        _skipButton.Interactable = false;
        Object.SetActive(false);
        // Comes last, so the callback finds the window already inactive.
        _callBack?.Invoke();
    }

    public void OnClickSkip() => Hide();

    protected override void OnCreate()
    {
        _fxWin.SetActive(false);
        _fxLose.SetActive(false);
        _skipButton.Clicked += OnClickSkip;
    }

    /// <summary>Game time has stopped by now.</summary>
    private IEnumerator HideLater()
    {
        yield return Wait.RealSeconds(ShowSeconds);
        Hide();
    }
}
