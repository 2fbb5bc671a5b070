namespace Hexhold.Tutoring;

/// <summary>A condition written in the script itself.</summary>
internal sealed class TutorCondition_When(Func<bool> holds) : TutorCustomCondition
{
    public override bool IsTrue() => holds();
}
