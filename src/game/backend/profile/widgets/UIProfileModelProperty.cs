namespace Hexhold.Backend;

/// <summary>Shows one piece of a profile: following a model, frozen on its last values, or with values given outright.</summary>
public abstract class UIProfileModelProperty : Component
{
    /// <summary>Follows the player's own model from creation on.</summary>
    internal bool _setCurrentPlayer;

    /// <summary>Set before creation, freezes on the player's values as soon as they are taken.</summary>
    internal bool _unfollowModel;

    private protected readonly CompositeDisposable _subscriptions = [];

    private bool _isInitialized;

    // Not left to OnDestroy, which one that was given a model but never shown does not get.
    protected UIProfileModelProperty() => _subscriptions.AddTo(this);

    public ProfileModel? activeModel { get; private set; }

    private static ProfileModel? modelOfCurrentPlayer =>
        CoreManager.HasInstance ? CoreManager.Instance.ServerManager.ProfileController.Model : null;

    public virtual void Clear() => InitWithNullModel();

    public void SetCurrentPlayer() => SetModel(modelOfCurrentPlayer!);

    public virtual void SetModel(ProfileModel model)
    {
        InitWithNullModel();
        (_unfollowModel, activeModel) = (false, model);
    }

    public virtual void UnfollowModel()
    {
        _unfollowModel = true;
        _subscriptions.Clear();
    }

    public void InitWithNullModel()
    {
        (activeModel, _isInitialized) = (null, true);
        UnfollowModel();
    }

    public bool IsSetCurrentPlayer() => activeModel is not null && activeModel == modelOfCurrentPlayer;

    protected override void OnCreate()
    {
        if (_isInitialized)
            return;
        // Taking a model clears the flag.
        var freezes = _unfollowModel;
        if (_setCurrentPlayer)
            SetCurrentPlayer();
        else
            Clear();
        if (freezes)
            UnfollowModel();
    }

    private protected void Follow<T>(Observable<T> property, Action<T> show) =>
        _subscriptions.Add(property.Subscribe(show));
}
