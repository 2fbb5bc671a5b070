/*
 * Leaves the low 16 bits to number a family's members: UIPointer starts at 655360.
 */
namespace Hexhold.Tutoring;

/// <summary>The families of <see cref="TutorEventTypes"/>.</summary>
public enum TutorEventGroups : uint
{
    Tutor = 1 << 16,
    UIPointer = 10 << 16,
    UIDrag = 11 << 16,
    UIChoice = 12 << 16,
    UINavigation = 13 << 16,
    Lifetime = 20 << 16,
}
