namespace Hexhold.Tutoring;

/// <summary>A condition on events. On the first pass of a frame it also looks at the game, and there may be no event.</summary>
public delegate bool IsEventValidDelegate(EventRecord? record, bool isFirstPass);
