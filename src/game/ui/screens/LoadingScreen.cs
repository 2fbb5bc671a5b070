namespace Hexhold.UI;

/// <summary>Covers the screen during a scene switch, with a picture, a tip and the progress.</summary>
public sealed partial class LoadingScreen : Component
{
    private const float BarWidth = 800f;
    private const float BarHeight = 6f;

    public RectObject progressBar = null!;
    public Label progressText = null!;
    public Label hintText = null!;
    internal List<SceneObject> _listScreens = [];

    internal Camera Camera { get; private init; } = null!;

    public void Init()
    {
        Object.SetActive(false);
        SetProgress(0f);
    }

    public void Show()
    {
        var chosen = Rng.Range(0, _listScreens.Count);
        for (var i = 0; i < _listScreens.Count; i++)
            _listScreens[i].SetActive(i == chosen);
        SetProgress(0f);
        Object.SetActive(true);
        hintText.Text = DataManager.GetHint();
    }

    /// <summary>
    /// Does nothing while the world catches up on the time away; that hides the screen when it is done.
    /// </summary>
    public void Hide()
    {
        if (!TimeMachine.IsActive)
            Object.SetActive(false);
    }

    public bool IsActive() => Object.ActiveSelf;

    public void SetProgress(float progress01)
    {
        var progress = Maths.Clamp01(progress01);
        progressText.Text = $"{(int)(progress * 100f)}%";
        progressBar.SizeDelta = new Vector2(progress * BarWidth, BarHeight);
    }
}
