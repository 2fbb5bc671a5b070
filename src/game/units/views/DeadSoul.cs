/*
 * Flies a pooled soul sprite along one of two routes. Init sends it up to heaven; MoveToCemetery
 * may divert it in mid-flight from its current logical position, with a callback for the arrival.
 * Both go through StartMove, which enables the renderer and the update token; UpdateDeadSoul then
 * draws the soul until the trajectory ends, and Finish switches it off and returns it to the pool.
 * OnCreate must come before Init, because it stores the base scale, alpha and layer that flights
 * overwrite.
 */
namespace Hexhold.Units;

/// <summary>The soul of a fallen warrior: it sways up to heaven unless a cemetery calls it.</summary>
public sealed partial class DeadSoul : Component
{
    internal Curve _alphaOverTime = Curve.Constant(1);
    internal float _colorIntensity;
    internal Sprite _spriteToHeaven = null!;
    internal float _distanceToHeaven;
    internal float _speedToHeaven;
    internal Curve _scaleToHeaven = Curve.Constant(1);
    internal float _wobbleAngle = 5;
    internal float _wobbleAmplitude = 0.1f;
    internal float _wobbleFrequency = 1;
    internal Sprite _spriteToCemetery = null!;
    internal float _speedToCemetery;
    internal Curve _scaleToCemetery = Curve.Constant(1);
    internal MoveParams _trajectoryToCemetery = null!;

    private readonly MoveParams _trajectoryToHeaven = new(TrajectoryTypes.LINEAR);
    private MoveParams _currentTrajectory = null!;
    private Vector3 _initialScale;
    private SpriteRenderer _rend = null!;
    private float _initialAlpha;
    private int _initialLayer;
    private SceneObjectPool _pool = null!;
    private Curve _currentScaleCurve = null!;
    private Vector3 _currentLogicalPosition;
    private Action? _onTargetReached;
    private UpdateToken _update = null!;
    private float _age;

    private bool IsMovingToHeaven => _currentTrajectory == _trajectoryToHeaven;

    public void Init(Vector3 startLogicalPosition, SceneObjectPool pool, Color color)
    {
        _pool = pool;
        // Lightens the colour by 0.45 per channel at the template's intensity of 0.55, so 0.2
        // becomes 0.65. Alpha starts at 0 so that nothing shows before the first update.
        _rend.Color = (color + Color.White * (1 - _colorIntensity)).WithAlpha(0);
        _currentLogicalPosition = startLogicalPosition;
        _onTargetReached = null;
        _age = 0;
        Object.LocalAngle = 0;
        // Decided once, by the starting cell; the flight doesn't check the fog again.
        Object.Layer = BattleManager.fogOfWarGrid.IsCellVisible(startLogicalPosition.XY)
            ? _initialLayer
            : Camera.HiddenLayer;
        StartMove(
            _trajectoryToHeaven,
            startLogicalPosition + Vector3.UnitZ * _distanceToHeaven,
            _speedToHeaven,
            _scaleToHeaven,
            _spriteToHeaven
        );
    }

    public void MoveToCemetery(Vector3 targetLogicalPosition, Action onCemeteryReached)
    {
        // Set before StartMove, which may finish at once and call it.
        _onTargetReached = onCemeteryReached;
        _rend.Color = Color.White.WithAlpha(_rend.Color.A);
        // Progress restarts at 0, so the alpha curve fades the soul in again on the new route.
        StartMove(_trajectoryToCemetery, targetLogicalPosition, _speedToCemetery, _scaleToCemetery, _spriteToCemetery);
    }

    protected override void OnCreate()
    {
        _update = BattleManager.updater.PassiveSubscribe(UpdateRank.DeadSoul, UpdateDeadSoul);
        _initialScale = Object.LocalScale;
        _rend = Object.Require<SpriteRenderer>();
        _rend.Enabled = false;
        _initialAlpha = _rend.Color.A;
        _initialLayer = Object.Layer;
    }

    protected override void OnDestroy() => _update.Destroy();

    private void StartMove(MoveParams trajectory, Vector3 target, float speed, Curve scaleCurve, Sprite sprite)
    {
        _currentTrajectory = trajectory;
        trajectory.InitializeWithMoveSpeed(_currentLogicalPosition, target, AATime.intGameTime, speed);
        _currentScaleCurve = scaleCurve;
        _rend.Sprite = sprite;
        if (trajectory.isEndReached)
            Finish();
        else
            _rend.Enabled = _update.enabled = true;
    }

    private void Finish()
    {
        // The callback runs before the soul goes back to the pool, and is cleared so that the next
        // flight can't repeat it; a flight to heaven has none.
        _onTargetReached?.Invoke();
        _onTargetReached = null;
        _rend.Enabled = _update.enabled = false;
        _pool.ReturnBack(this);
    }

    private void UpdateDeadSoul(UpdateToken update)
    {
        var progress = _currentTrajectory.GetNormalizedTime(AATime.intGameTime);
        _currentLogicalPosition = _currentTrajectory.GetPositionForNormalizedTime(progress);
        if (_currentTrajectory.isEndReached)
        {
            Finish();
            return;
        }

        _age += update.deltaTime;
        // The swing widens with age: at 1.25 seconds and frequency 1 the sine is 1, so sway is
        // 1.25, which by default shifts the sprite by 0.125 and tilts it by 6.25 degrees. It is
        // added to the drawn position alone, so it doesn't build up in the logical one.
        var sway = IsMovingToHeaven ? _age * MathF.Sin(_age * MathF.Tau * _wobbleFrequency) : 0;
        Object.Position =
            AASettings.LogicalSpace.LogicalToWorldPosition(_currentLogicalPosition)
            + Vector3.UnitX * sway * _wobbleAmplitude;
        Object.LocalAngle = sway * _wobbleAngle;
        Object.LocalScale = _initialScale * _currentScaleCurve.Evaluate(progress);
        _rend.Color = _rend.Color.WithAlpha(_initialAlpha * _alphaOverTime.Evaluate(progress));
    }
}
