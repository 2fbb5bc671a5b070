/*
 * Holds a round marker within the screen's edges, turns its arrow towards a spawn point and drains
 * a radial fill as the cooldown runs. Build makes the parts, and Init supplies the camera, target
 * and cooldown, without which Update does nothing. Update moves the marker first, then aims from
 * the new position, and hides the object when the first countdown ends.
 */
namespace Hexhold.BattleInterface;

/// <summary>Points from the screen's edge at where a wave will come from, and counts down to the first one.</summary>
public sealed class WaveSpawnPointIndicator : Component
{
    public static readonly Template<WaveSpawnPointIndicator> Template = new(Build);

    /// <summary>How far inside the screen's edges it stays, in world units.</summary>
    private readonly Vector2 _transformOffset = new(3f, 4.5f);

    /// <summary>The arrow's picture points down.</summary>
    private readonly float _offset = 90f;
    private Image _warriorTypeImage = null!;
    private Image _cooldownIndicator = null!;
    private SceneObject _targetIndicator = null!;
    private Cooldown? _cooldown;
    private SceneObject _target = null!;
    private Camera _camera = null!;
    /// <summary>
    /// Starts at infinity so that the first frame's reading can't look like a restarted cooldown.
    /// </summary>
    private float _lastRemaining = float.PositiveInfinity;

    protected override void Update()
    {
        if (_cooldown == null)
            return;
        JoinToTarget();
        var way = _target.Position.XY - Position.XY;
        // When the marker sits exactly on the target there is no direction between them, so the
        // arrow points outwards from the world's origin. A target to the right has angle 0, and
        // the added 90 turns the downward picture to the right.
        _targetIndicator.Angle = (way == Vector2.Zero ? Position.XY : way).Angle + _offset;
        var remaining = _cooldown.GetRemainTime();
        _cooldownIndicator.FillAmount = remaining / _cooldown.GetCooldownTime();

        // The point may have restarted its cooldown already in the frame in which it ran out.
        if (remaining <= 0f || remaining > _lastRemaining)
            Object.SetActive(false);
        _lastRemaining = remaining;
    }

    public void Init(Camera cam, SceneObject position, WarriorType type, Cooldown cooldown, PlayerController controller)
    {
        (_camera, _target, _cooldown) = (cam, position, cooldown);
        _cooldownIndicator.Color = controller.playerColor;
        SetSpriteType(type);
        // Places the marker at once, before its first Update.
        JoinToTarget();
    }

    public void SetSpriteType(WarriorType type)
    {
        // Other types keep the skull set in Build.
        if (type is WarriorType.Archer or WarriorType.Swordsman or WarriorType.Cavalry)
            _warriorTypeImage.Sprite = BattleIcons.Of(type);
    }

    public void JoinToTarget()
    {
        // Taken from the screen's corner on every call, so a change of screen size is followed. A
        // corner at (16, 9) gives a limit of (13, 4.5), mirrored about the world's origin, so the
        // camera is expected to be centred there.
        var limit = _camera.ScreenToWorldPoint(new Vector3(Screen.Width, Screen.Height, 0f)).XY - _transformOffset;
        Object.Position = ClampVectors(_target.Position.XY, -limit, limit).ToVector3(Position.Z);
    }

    public static Vector2 ClampVectors(Vector2 current, Vector2 min, Vector2 max) => Vector2.Clamp(current, min, max);

    private static WaveSpawnPointIndicator Build()
    {
        var root = new RectObject("WaveIndicator").Sized(96f, 96f);
        // Has no size and serves as a pivot: turning it swings the tip around the marker's centre.
        // The plate is added later and covers the tip's inner end.
        var arrow = root.AddRect("Arrow").Sized(0f, 0f);
        arrow.AddIcon("Tip", "ui/pointer", 60f).At(0f, -66f);
        root.AddIcon("Plate", "ui/round_navy", 96f);
        return root.Add(
            new WaveSpawnPointIndicator
            {
                _targetIndicator = arrow,
                _cooldownIndicator = root.AddImage("Countdown", "ui/circle")
                    .Sized(78f, 78f)
                    .Filled(FillMethod.Radial360, 1f),
                _warriorTypeImage = root.AddIcon("Kind", "icons/skull", 62f),
            }
        );
    }
}
