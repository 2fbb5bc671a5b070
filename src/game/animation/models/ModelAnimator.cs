namespace Hexhold.Animation;

/// <summary>The body of a hero's model: a directional sprite that is steered by named parameters.</summary>
public sealed class ModelAnimator : Component
{
    /// <summary>Seconds that an attack takes at attack speed 1.</summary>
    public const float AttackClipLength = 1;

    private const float IdleClipLength = 1.1f;
    private const float MoveClipLength = 0.7f;
    private const float DeadClipLength = 0.7f;
    private const float UsualSpeed = 2;

    /// <summary>The figure's name among the sprites, without its side.</summary>
    internal string Kind = "";

    /// <summary>The object whose forward direction the figure faces.</summary>
    internal SceneObject Heading = null!;
    internal SpriteRenderer Body = null!;
    internal FigureSheet Sheet = null!;

    private readonly Dictionary<string, float> _parameters = [];
    private float _progress;

    public FigureClip Clip { get; private set; }

    /// <summary>The picture on show, as an index into the clip's table.</summary>
    public int Pose { get; private set; }

    public float GetFloat(string name, float fallback = 0) => _parameters.GetValueOrDefault(name, fallback);

    public bool GetBool(string name) => GetFloat(name) != 0;

    public void SetFloat(string name, float value) => _parameters[name] = value;

    public void SetInteger(string name, int value) => SetFloat(name, value);

    public void SetBool(string name, bool value) => SetFloat(name, value ? 1 : 0);

    public void SetTrigger(string name)
    {
        if (name == ModelParameters.Die)
            Begin(FigureClip.Dead);
        else if (name is ModelParameters.Attack or ModelParameters.Attack2 or ModelParameters.AttackLong)
            Begin(FigureClip.Attack);
    }

    /// <summary>Breaks off an attack or a death.</summary>
    public void StandUp()
    {
        if (Clip is FigureClip.Attack or FigureClip.Dead)
            Begin(FigureClip.Idle);
    }

    protected override void OnEnable() => Show();

    protected override void OnDisable() => StandUp();

    protected override void Update()
    {
        if (AASettings.globalPause)
            return;
        _progress += Time.Delta * CyclesPerSecond();
        var isMoving = GetBool(ModelParameters.Move);
        var loop = isMoving ? FigureClip.Move : FigureClip.Idle;
        if (Clip == FigureClip.Attack ? isMoving || _progress >= 1 : Clip != FigureClip.Dead && Clip != loop)
            Begin(loop);
        if (Clip != FigureClip.Dead)
            _progress %= 1;
        Show();
    }

    private void Begin(FigureClip clip)
    {
        Clip = clip;
        _progress = 0;
        Show();
    }

    private float CyclesPerSecond() =>
        Clip switch
        {
            FigureClip.Move => Maths.Clamp(GetFloat(ModelParameters.MoveSpeed) / UsualSpeed, 0.8f, 1.4f)
                / MoveClipLength,
            FigureClip.Attack => GetFloat(ModelParameters.AttackSpeed, 1) / AttackClipLength,
            FigureClip.Dead => 1 / DeadClipLength,
            _ => 1 / IdleClipLength,
        };

    private void Show()
    {
        // Every camera looks along +z, so the far side of the ground is up the screen.
        var angle = Heading.Forward.XZ.Angle + AAMathf.AnimatorAngleBias;
        var direction = AAMathf.Angle2Direction(angle, FigureSheet.Directions);
        var frames = FigureSheet.FrameCount(Clip);
        Pose = direction * frames + Math.Min((int)(_progress * frames), frames - 1);
        Body.Sprite = Sheet.Table(Clip)[Pose];
        Body.FlipX = FigureSheet.IsMirrored(direction);
    }
}
