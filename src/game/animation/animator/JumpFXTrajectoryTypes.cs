namespace Hexhold.Animation;

/// <summary>How a deployed figure reaches the ground.</summary>
public enum JumpFXTrajectoryTypes
{
    FallFromAltitudeToGround,
    JumpFromGroundToAltitudeAndBack,
    JumpOutFromProductionBuilding,
}
