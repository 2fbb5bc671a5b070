namespace Hexhold.Animation;

/// <summary>Anything with a place in logical space: x and y on the ground, z the altitude, all in cells.</summary>
public interface IPositionable
{
    Vector3 logicalPosition { get; set; }
    float logicalAltitude { get; }
    float logicalRadius { get; }

    /// <summary>Changes with every use of a pooled object, and is 0 between uses.</summary>
    uint liveID { get; }
    SceneObject Object { get; }
    int sortingOrder { get; set; }
    bool canDrivePosition { get; }
}
