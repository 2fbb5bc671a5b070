/*
 * Checks the components that dress up sprites, among them cloning, fading, wandering and shadow
 * drawing, and the sound of a shooter's shot. Each test builds its scene in code, sets the
 * component's fields directly and then lets time pass, either through Seconds or by invoking a
 * single update rank. It then reads back the resulting sprite, alpha, angle, texture or sound. The
 * class keeps no fields, but some tests work on static state such as AASettings.instance,
 * BattleManager.updater and Graphics.Captures.
 */
namespace Hexhold.Tests.Animation;

public sealed class SpriteEffectTests : AnimationTest
{
    [Fact]
    public void ClonesAreStillsOfWhatIsShownAndAreReused()
    {
        var cloner = SceneObject.Create("Cloner").Add<SpriteObjectCloner>();
        var (house, shelf) = (SceneObject.Create("House"), SceneObject.Create("Shelf"));
        house.Position = new(3, 4, 0);
        var roof = house.AddChild("Roof").Add(new SpriteRenderer { Sprite = Sprites.White, Material = new Material() });
        // Smoke is switched off, so the single renderer expected on the shelf is the one taken
        // from Roof.
        house.AddChild("Smoke").Add<SpriteRenderer>().Object.SetActive(false);

        cloner.CreateClone(house, shelf, cloneRenderTextures: false, objectLayer: -1);
        // The source's material changes only after the copy is made. The still goes on reading 1,
        // which shows that it doesn't share the roof's material.
        roof.Material!.SetFloat("_Intensity", 2);
        var still = Assert.Single(shelf.GetAllInChildren<SpriteRenderer>());
        Assert.Equal(
            (house.Position, Sprites.White, 1),
            (still.Position, still.Sprite, still.Material!.GetFloat("_Intensity"))
        );

        cloner.DestroyClone(shelf);
        Assert.Empty(shelf.Children);
        // The shelf was emptied above, yet this call must bring back the very same renderer, so a
        // destroyed clone is kept for reuse.
        cloner.CreateClone(house, shelf, cloneRenderTextures: false, objectLayer: 0);
        Assert.Same(still, shelf.GetInChildren<SpriteRenderer>());
    }

    [Fact]
    public void AFaderWaitsWhileImmortalFadesWhenToldAndStartsAfresh()
    {
        var mark = SceneObject.Create("Mark").Add<SpriteRenderer>();
        var fader = mark.Object.Add(
            new SpriteAlphaFader
            {
                renderers = [mark],
                _lifeTime = 3,
                _fadeTime = 1,
                isImmortal = true,
            }
        );
        // Drives the DeadSoul rank alone with a chosen delta, so the fader ages by exact amounts
        // without a running frame loop.
        static void Age(float seconds) => BattleManager.updater.InvokeUpdate(UpdateRank.DeadSoul, seconds);

        // Ten seconds exceed the 3 s of life plus 1 s of fading, but an immortal fader must not
        // use them up.
        Age(10);
        fader.isImmortal = false;
        fader.TurnOffWithFade();
        Age(0.5f);
        Assert.Equal(0.5f, mark.Alpha);
        // Brings the fade to 0.5 + 0.6 = 1.1 s, past its length of 1 s, at which point the object
        // is switched off.
        Age(0.6f);
        Assert.False(mark.Object.ActiveSelf);

        mark.Object.SetActive(true);
        // One second is less than the life of 3 s, so full alpha here means that activation reset
        // both the age and the earlier fade.
        Age(1);
        Assert.Equal(1, mark.Alpha);
    }

    [Fact]
    public void AWandererKeepsInsideItsAreaAndTurnsBackOutsideIt()
    {
        var area = SceneObject.Create("Glade").Add(new CircleCollider2D { Radius = 0.7f });
        var walk = SceneObject.Create("Wanderer").Add(new ColliderPointRandomizer { _collider = area });
        walk.Reset();
        for (var step = 0; step < 20 && walk.MoveNext(); step++)
            Assert.True(area.OverlapPoint(walk.Current));

        // Far outside the circle of radius 0.7, the next point must be the zero vector instead of
        // a random one.
        walk.Position = new(9, 0, 0);
        walk.MoveNext();
        Assert.Equal(Vector2.Zero, walk.Current);
    }

    [Fact]
    public void DecorationsFlipPulseRockAndFlickerByTheGamesClock()
    {
        var frames = Sprites.Frames("figures/archer_blue/idle_front");
        var (flag, glow) = (
            SceneObject.Create("Flag").Add<SpriteRenderer>(),
            SceneObject.Create("Glow").Add<AlphaGroup>()
        );
        flag.Object.Add(new SpriteAnimator { _speed = 4, _sprites = [.. frames] });
        flag.Object.Add(new SpriteMover { _curveRotate = Curve.Linear((0, 0), (1, 0.25f)) });
        flag.Object.Add(
            new SpriteAlphaRandomizer
            {
                _minAlpha = 0.2f,
                _maxAlpha = 0.4f,
                _changeAlphaMinDelay = 0.1f,
                _changeAlphaMaxDelay = 0.2f,
            }
        );
        glow.Object.Add(new SpriteAnimatorAlpha { _curve = Curve.Linear((0, 1), (1, 0)) });

        // After 1.4 s the one-second curves have wrapped round to 0.4. The rotation reads 0.4 ×
        // 0.25 = 0.1 of a turn, or 36 degrees, and the glow reads 1 - 0.4 = 0.6.
        Seconds(1.4f);

        Assert.Same(frames[6 % frames.Length], flag.Sprite);
        Assert.Equal(36, flag.Object.Angle, 2.0);
        Assert.InRange(flag.Alpha, 0.2f, 0.4f);
        Assert.Equal(0.6f, glow.Alpha, 0.03);
    }

    [Fact]
    public void TheShadowCameraDrawsIntoATextureThatIsRenewedOnlyForANewSize()
    {
        var settings = AASettings.instance!;
        var camera = settings.ShadowCamera = SceneObject
            .Create("Shadows")
            .Add(new Camera { Orthographic = true, Background = Color.Red });
        var view = settings.ShadowViewSprite = SceneObject
            .Create("View")
            .Add(
                new SpriteRenderer
                {
                    Sprite = Sprite.FromTexture(new PixelTexture(4, 4), 10),
                    Material = new Material(),
                }
            );
        settings.DefaultShadowType = ShadowTypes.SPRITE;
        Assert.True(settings.InitShadowCamera());
        var first = camera.TargetTexture!;
        // Nothing has changed since the first call, so the camera's texture must be kept, not
        // replaced.
        settings.InitShadowCamera();
        Assert.Equal((first, 50), (view.Sprite!.Texture, first.Height));
        Assert.Equal(10, view.Bounds.Size.Y, 0.01);

        var (screen, captures) = (new DrawList(), Graphics.Captures = []);
        Graphics.Draw(screen);
        // The capture list is static, so it is detached as soon as the one draw is recorded.
        Graphics.Captures = null;
        Assert.Equal((first, Color.Black), (Assert.Single(captures).Target, screen.Background));

        // The new divisor halves the height from 50 to 25. The old texture no longer fits and must
        // be released when its successor is made.
        settings.ShadowDownsize = 4;
        settings.InitShadowCamera();
        Assert.Equal((true, 25), (first.IsReleased, camera.TargetTexture!.Height));
    }

    [Fact]
    public void AShooterIsHeardEvenIfItsShotEndsTheAttack()
    {
        var tower = Shooters.Tower(new SceneObject("Tower"));
        SceneObject.Create("Field").AddChild(tower.Object.Parent!);
        tower.Initialize();
        tower.SetAttackTarget(new Vector3(5, 0, 0));
        // Goes idle from inside the shot's own start callback, so the attack is over before the
        // code that launched the shot has returned. The sound must play all the same.
        tower.SetProjectileOnStartAction(_ => tower.PlayIdle());

        tower.PlayAttackOnce();
        Seconds(0.1f);

        Assert.True(tower.IsPlaying("IDLE") && SoundManager.IsPlaying(AudioClips.Get("bow_shot")));
    }
}
