namespace Hexhold.Tutoring;

/// <summary>Waits for a button to appear inside a marked object, and marks it.</summary>
public sealed class CreateMarkerForChildButton : Component
{
    public string FindMarker = "";

    /// <summary>The name of the button's object; empty for any.</summary>
    public string CheckButtonName = "";
    public bool IncludeInactive;
    public string MarkerForButton = "";
    public bool MarkerSendsPointerEvents;

    private readonly List<Button> _buttons = [];
    private bool _isMarkerCreated;

    /// <summary>Searches again.</summary>
    public void ResetState() => _isMarkerCreated = false;

    protected override void OnEnable() => ResetState();

    protected override void Update()
    {
        if (_isMarkerCreated || TutorHelper.FindMarked(FindMarker) is not { } holder)
            return;

        _buttons.Clear();
        holder.GetAllInChildren(_buttons, IncludeInactive);
        foreach (var button in _buttons)
        {
            if (button.Object == holder || (CheckButtonName.Length > 0 && button.Name != CheckButtonName))
                continue;
            Mark(button.Object);
            _isMarkerCreated = true;
            return;
        }
    }

    private void Mark(SceneObject button)
    {
        // A second marker of the same name would report every click twice.
        var marker =
            Array.Find(button.GetAll<MarkedObject>(), existing => existing.UniqueName == MarkerForButton)
            ?? (
                MarkerSendsPointerEvents
                    ? button.Add(new TutorMarkedUIObject { SendPointerEvents = true })
                    : button.Add<MarkedObject>()
            );
        marker.SetName(MarkerForButton);
    }
}
