namespace Hexhold.BattleInterface;

/// <summary>The arrow that shows where squads would be sent.</summary>
public sealed partial class SelectionArrowView : Component
{
    public enum ArrowDirectState
    {
        Hide = 0,
        Show = 2,
    }

    private const string ANIMATOR_STATE_INTEGER = "state";

    /// <summary>The share of its way that the tip would cover in a second, were it not catching up.</summary>
    private const float Smoothing = 20f;

    /// <summary>A ring is this much wider than the unit it marks.</summary>
    private const float RingMargin = 1.4f;

    private Template<RectObject> prefArrow = null!;

    /// <summary>Stands at the start point with its up direction towards the tip.</summary>
    private RectObject root = null!;
    private RectObject arrow = null!;

    /// <summary>The arrow's look with stamina and without.</summary>
    private SceneObject imageOn = null!;
    private SceneObject imageOff = null!;
    private RectObject _targetRing = null!;
    private SceneObject _textNotEnergy = null!;
    private Animator anim = null!;
    private MovablePositionSelector _movablePositionSelector = null!;
    private readonly float _textShowTime = 1.4f;

    private Vector2 startPoint;
    private Vector2 endPoint;
    private float _textShowTimer;
    private bool _hasStamina = true;
    private bool _needsStamina = true;

    public bool isShowed { get; private set; }

    /// <summary>The smoothed tip that the player sees.</summary>
    public Vector2 arrowEndPosition { get; private set; }

    private bool CanSend => _hasStamina || !_needsStamina;

    protected override void OnCreate() => BattleEvents.BattleStaminaCheck.Subscribe(OnStaminaCheck);

    protected override void OnStart()
    {
        _movablePositionSelector.Init();
        _movablePositionSelector.priority = int.MaxValue;
        BattleManager
            .instance?.playerControllersRepository.GetHumanController()
            .playerModel.stamina.Subscribe(ShowStamina)
            .AddTo(this);
    }

    protected override void LateUpdate()
    {
        if (isShowed)
            PointAt(Vector2.Lerp(arrowEndPosition, endPoint, Maths.Clamp01(Time.UnscaledDelta * Smoothing)));
        if (_textShowTimer > 0f && (_textShowTimer -= Time.Delta) <= 0f)
            _textNotEnergy.SetActive(false);
    }

    public void Show(bool needsStamina)
    {
        if (isShowed)
            return;
        _needsStamina = needsStamina;
        ShowLook();
        _movablePositionSelector.ForceSetPosition(startPoint);
        PointAt(endPoint = startPoint);
        isShowed = true;
        anim.SetInteger(ANIMATOR_STATE_INTEGER, (int)ArrowDirectState.Show);
    }

    public void Hide()
    {
        isShowed = false;
        PointAt(endPoint);
        MarkTarget(null, 0f);
        anim.SetInteger(ANIMATOR_STATE_INTEGER, (int)ArrowDirectState.Hide);
    }

    public void SetStartPointTo(Vector2 position) => startPoint = position;

    /// <summary>
    /// With <paramref name="useNavMesh"/> the tip keeps to walkable ground, a moment behind the request.
    /// </summary>
    public void SetEndPointTo(Vector2 position, bool useNavMesh)
    {
        if (useNavMesh)
            _movablePositionSelector.SetPosition(position.ToVector3());
        endPoint = useNavMesh ? _movablePositionSelector.Position.XY : position;
    }

    /// <summary>Rings the unit that the arrow has snapped to.</summary>
    public void MarkTarget(Vector2? position, float radius)
    {
        _targetRing.SetActive(position != null);
        if (position is not { } centre)
            return;
        _targetRing.Position = centre.ToVector3();
        var width = 2f * radius * RingMargin / Object.WorldScale.X;
        _targetRing.SizeDelta = new Vector2(width, width / EllipseArea.AspectRatio);
    }

    /// <summary>Hides the arrow and, if the squads can go, leaves a fading copy of it.</summary>
    public void PlaySelectAnimationAndHide()
    {
        Hide();
        if (!CanSend)
            return;
        var copy = prefArrow.Instantiate(Object);
        copy.Position = root.Position;
        copy.Rotation = root.Rotation;
        ((RectObject)copy.Children[0]).SizeDelta = arrow.SizeDelta;
    }

    private void PointAt(Vector2 tip)
    {
        arrowEndPosition = tip;
        var way = tip - startPoint;
        root.Position = startPoint.ToVector3();
        root.LocalAngle = way.Angle - 90f;
        arrow.SizeDelta = arrow.SizeDelta with { Y = way.Length() / Object.WorldScale.Y };
    }

    private void ShowStamina(int stamina)
    {
        _hasStamina = stamina > 0;
        ShowLook();
    }

    private void ShowLook()
    {
        imageOn.SetActive(CanSend);
        imageOff.SetActive(!CanSend);
    }

    private void OnStaminaCheck(Vector3 point)
    {
        if (_hasStamina)
            return;
        _textShowTimer = _textShowTime;
        _textNotEnergy.Position = point;
        _textNotEnergy.SetActive(true);
    }
}
