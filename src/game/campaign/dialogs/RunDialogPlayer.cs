/*
 * Creates a fresh DialogPlayer for each run, reports whether it could start, and destroys it on
 * completion or on request; a request during the dialog does not raise _onDialogCompleted.
 */
namespace Hexhold.Campaigns;

/// <summary>Plays one of a mission's sub-dialogs in any scene.</summary>
public sealed class RunDialogPlayer : Component
{
    public bool autoRunWhenActive;

    internal Template<DialogPlayer> _playerTemplate = null!;
    internal int _campaignIndex;
    internal int _missionIndex;
    internal int _subDialogNumber;
    internal bool _skipInitialDelay;
    internal Action? _onRunSuccess;
    internal Action? _onRunFail;
    internal Action? _onDialogCompleted;

    private DialogPlayer? _player;

    public void Run()
    {
        _player = _playerTemplate.Instantiate();
        var isShown = _player.Show(_campaignIndex, _missionIndex, OnCompleted, _skipInitialDelay, _subDialogNumber);
        (isShown ? _onRunSuccess : _onRunFail)?.Invoke();
    }

    /// <summary>Ends the running dialog.</summary>
    public void DestroyDialog()
    {
        _player.OrNull()?.DestroyDialog();
        _player = null;
    }

    protected override void OnEnable()
    {
        if (autoRunWhenActive)
            Run();
    }

    private void OnCompleted()
    {
        // Comes before the callback, which may call Run again; in the reverse order this would
        // destroy the player of the new run.
        DestroyDialog();
        _onDialogCompleted?.Invoke();
    }
}
