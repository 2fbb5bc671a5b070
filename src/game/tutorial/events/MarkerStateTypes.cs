namespace Hexhold.Tutoring;

/// <summary>What a condition can ask of a marker. None never holds.</summary>
public enum MarkerStateTypes : uint
{
    None = 0,
    Exists = 1,
    Active = 5,
    ExistsButInactive = 6,
    DoesntExist = 7,
    DoesntExistOrInactive = 8,
    VisibleOnScreen = 10,
    FullyVisibleOnScreen = 11,
}
