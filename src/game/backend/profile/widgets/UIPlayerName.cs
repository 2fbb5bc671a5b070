/*
 * Shows the username of a model, or a name given to SetName, cut to the width of its label. Both
 * ways end in Show, and a null name hides the label.
 */
namespace Hexhold.Backend;

/// <summary>A player's name.</summary>
public sealed class UIPlayerName : UIProfileModelProperty
{
    internal Label _name = null!;

    /// <summary>The name of the player, until it is given another.</summary>
    public static UIPlayerName AddTo(RectObject parent, TextStyle style, float width, Align align = Align.Left)
    {
        var label = parent.AddValue("Name", "", style, width, align);
        return label.Object.Add(new UIPlayerName { _name = label, _setCurrentPlayer = true });
    }

    public override void SetModel(ProfileModel model)
    {
        base.SetModel(model);
        Follow(model.Username, Show);
    }

    public void SetName(string? name)
    {
        // Stops following the model, so a later change of username cannot replace the given name.
        InitWithNullModel();
        Show(name);
    }

    public override void Clear() => SetName(null);

    private void Show(string? name)
    {
        (_name.Enabled, _name.Text) = (name is not null, name);
        // Drops one more letter at a time until the text fits or a single letter is left:
        // "Alexander" becomes "Alexande…", then "Alexand…".
        for (var kept = _name.Text.Length - 1; kept > 0 && _name.Overflows; kept--)
            _name.Text = name![..kept] + "…";
    }
}
