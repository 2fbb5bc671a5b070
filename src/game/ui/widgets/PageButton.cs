/*
 * Wraps one button so that a paged list can reuse it: Init shows it again under a new page number.
 */
namespace Hexhold.UI;

/// <summary>One page button of a paged list.</summary>
public sealed class PageButton(Button button, Image icon, Label text)
{
    public int page;

    public void Init(int pageNum)
    {
        ToggleButton(true);
        page = pageNum;
        text.Text = pageNum.ToString();
    }

    public void ToggleButton(bool toggleOn) => button.Object.SetActive(toggleOn);

    public void SetButtonSprite(Sprite sprite) => icon.Sprite = sprite;

    public int GetPageNum() => page;

    public void SetupButton(Action action)
    {
        // Earlier handlers go first, so a reused button runs only the newest action.
        button.ClearListeners();
        button.Clicked += action;
    }
}
