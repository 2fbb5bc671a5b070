/*
 * Shows a building's level, garrison and hit points by subscribing to its model in Init. The
 * subscriptions go into the caller's container or, without one, into a new one. ClearSubscriptions
 * and OnDestroy act on whichever it is, so a container passed in loses its other contents too.
 */
namespace Hexhold.Units;

/// <summary>A plainer building display that follows the model's streams instead of polling it.</summary>
public sealed class BuildingUIController : Component
{
    internal TextAdapter levelText = null!;
    internal SpriteRenderer colorFlag = null!;
    internal NumberTextTweener warriorsText = null!;
    internal ScaleDecorator? scaleDecorator;
    internal FlashingUI flashingUI = null!;
    internal UITweenScaler? _tweenScaler;
    private CompositeDisposable? _subscriptions;

    public void Init(BuildingModel model, CompositeDisposable? subscriptions = null)
    {
        _subscriptions = subscriptions ?? [];
        model.warriorsAmount.Subscribe(warriors => ShowWarriors(model, warriors)).AddTo(_subscriptions);
        // Flashes on losses only: going from 5 to 4 flashes, going from 4 to 5 does not.
        model
            .warriorsAmount.Pairwise()
            .Where(pair => pair.Current < pair.Previous)
            .Subscribe(_ => flashingUI.Flash())
            .AddTo(_subscriptions);
        model.currentLevel.Subscribe(level => levelText.text = level.ToString()).AddTo(_subscriptions);
        // The bar's length is the armour share: 30 of 100 gives 0.3. The floor of 1 prevents a
        // division by zero when armorPerWarrior is 0.
        model
            .health.lastWarriorArmor.Select(health =>
                Maths.Clamp01((float)health / Math.Max(1, model.health.armorPerWarrior))
            )
            .Subscribe(share => scaleDecorator?.ScaleWithTween(new Vector3(share, 1, 1)))
            .AddTo(_subscriptions);
    }

    public void SetOwner(PlayerController controller) => colorFlag.Color = controller.playerColor;

    public void ClearSubscriptions() => _subscriptions?.Clear();

    protected override void OnDestroy() => _subscriptions?.Dispose();

    private void ShowWarriors(BuildingModel model, int warriors)
    {
        // With a capacity of 10 this pulses at 10 and above, for the human's buildings only.
        if (warriors >= model.warriorsCapacity && model.owner.Value.player == Player.Player1)
            _tweenScaler?.DoScale();
        else
            _tweenScaler?.StopScale();
        warriorsText.TweenTo(warriors);
    }
}
