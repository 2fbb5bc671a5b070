namespace Hexhold.Animation;

/// <summary>The vocabulary from which animators are put together in templates.</summary>
public static class AnimatorAuthoring
{
    /// <summary>The share of an attack at which the blow falls or the shot leaves.</summary>
    public const float BlowTime = 0.5f;

    /// <summary>Shows a figure in the colours of a side.</summary>
    public static void SetSide(this AtlasAnimator animator, Player side) => animator.Get<FigureSkin>()?.Wear(side);

    /// <summary>Adds a state of the given length and returns its object, which so far draws nothing.</summary>
    public static SceneObject AddState(this AtlasAnimator animator, string name, float seconds, int directions = 1)
    {
        var obj = animator.Object.AddChild(name);
        obj.Add(new AATransform { PlayTime = seconds, NumDir = directions });
        animator.AnimationStates.Add(new AAState { Name = name, PlayerObject = obj });
        return obj;
    }

    /// <summary>Has a state spawn a template, play a sound, or both, at a share of its length.</summary>
    public static SceneObject Emit(
        this SceneObject state,
        float time,
        Template? template,
        string? sound = null,
        SoundTypes soundType = SoundTypes.AttackSFX
    )
    {
        var spawner = state.GetOrAdd<AASpawner>();
        // The sound comes first: whoever hears of the spawn may end the state.
        if (sound != null)
            Add(new() { SpawnParams = { CommonOpt = { Sounds = [AudioClips.Get(sound)], SoundType = soundType } } });
        if (template != null)
            Add(new() { Template = template, SpawnParams = SpawnParams.FromTemplate() });
        return state;

        void Add(SpawnEvent spawnEvent)
        {
            spawnEvent.SpawnTime = time;
            spawner.SpawnEvents = [.. spawner.SpawnEvents, spawnEvent];
        }
    }

    /// <summary>Has a state's spawns leave from so far ahead of the figure and so high above its feet, in scene units.</summary>
    public static SceneObject From(this SceneObject state, float reach, float height)
    {
        var transform = state.Require<AATransform>();
        transform.SpawnCount = 1;
        transform.Points = new Positions[transform.NumDir];
        for (var direction = 0; direction < transform.NumDir; direction++)
        {
            var ahead = Ahead(direction * 360f / transform.NumDir) * reach;
            transform.Points[direction] = new(new Vector3(ahead.X, ahead.Y + height, 0));
        }
        state.GetOrAdd<AASpawner>().SpawnAltitudeOffset = height / AALogicalSpaceHollowmarch.CellSizeA;
        return state;
    }

    /// <summary>One unit along the ground in the direction of an animator's angle, as the tilted view shows it.</summary>
    public static Vector2 Ahead(float angle) =>
        Maths.Direction(angle - AAMathf.AnimatorAngleBias) / new Vector2(1, EllipseArea.AspectRatio);
}
