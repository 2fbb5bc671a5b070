/*
 * Gives the animator its short effects: squashes, material effects, deploy drops, jumps, landings
 * and death spawns. PlayJumpFX fills the _jump fields, JumpAnimationUpdate advances them and
 * writes the height into _logicalPosition.Z, and StopJumpingFX ends the jump. A deploy is a jump
 * with isDeployFXInProgress set, which makes its end run the full PlayLandingFX instead of the
 * squash alone.
 */
using static Hexhold.Animation.Limits.Const;

namespace Hexhold.Animation;

public sealed partial class AtlasAnimator
{
    private const float DeployTimeSpread = 0.1f;

    /// <summary>Squashing has faded out at one less than this projected height.</summary>
    private const float ScaleFxHeightBase = 8;

    private static readonly SpawnParams TemplateOwnSettings = SpawnParams.FromTemplate();

    public ScaleFXGroups ScaleFXGroup = ScaleFXGroups.FullScale;
    public Template? DeployFX;
    public Template? DeathFX;

    private JumpFXTrajectoryTypes _jumpType;
    private float _jumpStartAltitude;
    private float _jumpEndAltitude;
    private float _jumpMaxAltitude;
    private int _jumpCurrentTime;
    private int _jumpIntDuration;

    public bool isDeployFXInProgress { get; private set; }
    public bool isJumpFXInProgress { get; private set; }

    public void DamageHealth(float amount, bool showFX)
    {
        if (!showFX)
            return;
        PlayScaleFX(ScaleFXTypes.Damage);
        MaterialController.AnimateEffect(MaterialFXTypes.Damage);
    }

    public void DamageShield(float amount, bool showFX) => DamageHealth(amount, showFX);

    public void PlayScaleFX(ScaleFXTypes fxType) =>
        ScaleController.Play(fxType, UninitializedInt, CalcScaleFxStrength(ScaleFXGroup));

    /// <summary>
    /// The strength falls with the logarithm of the projected height: full at 0, two thirds at 1 (1
    /// - log8 of 2) and nothing from 7 up. Heights below 0 count as 0.
    /// </summary>
    public float CalcScaleFxStrength(ScaleFXGroups group)
    {
        var strength = ScaleController.GetScaleFxStrength(group);
        var height = MathF.Max(0, AltitudeProjectedToY);
        return strength * Maths.Clamp01(1 - MathF.Log(height + 1, ScaleFxHeightBase));
    }

    /// <summary>Drops the figure onto the field; values left out come from the scene's settings.</summary>
    public bool PlayDeployFX(
        bool playIdleIfStopped = true,
        float altitude = UninitializedFloat,
        float jumpDuration = UninitializedFloat,
        float jumpSpeed = UninitializedFloat,
        JumpFXTrajectoryTypes jumpType = JumpFXTrajectoryTypes.FallFromAltitudeToGround
    )
    {
        if (playIdleIfStopped && !isPlaying && !PlayIdle())
            return false;
        if (AASettings.recalculationMode)
            return true;
        // A main building, or a figure that is not playing, skips the drop and lands at once.
        if (isPlaying && ScaleFXGroup != ScaleFXGroups.MainBuilding)
        {
            if (altitude == UninitializedFloat)
                altitude = AASettings.Current.DeployAltitude;
            if (jumpDuration < 0)
                jumpDuration = DeployDuration(altitude, jumpSpeed, jumpType);
            // The random spread keeps figures deployed together from landing in step. It can push
            // a very short duration to zero or below, and then the landing plays at once.
            jumpDuration += Rng.Range(-DeployTimeSpread, DeployTimeSpread);
            if (jumpDuration > 0)
            {
                isDeployFXInProgress = true;
                PlayJumpFX(altitude, jumpDuration, jumpType);
                UpdateAnimator();
                return true;
            }
        }
        PlayLandingFX();
        return true;
    }

    /// <summary>
    /// Does nothing unless the animator is playing and the duration is positive. A new jump
    /// replaces one in progress and begins at its own start altitude.
    /// </summary>
    public void PlayJumpFX(float altitude, float duration, JumpFXTrajectoryTypes jumpType)
    {
        if (!isPlaying || duration <= 0 || AASettings.recalculationMode)
            return;
        var hops = jumpType == JumpFXTrajectoryTypes.JumpFromGroundToAltitudeAndBack;
        _jumpType = jumpType;
        _jumpIntDuration = AATime.ToInt(duration);
        _jumpStartAltitude = hops ? 0 : altitude;
        _jumpEndAltitude = 0;
        _jumpMaxAltitude = hops ? altitude : UninitializedFloat;
        if (jumpType == JumpFXTrajectoryTypes.JumpOutFromProductionBuilding)
            PlayScaleFX(ScaleFXTypes.Produced);
        _jumpCurrentTime = 0;
        _logicalPosition.Z = _jumpStartAltitude;
        isJumpFXInProgress = true;
    }

    public void JumpAnimationUpdate(int deltaTime)
    {
        _jumpCurrentTime += deltaTime;
        if (_jumpCurrentTime < _jumpIntDuration)
        {
            _logicalPosition.Z = JumpAltitude((_jumpIntDuration - _jumpCurrentTime) / (float)_jumpIntDuration);
            return;
        }
        if (isDeployFXInProgress)
            PlayLandingFX();
        else
            PlayScaleFX(ScaleFXTypes.Landing);
        // PlayLandingFX has already ended the jump, so this call matters for the branch that only
        // squashes.
        StopJumpingFX(restoreAltitude: true);
    }

    public void PlayLandingFX()
    {
        StopJumpingFX(restoreAltitude: true);
        PlayScaleFX(ScaleFXTypes.Landing);
        AASpawnedObject.DoSpawn(this, DeployFX, TemplateOwnSettings);
    }

    public void StopJumpingFX(bool restoreAltitude)
    {
        // Only a running jump owns the height; without this test, a figure standing at another
        // height would be moved to the end altitude.
        if (restoreAltitude && isJumpFXInProgress)
            _logicalPosition.Z = _jumpEndAltitude;
        isJumpFXInProgress = isDeployFXInProgress = false;
    }

    public bool PlayDeathFX(bool stopAllAnimations)
    {
        AASpawnedObject.DoSpawn(this, DeathFX, TemplateOwnSettings);
        return !stopAllAnimations || Stop();
    }

    /// <summary>
    /// Altitude 6 at speed 3 takes 2, or 4 for a hop, which covers the height up and down. Without
    /// a positive speed, the scene's fixed fall time applies.
    /// </summary>
    private static float DeployDuration(float altitude, float jumpSpeed, JumpFXTrajectoryTypes jumpType)
    {
        if (jumpSpeed <= 0)
            return AASettings.Current.DeployFallTime;
        var legs = jumpType == JumpFXTrajectoryTypes.JumpFromGroundToAltitudeAndBack ? 2 : 1;
        return legs * altitude / jumpSpeed;
    }

    /// <summary>
    /// The share runs from 1 at the start to 0 at the end. A fall is linear: from 4 to 0, a share
    /// of 0.25 gives 1. A hop is a parabola that peaks at 0.5: a share of 0.75 gives a fromPeak of
    /// 0.5 and three quarters of the maximum.
    /// </summary>
    private float JumpAltitude(float shareLeft)
    {
        if (_jumpType != JumpFXTrajectoryTypes.JumpFromGroundToAltitudeAndBack)
            return Maths.Lerp(_jumpEndAltitude, _jumpStartAltitude, shareLeft);
        var fromPeak = (shareLeft - 0.5f) * 2;
        return (1 - fromPeak * fromPeak) * _jumpMaxAltitude;
    }
}
