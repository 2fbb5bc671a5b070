/*
 * Moves the building from one player to another. Both TryCaptureBy methods end in PassTo, which
 * settles the points while _controller still names the loser and then calls SetOwner. Init and
 * FallTo call SetOwner directly, so they change no points.
 */
namespace Hexhold.Units;

public sealed partial class BuildingPresenterImplementation
{
    public const float SECONDS_TO_REMOVE_FX = 10;

    internal AudioClip[] captureSounds = [];
    internal AudioClip[] lossSounds = [];

    /// <summary>Takes in an arriving squad: reinforcement for the owner, capture for anybody else.</summary>
    public bool TryCaptureBy(SquadPresenter squad)
    {
        if (squad.concreteModel is not { } warriors || !_model.TryReceiveSquad(warriors))
            return false;
        if (squad.controller != _controller)
            PassTo(squad.controller);
        return true;
    }

    public bool TryCaptureBy(PlayerController newOwner)
    {
        // For anybody but the present owner, a single warrior left inside blocks this.
        if (newOwner != _controller && warriorsAmount.Value > 0)
            return false;
        PassTo(newOwner);
        return true;
    }

    public void SetOwner(PlayerController newOwner)
    {
        // Compares with the old _controller, so it must run before the field is replaced. Init has
        // already stored the new owner there, so its call plays no sound and resets no order.
        if (_controller.isLocalHuman != newOwner.isLocalHuman)
            SoundManager.PlayRandomSound(SoundTypes.Ambient, newOwner.isLocalHuman ? captureSounds : lossSounds);

        // Warriors still waiting to leave would otherwise be the new owner's, marching on the old owner's order.
        if (_controller != newOwner)
            ResetCreateSquadsAsync();

        var player = newOwner.player;
        token.SetPlayer(player);
        _controller = newOwner;
        _model.owner.Value = newOwner.playerModel;
        _aiReactionArea.OnOwnerChanged();
        settings.initLevel = newOwner.GetBuildingLevel(_buildingType);
        UpdateBuildingOverlay(player);
        _battleEventListener.OnBuildingOwnerChanged(_parentProxy, player);
        _model.SetHealth();
        _hud?.OnOwnerChanged(player);
        _goalIndicatorController.Init(_battleGraphicsRepository, newOwner, showImmediate: false);
        _goalIndicatorController.Hide();
    }

    private void PassTo(PlayerController newOwner)
    {
        ChangePointsOnOwnerChanged(newOwner);
        SetOwner(newOwner);
    }

    private void ChangePointsOnOwnerChanged(PlayerController newOwner)
    {
        // The loss and the gain are separate numbers of the model and need not cancel out.
        _controller.playerModel.AddPoints(-_model.lossPoints);
        newOwner.playerModel.AddPoints(_model.capturePoints);
    }

    private void FallTo(PlayerController neutral)
    {
        // Taken before SetOwner overwrites _controller.
        var wasNeutral = _controller == neutral;
        if (wasNeutral && _buildingType.IsLandmark())
            return;

        SetOwner(neutral);
        // The owner of an already neutral building stays the same, so its listeners have to be
        // notified explicitly.
        if (wasNeutral)
            _model.owner.ForceNotify(neutral.playerModel);
    }

    private void PlayCaptureFX(PlayerModel newOwner)
    {
        if (_destroyBuildingOnPlayerChange is null)
            _poolRepository.GetCaptureFXPool(newOwner.player).PlayEffect(Position, SECONDS_TO_REMOVE_FX);
    }
}
