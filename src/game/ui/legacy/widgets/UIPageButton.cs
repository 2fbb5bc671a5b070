/*
 * Shows a page's number and, when SelectPage is called, hands the page's ID and the toggle's state
 * to the callback from SetData, if there is one.
 */
namespace Hexhold.UI;

/// <summary>A numbered toggle that selects a page.</summary>
public sealed class UIPageButton : Component
{
    internal Label _labelNumber = null!;

    private int _pageID;
    private Action<int, bool>? _callBack;

    private Toggle Toggle => Object.Require<Toggle>();

    public void SetData(int pageID, Action<int, bool>? callback)
    {
        _pageID = pageID;
        _callBack = callback;
        Toggle.IsOn = false;
        // IDs count from zero, so page 0 is labelled 1.
        _labelNumber.Text = (pageID + 1).ToString();
    }

    public void SelectPage() => _callBack?.Invoke(_pageID, Toggle.IsOn);
}
