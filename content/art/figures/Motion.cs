namespace Hexhold.Art;

/// <summary>What a figure is doing; the lower-case name is part of its sprites' names.</summary>
internal enum Motion
{
    Idle,
    Move,
    Attack,
    Dead,
}
