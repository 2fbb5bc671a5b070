/*
 * Defines analytics events, each as a class that hands its name and fields to Event. That base
 * writes them in the order given, adds the time as dt, and turns each value that is neither text
 * nor null into a float, which is why enumerations and booleans are passed as they are. The
 * helpers at the top fold richer values into that form: a hex into one number, a flag into a
 * battle state, and statistics into text without quotes.
 */
namespace Hexhold.Backend;

// The names and the order of the fields are the endpoint's. Several events share a name and differ by their fields.
public sealed partial class Qorinlytics
{
    /// <summary>
    /// Quotes inside a JSON text would each be escaped when the event is written; with carets,
    /// {"type":2} travels as {^type^:2}. A reader has to turn the carets back.
    /// </summary>
    private static string Unquoted(string statistics) => statistics.Replace('"', '^');

    /// <summary>
    /// Hex (3, 7) becomes 307. Numbers stay distinct only while Y lies between 0 and 99, as (2,
    /// 107) would give 307 too.
    /// </summary>
    private static int MissionNumber(Vector2Int hex) => hex.X * 100 + hex.Y;

    private static BattleStateIds Beginning(bool isRestart) =>
        isRestart ? BattleStateIds.Restart : BattleStateIds.Start;

    /// <summary>
    /// End says nothing about who won; the hex battle's event carries that in a field of its own.
    /// </summary>
    private static BattleStateIds Ending(bool isQuit) => isQuit ? BattleStateIds.Exit : BattleStateIds.End;

    /// <summary>
    /// The window number may come from UIGroupIds or from TutorStepIds, so it is a plain integer
    /// and has meaning only together with the action.
    /// </summary>
    public sealed class WindowEvent(int window, UIEventActionIds action)
        : Event("window", ("window_id", window), ("action_id", action));

    public sealed class BtnClickEvent(ButtonIds button) : Event("btn_click", ("button_id", button));

    /// <summary>
    /// A null comment is written as an empty text, so the field is present in every rating.
    /// </summary>
    public sealed class AppRatingEvent(int stars, string? comment)
        : Event("app_rating", ("stars_num", stars), ("comment", comment));

    public sealed class FriendsNumEvent(int count) : Event("friends", ("friends_num", count));

    /// <summary>
    /// Shares its name with FriendsNumEvent; the field name alone tells invitations from friends.
    /// </summary>
    public sealed class FriendInvitationsNumEvent(int count) : Event("friends", ("invitations_num", count));

    public sealed class ViralityEvent(string friendId, ViralityActionIds action)
        : Event("virality", ("friend_playfab_id", friendId), ("action_id", action));

    public sealed class AdShowEvent(AdLocation location, AdContentIds content, AdShowActionIds action)
        : Event("ad_show", ("location_id", location), ("content_id", content), ("action_id", action));

    public sealed class AdRewardEvent(
        AdLocation location,
        int reward,
        UIGroupIds window,
        int totalAmount,
        AdRewardActionIds action
    )
        : Event(
            "ad_reward",
            ("location_id", location),
            ("reward_id", reward),
            ("window_id", window),
            ("total_amount", totalAmount),
            ("action_id", action)
        );

    public sealed class BuyingAbilityEvent(AbilityType ability, int gold)
        : Event("buying_ability", ("ability_id", ability), ("gold_cost", gold));

    public sealed class BuyingCampaignEvent(int campaign, int gold)
        : Event("buying_campaign", ("campaign_id", campaign), ("gold_cost", gold));

    public sealed class BuyingFullEnergyEvent(int lives, int gold)
        : Event("buying_full_energy", ("added_lives_num", lives), ("gold_cost", gold));

    /// <summary>
    /// Borrows the fields of a level-up: warrior_id carries the kind of purchase, ability_id the
    /// thing bought, param_id its level and crown_cost the price in gold. Unlike the two level-up
    /// events that follow, it fills warrior_id and ability_id together.
    /// </summary>
    public sealed class BuyingForCoinsEvent(PurchaseForCoins kind, int id, int level, int gold)
        : Event("param_level_up", ("warrior_id", kind), ("ability_id", id), ("param_id", level), ("crown_cost", gold));

    public sealed class WarriorParamLevelUpEvent(WarriorType warrior, int parameter, int crowns)
        : Event("param_level_up", ("warrior_id", warrior), ("param_id", parameter), ("crown_cost", crowns));

    public sealed class AbilityParamLevelUpEvent(AbilityType ability, int parameter, int crowns)
        : Event("param_level_up", ("ability_id", ability), ("param_id", parameter), ("crown_cost", crowns));

    public sealed class CrownResetEvent(int totalCrowns, int currentMaxMission, int campaign, int gold)
        : Event(
            "crown_reset",
            ("total_crowns", totalCrowns),
            ("current_max_mission", currentMaxMission),
            ("campaign_id", campaign),
            ("gold_cost", gold)
        );

    public sealed class SocialConnectEvent(SocialServiceIds service)
        : Event("social_connect", ("social_service_id", service));

    public sealed class BattleStartOrRestartEvent(
        int campaign,
        int mission,
        BattleModeIds mode,
        int startCrowns,
        float winRate,
        string statistics,
        bool isRestart
    )
        : Event(
            "battle",
            ("campaign_id", campaign),
            ("mission_number", mission),
            ("mode_id", mode),
            ("start_crowns_num", startCrowns),
            ("win_rate", winRate),
            ("unit_params", Unquoted(statistics)),
            ("action_id", Beginning(isRestart))
        );

    /// <summary>
    /// Told apart from the start event by action_id, which is End or Exit here and Start or Restart
    /// there.
    /// </summary>
    public sealed class BattleCompleteOrQuitEvent(
        int campaign,
        int mission,
        BattleModeIds mode,
        int pointsLeft,
        int seconds,
        int earnedCrowns,
        int earnedGold,
        int buildingUpgrades,
        bool isQuit
    )
        : Event(
            "battle",
            ("campaign_id", campaign),
            ("mission_number", mission),
            ("mode_id", mode),
            ("points_left", pointsLeft),
            ("mission_time", seconds),
            ("earned_crowns_id", earnedCrowns),
            ("earned_gold", earnedGold),
            ("buildings_upgrade_count", buildingUpgrades),
            ("action_id", Ending(isQuit))
        );

    /// <summary>
    /// Hex battles reuse the campaign battle's fields: the difficulty travels as campaign_id, the
    /// hex's number as mission_number and the hexes held as start_crowns_num. The mode tells a
    /// reader which meaning applies.
    /// </summary>
    public sealed class HexBattleStartOrRestartEvent(
        BattleModeIds mode,
        Vector2Int hex,
        int difficulty,
        int hexesHeld,
        bool isRestart
    )
        : Event(
            "battle",
            ("action_id", Beginning(isRestart)),
            ("campaign_id", difficulty),
            ("mission_number", MissionNumber(hex)),
            ("mode_id", mode),
            ("start_crowns_num", hexesHeld)
        );

    /// <summary>
    /// The victory flag goes into earned_crowns_id and is written as 1 or 0. Difficulty, hex and
    /// hexes held use the same fields as in the start event, so the two can be compared.
    /// </summary>
    public sealed class HexBattleCompleteOrQuitEvent(
        BattleModeIds mode,
        Vector2Int hex,
        bool isVictory,
        int seconds,
        int difficulty,
        int hexesHeld,
        string statistics,
        bool isQuit
    )
        : Event(
            "battle",
            ("action_id", Ending(isQuit)),
            ("campaign_id", difficulty),
            ("mission_number", MissionNumber(hex)),
            ("mode_id", mode),
            ("mission_time", seconds),
            ("earned_crowns_id", isVictory),
            ("start_crowns_num", hexesHeld),
            ("unit_params", Unquoted(statistics))
        );

    /// <summary>
    /// Takes the battle state ready-made, where the other battle events derive it from a flag.
    /// </summary>
    public sealed class RatingFightEvent(
        BattleStateIds action,
        int campaign,
        int mission,
        BattleModeIds mode,
        int seconds,
        string statistics
    )
        : Event(
            "battle",
            ("action_id", action),
            ("campaign_id", campaign),
            ("mission_number", mission),
            ("mode_id", mode),
            ("mission_time", seconds),
            ("unit_params", Unquoted(statistics))
        );

    /// <summary>
    /// The ability is a plain integer and not an AbilityType, because the agent's AbilityUseEvent
    /// adds the side to it before passing it in.
    /// </summary>
    public sealed class AbilityUseResultEvent(
        int campaign,
        int mission,
        int ability,
        float kills,
        int capturedBuildings,
        int abilityLevel
    )
        : Event(
            "ability_use_result",
            ("campaign_id", campaign),
            ("mission_number", mission),
            ("ability_id", ability),
            ("total_kills", kills),
            ("captured_buildings", capturedBuildings),
            ("ability_level", abilityLevel)
        );
}
