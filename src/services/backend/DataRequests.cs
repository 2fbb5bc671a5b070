namespace Hexhold.Services;

/// <summary>Reads texts that are the same for all players.</summary>
public sealed record GetTitleDataRequest(IReadOnlyList<string> Keys) : IRequest<DataResult>;

public sealed record GetUserDataRequest(IReadOnlyList<string> Keys) : IRequest<DataResult>;

/// <summary>Reads texts of the player that only server functions write.</summary>
public sealed record GetUserReadOnlyDataRequest(IReadOnlyList<string> Keys) : IRequest<DataResult>;

public sealed record UpdateUserDataRequest(IReadOnlyDictionary<string, string> Data) : IRequest<EmptyResult>;

/// <summary>The texts of those asked keys that have one.</summary>
public sealed record DataResult(IReadOnlyDictionary<string, string> Data);
