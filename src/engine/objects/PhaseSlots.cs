using System.Runtime.CompilerServices;

namespace Hexhold.Engine;

/// <summary>One list position per <see cref="FramePhase"/>, counted from 1; 0 is not listed.</summary>
[InlineArray(4)]
internal struct PhaseSlots
{
    private int _first;
}
