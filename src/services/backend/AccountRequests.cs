namespace Hexhold.Services;

/// <summary>Asks only whether the backend can be reached. Needs no login.</summary>
public sealed record PingRequest : IRequest<EmptyResult>;

/// <summary>Opens the account of an identity, or makes one when asked to.</summary>
public sealed record LoginRequest(string TitleId, Identity Identity, bool CreateAccount) : IRequest<LoginResult>;

public sealed record LoginResult(string PlayFabId, bool NewlyCreated, string? DisplayName);

/// <summary>Attaches an identity to the open account; with force, even one that another account has.</summary>
public sealed record LinkRequest(Identity Identity, bool ForceLink) : IRequest<EmptyResult>;

public sealed record UpdateUserTitleDisplayNameRequest(string DisplayName) : IRequest<DisplayNameResult>;

public sealed record DisplayNameResult(string DisplayName);

public sealed record UpdateAvatarUrlRequest(string ImageUrl) : IRequest<EmptyResult>;

public sealed record PushRegistrationRequest(string Platform, string DeviceToken) : IRequest<EmptyResult>;
