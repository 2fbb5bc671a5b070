namespace Hexhold.Campaigns;

/// <summary>The definition of a mission. A hex battle makes one up with just a goal and a scene.</summary>
public sealed class MissionBaseObject
{
    public int ID;
    public int zoneId;
    public int missionVisibleId;
    public string name = "";
    public string desc = "";
    public Sprite? spriteMeister;
    public Sprite? spriteBattle;
    public BotInfoContainer[] botsInfo = [];
    public MissionGoalType goalType;
    public string sceneName = "";
    public int minLevelHero;
    public List<MissionBaseObject> unlockMissions = [];
    public List<Item> dropRequiredItems = [];
    public List<Item> dropDisposableItems = [];
    public List<Item> dropRandomItems = [];

    /// <summary>Fresh copies of the drops that are certain; one with a random weight is not.</summary>
    public List<Item> GetRequiredDropItems() =>
        [
            .. dropRequiredItems
                .Where(item => item.data.GetParam(ParamType.RandomWeight) == null)
                .Select(item => DataManager.CreateItem(item))
                .OfType<Item>(),
        ];

    public string GetLocalizedMissionName() => name;
}
