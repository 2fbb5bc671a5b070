namespace Hexhold.Services;

/// <summary>The answer to a request that only succeeds or fails.</summary>
public sealed record EmptyResult;
