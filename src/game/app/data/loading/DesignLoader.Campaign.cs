/*
 * Reads the campaign's missions, the random drop chances, the dialogs and the unlockable features
 * into _data. Each mission is bound to an AuthoredBattle, which creates the mission model that
 * ReadCampaignMission then completes with loot, zone and picture. ReadDialogs counts the missions
 * of the finished campaign, so it must run after ReadCampaign. Loot, bonuses and enemy heroes are
 * found by name in catalogs that the items and conquest readers fill, so those come earlier still.
 */
namespace Hexhold.App;

// The campaign's missions, their dialogs, and the features that they unlock.
internal sealed partial class DesignLoader
{
    /// <summary>
    /// Start and final chance get the same percentage, so an entry of 20 gives 20 for both.
    /// </summary>
    private static List<RandomData> ReadChances(DataNode percents) =>
        percents.Items.ConvertAll(percent => new RandomData
        {
            startChanceDrop = percent.Float,
            finalChance = percent.Float,
        });

    private void ReadFeatures(DataNode root) =>
        _data.unlockableFeatures = new UnlockableFeaturesSettings { Features = [.. root.Members.Select(ReadFeature)] };

    /// <summary>
    /// The presence of a building decides the category. Without one the feature counts as an
    /// ability and the entry has to name it; the type that does not apply is set to None.
    /// </summary>
    private UnlockableFeatureData ReadFeature(DataNode node)
    {
        var building = node.Optional("building");
        return new UnlockableFeatureData
        {
            Id = node.KeyAs<UnlockableFeatureIds>(),
            Category = building is null ? UnlockableFeatureCategories.Ability : UnlockableFeatureCategories.Building,
            BuildType = building?.Enum<BuildType>() ?? BuildType.None,
            AbilityType = building is null ? node["ability"].Enum<AbilityType>() : AbilityType.None,
            Item = node.Optional("item") is { } item ? _items[item] : null,
            Icon = Sprites.Get(node["icon"].Text).Cropped(),
            PopupArtTemplate = PopupUnlockableFeature.ArtOf(Sprites.Get(node["art"].Text).Cropped()),
        };
    }

    private void ReadCampaign(DataNode root)
    {
        var drops = root["randomDrops"];
        _data.randomSettings = new RandomSettingsObject
        {
            materials = ReadChances(drops["materials"]),
            abilities = ReadChances(drops["abilities"]),
            equipments = ReadChances(drops["equipments"]),
        };
        _data.campaign = new CampaignTable(root["missions"].Items.ConvertAll(ReadCampaignMission));
    }

    private CampaignMission ReadCampaignMission(DataNode node)
    {
        var index = node["index"].Int;
        // The battle creates the model together with its missionBase, and the lines below write
        // into that same object, so Model already carries these values when it is put into the
        // CampaignMission.
        var battle = new DataBinder().Bind<AuthoredBattle>(node["battle"]);
        var model = battle.CreateMission($"Mission_{index}");
        var design = model.missionBase!;
        // Ids start at 1 while indices start at 0: the mission with index 4 has the id 5. The
        // visible number is separate from both and is 0 if the entry gives none.
        design.ID = index + 1;
        design.zoneId = node["zone"].Int;
        design.missionVisibleId = node.Optional("number")?.Int ?? 0;
        design.spriteBattle = Sprites.Get($"grounds/{battle.field}");
        design.dropRequiredItems = ReadStacks(node["loot"]);
        design.dropDisposableItems = ReadStacks(node["prize"]);
        design.dropRandomItems = node["bonus"].Items.ConvertAll(ReadBonus);
        return new CampaignMission
        {
            Index = index,
            Place = new DataBinder().Bind<Vector2>(node["place"]),
            Model = model,
            Battle = battle,
            EnemyHero = node.Optional("enemyHero") is { } hero ? ReadWarlord(hero) : null,
            After = node.Optional("after")?.Items.ConvertAll(parent => parent.Int) ?? [],
            NeedsAll = node.Optional("needsAll")?.Bool ?? false,
            Feature = node.Optional("feature")?.Enum<UnlockableFeatureIds>() ?? UnlockableFeatureIds.Nothing,
            Boss = node.Optional("boss")?.Enum<BossType>(),
            CutSceneName = node.Optional("cutScene")?.Text,
        };
    }

    private void ReadDialogs(DataNode root)
    {
        var characters = Catalog<DialogCharacter>.Of(
            "character",
            root["characters"],
            node => new(node.Key, Sprites.Get(node.Text), "Character." + node.Key)
        );
        // The speaker goes through the catalog, so a speech by an undefined character fails at its
        // own entry.
        DialogItem ReadSpeech(DataNode node) =>
            new(
                characters[node["says"]].id,
                node.Optional("right")?.Bool ?? false,
                node.Optional("newScene")?.Bool ?? false,
                DialogPanel.Template
            );
        // A mission without dialogs gets an empty list instead of being skipped, so the position
        // in the list stays equal to the index asked for.
        DialogsForMission ReadDialog(int index) =>
            new($"Mission {index}", root["missions"].Optional($"{index}")?.Items.ConvertAll(ReadSpeech) ?? []);

        // Runs from 0 to one less than the number of missions; with three missions the dialogs of
        // 0, 1 and 2 are read.
        var indices = Enumerable.Range(0, _data.campaign.Model.listMissions.Count);
        _data.dialogs = new DialogsSettings
        {
            DialogCharacters = root["characters"].Members.ConvertAll(characters.ByKey),
            DialogsForCampaigns = [new("Campaign 0", [.. indices.Select(ReadDialog)])],
        };
    }

    /// <summary>
    /// The weight is stored as a parameter on the stack's own data, not on the item's definition,
    /// so the same item can have another weight in another mission.
    /// </summary>
    private Item ReadBonus(DataNode node)
    {
        var item = Stack(_items[node["item"]], node["amount"].Int);
        item.data.listParams.Add(new ItemParam(ParamType.RandomWeight, node["weight"].Float));
        return item;
    }

    /// <summary>
    /// Muster does not read Every, so the 1 only fills the record. The guardian comes from
    /// _guardians, which is null until ReadConquest has run.
    /// </summary>
    private HeroPreset ReadWarlord(DataNode node) => Muster(_guardians[node["guardian"]], ReadRank(node, every: 1));
}
