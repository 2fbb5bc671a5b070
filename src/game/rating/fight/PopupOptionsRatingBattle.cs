namespace Hexhold.Rating;

/// <summary>The menu of a rating fight, which goes on behind it and cannot be restarted.</summary>
public sealed class PopupOptionsRatingBattle : PopupOptionsBattle
{
    public static new readonly Template<PopupOptionsRatingBattle> Template = new(Build);

    protected override void OnCreate()
    {
        base.OnCreate();
        _attributes.SetNewBackground = _attributes.DisableCameras = false;
    }

    private static PopupOptionsRatingBattle Build()
    {
        var popup = Build<PopupOptionsRatingBattle>("RatingFights.Options.Title", canRestart: false);
        popup.Rect.AddShade(0.25f);
        return popup;
    }
}
