namespace Hexhold.Art;

/// <summary>One frame of a figure that faces right, towards the viewer or away. Angles are degrees clockwise.</summary>
internal readonly record struct Pose(Motion Motion, int Frame, bool IsBack)
{
    /// <summary>The frame of an attack in which the blow lands or the shot leaves.</summary>
    public const int Blow = 3;

    private static readonly int[] FrameCounts = [4, 8, 6, 5];

    public static IEnumerable<Pose> All =>
        from motion in Enum.GetValues<Motion>()
        from isBack in (bool[])[false, true]
        from frame in Enumerable.Range(0, FrameCounts[(int)motion])
        select new Pose(motion, frame, isBack);

    public string Name => $"{Motion.ToString().ToLowerInvariant()}_{(IsBack ? "back" : "front")}_{Frame}";

    /// <summary>Radians through the motion's loop.</summary>
    public double Phase => Frame * Tau / FrameCounts[(int)Motion];

    /// <summary>How far the legs are apart, from -1 to 1.</summary>
    public double Stride => Motion == Motion.Move ? Sin(Phase) : Attacking(0, .2, .3, .4, -.9, -.8, -.3);

    /// <summary>How far the body is raised.</summary>
    public double Bob =>
        Motion switch
        {
            Motion.Move => Abs(Cos(Phase)) * 1.1,
            Motion.Idle => Sin(Phase) * .35,
            _ => 0,
        };

    public double Lean => Motion == Motion.Move ? 3 : Attacking(0, -2, -6, -9, 11, 9, 3);

    /// <summary>How far the figure has toppled, from 0 to 1.</summary>
    public double Fall => Motion == Motion.Dead ? ((double[])[.12, .42, .85, 1.03, 1])[Frame] : 0;

    public bool IsDead => Motion == Motion.Dead;

    public bool IsStriking => Motion == Motion.Attack && Frame == Blow;

    /// <summary>The value for this frame of an attack, or the resting one in any other motion.</summary>
    public double Attacking(double resting, params ReadOnlySpan<double> byFrame) =>
        Motion == Motion.Attack ? byFrame[Frame] : resting;
}
