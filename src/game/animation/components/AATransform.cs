/*
 * Computes the local position and scale of one part from its authored transform, a path point for
 * the direction and its altitude. Altitude passes down the hierarchy: each AnimationUpdate adds
 * the parent's projected height to its own, Lift adapts position and scale for raised parts, and
 * PlaceShadow takes the height off again for the shadow. Initialize must have found the parent
 * first. Spawn points share the Points arrays with the path and are resolved on demand, with
 * results cached for each update number.
 */
using static Hexhold.Animation.Limits.Const;

namespace Hexhold.Animation;

/// <summary>Places one part of an animated thing for the view direction, moves it along a path and lifts it by altitude.</summary>
public sealed class AATransform : AABase, ISpawnPointInfoProvider
{
    public float Angle;

    /// <summary>Seconds for one cycle of the path.</summary>
    public float PlayTime = 1;
    public int NumDir = 1;

    /// <summary>Reshapes the progress along the path.</summary>
    public Curve? PathCurve;
    public float Altitude;

    /// <summary>The share of the altitude over the cycle.</summary>
    public Curve? AltitudeCurve;

    /// <summary>One entry a direction.</summary>
    public Positions[] Points = [];
    public int PathCount;
    public int SpawnCount;
    public TransformData MainTransformData = new();
    public float SpawnAltitudeOffset;

    private readonly SpawnPointInfo _spawnAtTransformCache = new();
    private SpawnPointInfo[] _spawnPointInfoCache = [];
    private AABase ParentAATransform = null!;
    private bool _isParentAtlasAnimator;
    private float _currentAngle;
    private int _currentDirIdx;
    private AAShadow? _aash;
    private Vector3[]? _shadowOffsets;

    public bool UsePathCurve => PathCurve != null;
    public bool UseAltitudeCurve => AltitudeCurve != null;
    public int firstPathIdx => 0;
    public int lastPathIdx => PathCount - 1;
    public int firstSpawnIdx => PathCount;
    public int lastSpawnIdx => SpawnCount > 0 ? pointCount - 1 : -1;
    public int pointCount => PathCount + SpawnCount;

    public int direction
    {
        get
        {
            // Recomputes the index only when the angle has changed; a change of NumDir alone keeps
            // the cached one.
            if (Angle != _currentAngle)
            {
                _currentAngle = Angle;
                _currentDirIdx = AAMathf.Angle2Direction(Angle, NumDir);
            }
            return _currentDirIdx;
        }
        // With NumDir 8, a wrapped value of 2 becomes 2 * 360 / 8 = 90 degrees.
        set => Angle = AAMathf.WrapTo(NumDir, value) * 360f / NumDir;
    }

    private static AALogicalSpace Space => AASettings.LogicalSpace;

    public void SetPlayTime(float time)
    {
        PlayTime = time;
        Duration = AATime.ToInt(time);
    }

    public override bool Initialize(AtlasAnimator root)
    {
        base.Initialize(root);
        SetPlayTime(PlayTime);
        ResetComponent();
        if (FindParent() is not { } parent)
            return RaiseError("Atlas Animator or parent AATransform not found.");
        ParentAATransform = parent;
        // True just for top parts; Lift treats them differently from parts nested in another
        // AATransform.
        _isParentAtlasAnimator = parent == root;
        // Each slot needs an instance of its own, since GetSpawnPointInfo writes its results into
        // it.
        _spawnPointInfoCache = [.. Enumerable.Range(0, SpawnCount).Select(_ => new SpawnPointInfo())];

        _aash = Get<AAShadow>();
        _shadowOffsets = _aash?.GetShadowOffsets(NumDir);
        // Without offsets the flag is cleared, and AnimationUpdate leaves the shadow where it is.
        _aash?.IsAATransformControlsPosition = _shadowOffsets != null;
        return true;
    }

    public override bool ResetComponent()
    {
        _currentAngle = _currentDirIdx = 0;
        return base.ResetComponent();
    }

    public override bool Play()
    {
        if (!PlayFromAnimatorStart())
            return false;
        AnimationUpdate();
        return true;
    }

    public override void AnimationUpdate()
    {
        Angle = Animator.angle;
        var progress = Duration > 0 ? Phase / (float)Duration : 0;
        var position = MainTransformData.position + PathOffset(progress);
        var scale = MainTransformData.scale;

        var ownHeight = Altitude * Space.CellSize.Z;
        if (AltitudeCurve != null)
            ownHeight *= Maths.Clamp01(AltitudeCurve.Evaluate(progress));
        position.Y += ownHeight;
        LocalAltitudeProjectedToX = Altitude * AltitudeToX;
        // Reads the parent's height as it stands at this moment, so the parent has to be updated
        // earlier in the frame for both to agree.
        LocalAltitudeProjectedToY = ownHeight + ParentAATransform.LocalAltitudeProjectedToY;
        SetProjectedAltitude(ownHeight + ParentAATransform.AltitudeProjectedToY, Animator);
        if (LocalAltitudeProjectedToY > 0)
            Lift(ref position, ref scale);

        Object.LocalScale = scale;
        Object.LocalPosition = position;
        if (_aash != null && _shadowOffsets != null)
            PlaceShadow(_aash, _shadowOffsets[direction]);
    }

    public Vector3 GetSpawnPointLogicalPosition(int pointID) =>
        Animator.isSpawnPointLogicalPositionOverriden
            ? Animator.overridenSpawnPointLogicalPosition
            : GetSpawnPointInfo(pointID).logicalPosition + Animator.spawnPointOffset;

    /// <summary>An index that is no spawn point stands for the part itself.</summary>
    public Vector3 GetSpawnPointWorldPosition(int idx)
    {
        if (!IsSpawnPoint(idx))
            return Position;
        // Spawn points follow the path points: with PathCount 4, idx 1 reads positions[5]. The
        // authored x and y scale is divided out before the object's transform is applied, while
        // WithZ(1) leaves z alone.
        var point = Points[direction].positions[firstSpawnIdx + idx] / MainTransformData.scale.WithZ(1);
        return Object.TransformPoint(point) + MainTransformData.position;
    }

    public SpawnPointInfo GetSpawnPointInfo(int pointID)
    {
        var info = IsSpawnPoint(pointID) ? _spawnPointInfoCache[pointID] : _spawnAtTransformCache;
        // Repeated requests within one update get the first result, even if the part has moved
        // since. The returned object is the cache itself, so a later refresh overwrites what a
        // caller still holds.
        if (info.lastUpdate == AATime.updateNumber)
            return info;
        info.lastUpdate = AATime.updateNumber;
        info.worldPosition = GetSpawnPointWorldPosition(pointID);

        var ground = Animator.logicalPosition;
        if (IsSpawnPoint(pointID))
        {
            // The point is authored where it is seen, so the part of its height that is altitude comes off again.
            var offset = info.worldPosition - Position;
            offset.Y -= Space.CellSize.Z * SpawnAltitudeOffset;
            ground += (Space.invertXY ? -offset : offset) * Space.WorldToLogicalScale;
        }
        // Replaces z with the altitude in cells: a projected altitude of 3 with a cell height of 2
        // and an offset of 0.5 gives 2.
        info.logicalPosition = ground.WithZ(AltitudeProjectedToY / Space.CellSize.Z + SpawnAltitudeOffset);
        return info;
    }

    private bool IsSpawnPoint(int index) => index >= 0 && index < SpawnCount;

    private AABase? FindParent()
    {
        // Starts above the own object, so a part cannot find itself. The nearest ancestor wins,
        // and on one object an AATransform goes before an AtlasAnimator.
        for (var obj = Object.Parent; obj != null; obj = obj.Parent)
            if ((obj.Get<AATransform>() ?? (AABase?)obj.Get<AtlasAnimator>()) is { } parent)
                return parent;
        return null;
    }

    private Vector3 PathOffset(float progress)
    {
        if (PathCount < 1)
            return default;
        var path = Points[direction].positions;
        if (PathCurve != null)
            progress = Maths.Clamp01(PathCurve.Evaluate(progress));
        // With PathCount 5, progress 0.6 gives place 2.4, which is 0.4 of the way from point 2 to
        // point 3.
        var place = progress * lastPathIdx;
        var point = (int)place;
        // At the end of the path there is no next path point; path[point + 1] would be a spawn
        // point or lie outside the array.
        return point >= lastPathIdx ? path[lastPathIdx] : Vector3.Lerp(path[point], path[point + 1], place - point);
    }

    /// <summary>
    /// Adapts a part whose total height is above 0. Top parts add the animator's height and take on
    /// its altitude scaling; nested parts inherit the scale value and only work out how far it
    /// displaces their shadow.
    /// </summary>
    private void Lift(ref Vector3 position, ref Vector3 scale)
    {
        var ownScale = MainTransformData.scale;
        LocalAltitudeProjectedToX += ParentAATransform.LocalAltitudeProjectedToX;
        LocalAltitudeScale = ParentAATransform.LocalAltitudeScale;
        if (_isParentAtlasAnimator)
        {
            // The animator's object stays on the ground; its top parts show its height.
            position.Y += Animator.LocalAltitudeProjectedToY;
            if (Animator.UseAltitudeScaling)
            {
                // A height of 2 with a factor of 0.1 gives a scale of 1.2.
                LocalAltitudeScale = LocalAltitudeProjectedToY * AASettings.altitudeScaleFactor + 1;
                scale *= LocalAltitudeScale;
            }
        }
        else if (LocalAltitudeScale != 1)
        {
            // Undoes the displacement that the inherited scale causes: position 12 at scale 1.2
            // gives 10 - 12 = -2, then divided by the own scale. The sum runs down through nested
            // parts.
            var drift = (position / LocalAltitudeScale - position) / ownScale.WithZ(1);
            LocalOffsetForShadow = drift + ParentAATransform.LocalOffsetForShadow;
        }
        // Stores the height in this part's own units, in which its shadow and children read it: 3
        // at scale 2 becomes 1.5. The authored x and y scale must therefore not be 0.
        LocalAltitudeProjectedToY /= ownScale.Y;
        LocalAltitudeProjectedToX /= ownScale.X;
    }

    /// <summary>
    /// Sets the shadow against the part's lift, so that it stays on the ground at its authored
    /// size. The caller passes offsets only when Initialize obtained them.
    /// </summary>
    private void PlaceShadow(AAShadow shadow, Vector3 offset)
    {
        var data = shadow.ShadowTransformData;
        var renderer = shadow.ShadowRend!;
        var position = data.position + offset;
        var scale = data.scale;
        if (LocalAltitudeProjectedToY > 0)
        {
            position -= new Vector3(LocalAltitudeProjectedToX, LocalAltitudeProjectedToY, 0);
            if (Animator.UseShadowFading)
            {
                var limit = MathF.Min(Animator.fadeStartAltitude, AASettings.shadowFadeLimit);
                // The lower of the two limits applies. At altitude 1 and limit 4, left is 0.75 and
                // the alpha factor 0.5625; from the limit upwards the shadow is invisible.
                var left = 1 - Maths.Clamp01(Maths.InverseLerp(0, limit, AltitudeProjectedToY));
                renderer.Color = shadow.ActualColor.WithAlpha(shadow.ActualColor.A * left * left);
            }
            if (LocalAltitudeScale != 1)
            {
                // The height has to come off before this division, because it was part of the
                // scaled position.
                position = position / LocalAltitudeScale + LocalOffsetForShadow;
                scale /= LocalAltitudeScale;
            }
        }
        renderer.Object.LocalScale = scale;
        renderer.Object.LocalPosition = position;
    }
}
