namespace Hexhold.UI;

/// <summary>A counter: an icon with a number or a bar.</summary>
public class UIComponent : Component
{
    public Image icon = null!;
    public Label label = null!;
    public UIProgressBar_Old? progressBar;

    /// <summary>Where things that fly to this counter land.</summary>
    public SceneObject dropTarget = null!;
    public int value;
    protected internal int _valueMax;

    public void SetValue(int newValue)
    {
        value = newValue;
        if (progressBar != null)
            progressBar.SetData(value, _valueMax);
        else
            label.Text = value.ToString();
    }

    public void ChangeValue(int change) => SetValue(value + change);
}
