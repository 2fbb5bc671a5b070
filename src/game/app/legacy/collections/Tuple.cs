namespace Hexhold.App;

/// <summary>Two values carried together.</summary>
public record struct Tuple<T1, T2>(T1 First, T2 Second);

/// <summary>Three values carried together.</summary>
public record struct Tuple<T1, T2, T3>(T1 First, T2 Second, T3 Third);

/// <summary>Four values carried together.</summary>
public record struct Tuple<T1, T2, T3, T4>(T1 First, T2 Second, T3 Third, T4 Fourth);

/// <summary>Five values carried together.</summary>
public record struct Tuple<T1, T2, T3, T4, T5>(T1 First, T2 Second, T3 Third, T4 Fourth, T5 Fifth);

/// <summary>Six values carried together.</summary>
public record struct Tuple<T1, T2, T3, T4, T5, T6>(T1 First, T2 Second, T3 Third, T4 Fourth, T5 Fifth, T6 Sixth);
