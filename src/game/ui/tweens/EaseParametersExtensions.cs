namespace Hexhold.UI;

/// <summary>Lets <see cref="EaseParameters"/> stand in a tween's chain of settings.</summary>
public static class EaseParametersExtensions
{
    public static T SetEase<T>(this T tweener, EaseParameters parameters)
        where T : Tween => parameters.SetEaseForTweener(tweener);
}
