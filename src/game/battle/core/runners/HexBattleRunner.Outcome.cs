namespace Hexhold.BattleCore;

public sealed partial class HexBattleRunner
{
    public const string BATTLE_REWARD_FILENAME = "vl0yt0b72lq886zv6ld5vpkkvyyc3bcj";
    public const string BATTLE_REWARD_DEBUG_NAME = "[HexBattleRunner.BattleRewardCache]";
    public const string kAfterBattleValuesKey = "bvfycikgzx0";
    public const string BonusAdWatchedKey = "bonusRewardAdWatched";

    private const int PresentBit = 1 << 31;
    private const int VictoryBit = 1 << 30;
    private const int RestartBit = 1 << 29;

    /// <summary>Leaves the sign bit alone, so a stored record is negative and an absent one reads as none.</summary>
    private const int RecordMask = 0x5A3C_96E1;

    private const int DifficultyPerExperience = 10;

    /// <summary>Takes the outcome of the last battle out of the preferences; null when there is none.</summary>
    public static BattleResult? GetBattleResult()
    {
        if (PeekBattleResult() is not { } result)
            return null;
        Prefs.SetInt(kAfterBattleValuesKey, 0);
        Prefs.Save();
        return result;
    }

    /// <summary>The outcome of the last battle, which stays stored until the world has acted on it.</summary>
    public static BattleResult? PeekBattleResult()
    {
        var stored = Prefs.GetInt(kAfterBattleValuesKey, 0);
        if (stored >= 0)
            return null;

        var record = stored ^ RecordMask;
        var position = new Vector2Int((record >> 8) & 0xFF, record & 0xFF);
        return new BattleResult((record & VictoryBit) != 0, (record & RestartBit) != 0, position);
    }

    /// <summary>Hands out the saved rewards, once. The last of them is the bonus for watching the advertisement.</summary>
    public static void GetBattleSavedRewards()
    {
        var file = OpenRewardFile(useFullJsonSerializer: true);
        if (file.Data._rewards is { Count: > 0 } rewards)
        {
            foreach (var reward in rewards.SkipLast(Prefs.GetInt(BonusAdWatchedKey, 0) == 1 ? 0 : 1))
            {
                if (DataManager.CreateItem(reward.id) is not { } item)
                    continue;
                item.amount = reward.amount;
                ShopEvents.RewardItem.Send(item);
            }
            SaveRewards([]);
        }
        Prefs.SetInt(BonusAdWatchedKey, 0);
    }

    /// <summary>Drops the outcome of a battle that was fought for another realm, and sets its rewards aside.</summary>
    internal static void ForgetLastBattle(string reason)
    {
        Prefs.DeleteKey(kAfterBattleValuesKey);
        Prefs.DeleteKey(BonusAdWatchedKey);
        FilePrefs.SetAside(BATTLE_REWARD_FILENAME, reason);
    }

    internal static void SaveRewards(List<RewardItem> rewards)
    {
        var file = OpenRewardFile(useFullJsonSerializer: false);
        file.Data._rewards = rewards;
        file.SaveToFile();
    }

    private static SerializedObjectFile<BattleReward> OpenRewardFile(bool useFullJsonSerializer) =>
        new(BATTLE_REWARD_FILENAME, BATTLE_REWARD_DEBUG_NAME, useFullJsonSerializer);

    private void StoreAfterBattleResult(bool isVictory, bool isRestart)
    {
        var flags = PresentBit | (isVictory ? VictoryBit : 0) | (isRestart ? RestartBit : 0);
        Prefs.SetInt(kAfterBattleValuesKey, (flags | (hexPosition.X << 8) | hexPosition.Y) ^ RecordMask);
        Prefs.Save();
    }

    private void ExitInternal(bool isVictory)
    {
        StoreAfterBattleResult(isVictory, isRestart: false);
        var storage = CoreManager.Instance.UserData.HexMapProgressStorage;
        var experience = isVictory ? GiveExperience(storage) : default;
        if (isVictory)
            TakeHex(storage);

        var rewards = ScaleRewards(isVictory);
        SaveRewards(rewards.ConvertAll(item => new RewardItem { id = item.baseID, amount = item.amount }));

        var popup = PopupManager.ShowPopup<PopupBattleFinish>();
        if (isVictory)
            popup.InitVictory(rewards, experience);
        else
            popup.InitDefeat(rewards);
    }

    private Hero.AddExpResult GiveExperience(HexMapProgressStorage storage)
    {
        var earned = _genData.hex_difficulty / DifficultyPerExperience;
        if (
            earned < 1
            || storage.LoadSquadProgressDataByID(_playerSquadID, MapLayers.World) is not { heroData: { } hero } squad
        )
            return default;

        var result = Hero.AddExp(hero.baseID, hero.level, hero.exp, earned);
        (hero.exp, hero.level) = (result.expNew, result.levelNew);
        storage.SaveSquadProgressData(squad);
        return result;
    }

    private void TakeHex(HexMapProgressStorage storage)
    {
        var hex = storage.LoadHexData(hexPosition.X, hexPosition.Y, MapLayers.World)!;
        hex.playerID = Owners.Human;
        storage.SaveHexData(hex, MapLayers.World);
        if (_enemyHero?.CurrentHexPosition == hexPosition)
            storage.DeleteEnemyHero(_enemyHero);
    }

    /// <summary>All of the hex's rewards for a victory, only the bonus for a defeat.</summary>
    private List<Item> ScaleRewards(bool isVictory)
    {
        var offered = _genData.hexData.rewards ?? [];
        List<Item> rewards = [.. isVictory ? offered : offered.TakeLast(1)];
        foreach (var item in rewards)
            item.amount = Maths.CeilToInt(_rewardModifier * item.amount);
        return rewards;
    }

    /// <summary>What the world learns about the battle it comes back from.</summary>
    public sealed record BattleResult(bool isVictory, bool isRestart, Vector2Int hexPos);

    /// <summary>The content of the reward file.</summary>
    public sealed class BattleReward
    {
        public List<RewardItem> _rewards = [];
    }

    public sealed class RewardItem
    {
        public int id;
        public int amount;
    }
}
