namespace Hexhold.BattleInterface;

/// <summary>
/// The shadow that sweeps off a button as it cools down. "In" and "on" speak of the button: they hide the shadow.
/// </summary>
public sealed class AbilityProgressShadow : Component
{
    private const float FadeTime = 0.5f;

    private FadeDecorator fadeDecorator = null!;
    private Image shadowImage = null!;

    public void SetProgress(float fill) => shadowImage.FillAmount = fill;

    public void FadeIn() => fadeDecorator.FadeOut(FadeTime);

    public void FadeOut() => fadeDecorator.FadeIn(FadeTime);

    public void SetOn()
    {
        SetProgress(0f);
        FadeIn();
    }

    public void SetOff()
    {
        SetProgress(1f);
        FadeOut();
    }

    internal static AbilityProgressShadow AddTo(RectObject button, float size)
    {
        var image = button.AddDial("Cooldown", size, Color.Hex("#141a3000"));
        image.FillClockwise = false;
        image.Object.Add<ImageColor>();
        return image.Object.Add(
            new AbilityProgressShadow
            {
                shadowImage = image,
                fadeDecorator = image.Object.Add(new FadeDecorator { maxAlpha = 0.72f }),
            }
        );
    }
}
