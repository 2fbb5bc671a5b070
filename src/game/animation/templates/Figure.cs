namespace Hexhold.Animation;

/// <summary>Builds the animator of one figure, state by state.</summary>
public sealed class Figure
{
    private const float ShadowSpriteWidth = 2;

    private readonly FigureSkin _skin;
    private readonly float _shadowWidth;

    /// <summary>Adds the animator's own object to a parent. A shadow width of 0 leaves the shadow out.</summary>
    public Figure(SceneObject parent, string kind, float shadowWidth)
    {
        Animator = parent.AddChild("Figure").Add(new AtlasAnimator { ShadowType = ShadowTypes.DEFAULT });
        _skin = Animator.Object.Add(new FigureSkin(kind));
        _shadowWidth = shadowWidth;
    }

    public AtlasAnimator Animator { get; }

    /// <summary>Adds a state that plays a clip over a shadow, or only keeps time when a model does the drawing.</summary>
    public SceneObject State(string name, FigureClip? clip, float seconds)
    {
        var obj = Animator.AddState(name, seconds, FigureSheet.Directions);
        var shadowScale = _shadowWidth / ShadowSpriteWidth;
        if (shadowScale > 0)
            obj.Add(
                new AAShadow { SpotShadow = true, SpotTransformData = { scale = new(shadowScale, shadowScale, 1) } }
            );
        if (clip != null)
            _skin.AddSprite(obj, clip.Value, seconds);
        return obj;
    }

    /// <summary>Adds the idling and the walking state. A stride takes its seconds at time scale 1.</summary>
    public Figure IdleAndMove(float idleSeconds, float strideSeconds)
    {
        State("IDLE", FigureClip.Idle, idleSeconds);
        State("MOVE", FigureClip.Move, strideSeconds);
        return this;
    }

    /// <summary>Adds a death that falls, lies still and fades away. It must be played once.</summary>
    public Figure Death(float fallSeconds, float lieSeconds, string sound)
    {
        var body = Animator.Object.AddChild("Corpse");
        var sprite = _skin.AddSprite(body, FigureClip.Dead, fallSeconds);
        // A tint would take over the sprite's alpha, which the fade needs.
        sprite.AllowColorize = sprite.AllowOutline = false;

        var seconds = fallSeconds + lieSeconds;
        var state = Animator.AddState("DEAD", seconds).Emit(0, null, sound, SoundTypes.DeathSFX);
        state.Add(
            new AASpriteAlphaFader
            {
                Delay = seconds - lieSeconds / 2,
                AlphaTime = lieSeconds / 2,
                SceneObjects = [body],
            }
        );
        var track = new Track
        {
            SceneObject = body,
            Components = [sprite],
            ifStopped = PlayCommands.PLAY_to_end_and_PAUSE,
        };
        state.Add(new AATracker { PlayTime = seconds, Tracks = [track] });
        return this;
    }
}
