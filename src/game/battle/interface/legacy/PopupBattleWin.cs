/*
 * Builds a framed window with a crown and one button, whose click closes it through OnClickClose.
 * It holds no state, so nothing has to be set after it is created from Template.
 */
namespace Hexhold.BattleInterface;

/// <summary>A plain announcement of victory.</summary>
public sealed class PopupBattleWin : PopupBase
{
    public static readonly Template<PopupBattleWin> Template = new(Build);

    public void OnClickClose() => Close();

    private static PopupBattleWin Build()
    {
        var (popup, _, body) = PopupWindow.Framed<PopupBattleWin>("Battle.Finish.Victory", 780f, 460f);
        body.AddIcon("Emblem", "icons/crown", 190f).Anchor(Align.Top);
        body.AddButton("Continue", "Battle.Finish.Continue", popup.OnClickClose).Anchor(Align.Bottom);
        return popup;
    }
}
