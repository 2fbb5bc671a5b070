/*
 * Shapes the arguments that PlayFabWrapper hands to server functions, one record for each set of
 * members, so that several functions can share a record. Renaming a parameter therefore changes
 * what the server receives. The field: target puts Saved on the property's backing field instead
 * of on the constructor parameter.
 */
namespace Hexhold.Backend;

// The arguments of the server functions. Their names are the members of the JSON object that is sent.

internal sealed record CloudArgsVersion([field: Saved] string version);

internal sealed record CloudArgsName([field: Saved] string name);

internal sealed record CloudArgsNameCount([field: Saved] string name, [field: Saved] int count);

internal sealed record CloudArgsCampaign([field: Saved] int campaign);

internal sealed record CloudArgsFriendsId([field: Saved] string friendsId);

internal sealed record CloudArgsCampaignMissionStatistics(
    [field: Saved] string campaignStatisticName,
    [field: Saved] int campaignStatisticValue,
    [field: Saved] string missionStatisticName,
    [field: Saved] int missionStatisticValue
);

internal sealed record CloudArgsStatistic([field: Saved] string statisticName, [field: Saved] int value);

internal sealed record CloudArgsAvatarFrame([field: Saved] int avatarId, [field: Saved] int frameId);

internal sealed record CloudArgsRatingFightRegister([field: Saved] int seasonNumber, [field: Saved] int enemyScore);

/// <summary>
/// The fightID is the one that RegisterRatingFight wrote into the registration record.
/// </summary>
internal sealed record CloudArgsRatingFightResult(
    [field: Saved] bool isVictory,
    [field: Saved] int seasonNumber,
    [field: Saved] int enemyScore,
    [field: Saved] string? fightID
);

internal sealed record CloudArgsSourcePlayer([field: Saved] string sourcePlayFabId);
