namespace Hexhold.Animation;

/// <summary>How readily a thing is squashed.</summary>
public enum ScaleFXGroups : byte
{
    MainBuilding,
    Building,
    FullScale,
    NoScale,
}
