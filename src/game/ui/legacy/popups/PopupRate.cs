/*
 * Lets the player pick a number of stars and send it. A press on a star goes to RateSelect, which
 * keeps the value and redraws the row; Rate then either hands a low value to PopupRateBad or
 * reports a high one itself, and closes.
 */
namespace Hexhold.UI;

/// <summary>Asks for a rating of the game from one to five stars.</summary>
public sealed class PopupRate : PopupBase
{
    public static readonly Template<PopupRate> Template = new(Build);

    private const int StarCount = 5;
    private const int LowestGoodRating = 4;
    private const string RatedPreference = "rate";

    private readonly List<SceneObject> _listStars = [];
    private readonly string _rateAndroud = AppSettings.Current.storePage;
    /// <summary>
    /// Starts at the full five, which matches the row as Build leaves it, with each full star
    /// showing.
    /// </summary>
    private int rate = StarCount;

    public void RateSelect(int value)
    {
        rate = value;
        // Star i stands for the value i + 1, so a value of 3 shows indexes 0 to 2 and hides 3 and
        // 4.
        for (var i = 0; i < _listStars.Count; i++)
            _listStars[i].SetActive(i < rate);
    }

    public void Rate()
    {
        // Ratings 1 to 3 are not reported here but by PopupRateBad once its text is sent; only 4
        // and 5 reach the store page and set the preference.
        if (rate < LowestGoodRating)
            PopupManager.ShowPopup<PopupRateBad>().Init(rate);
        else
        {
            AppEventCenter.Invoke<IAppRatingEventHandler>(handler => handler.AppRatingEvent(rate, null));
            if (_rateAndroud.Length > 0)
                Application.OpenUrl(_rateAndroud);
            Prefs.SetInt(RatedPreference, -1);
        }
        Close();
    }

    public void OnClose() => Close();

    private static PopupRate Build()
    {
        var (popup, _, body) = PopupWindow.Framed<PopupRate>("Popup.Rate.Title", 880f, 480f, popup => popup.OnClose());
        body.AddText("Question", "Popup.Rate.Question", TextStyle.Body, 740f).Anchor(Align.Top).At(0f, -10f);
        var row = body.AddRow("Stars", 14f, 110f).At(0f, 30f);
        foreach (var value in Enumerable.Range(1, StarCount))
        {
            var star = row.AddPictureButton(
                $"Star{value}",
                "icons/star_empty",
                () => popup.RateSelect(value),
                110f,
                110f
            );
            // Must be added in rising order, since RateSelect takes the list index for the star's
            // rank.
            popup._listStars.Add(star.Face.AddImage("Full", "icons/star").Stretch().Object);
        }
        body.AddButton("Rate", "Popup.Rate.Send", popup.Rate).Anchor(Align.Bottom);
        return popup;
    }
}
