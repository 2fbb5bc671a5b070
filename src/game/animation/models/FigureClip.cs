namespace Hexhold.Animation;

/// <summary>The four things that every figure is painted doing.</summary>
public enum FigureClip
{
    Idle,
    Move,
    Attack,
    Dead,
}
