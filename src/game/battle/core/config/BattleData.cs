/*
 * Turns the JSON files under Folder into battle configuration objects. Armies are read in layers:
 * shared buffs first, then the common record, then each army's own values on top, and the result
 * is initialised before it is returned. The damage file becomes a flat table of factors with a
 * list of participants for each axis.
 */
namespace Hexhold.BattleCore;

/// <summary>Loads the design data of battles.</summary>
public static class BattleData
{
    private const string Folder = "data/battle/";

    private static AIParameters? _aiParameters;

    /// <summary>
    /// Read on first use and then kept, so callers share one instance.
    /// </summary>
    public static AIParameters AIParameters =>
        _aiParameters ??= DataFile.Read<AIParameters>($"{Folder}{AIBuildingSelector.AI_PARAMETERS_PATH}.json");

    /// <summary>Every army starts from the file's common record. The game data later overwrites the levelled stats.</summary>
    public static BattleConfig LoadDefaultConfig() => DataFile.Read(Folder + "armies.json", ReadConfig);

    /// <summary>The file lists, per attacker, the factors that differ from 1.</summary>
    public static DamageModifier LoadDamageModifier() => DataFile.Read(Folder + "damage.json", ReadDamageModifier);

    private static BattleConfig ReadConfig(DataNode root)
    {
        // Buffs are read before the armies because the binder resolves a buff's name to one of
        // these objects; an unknown name is reported as an error at its node.
        var buffs = root["buffs"].Members.ToDictionary(node => node.KeyAs<BuffType>(), ReadBuff);
        var binder = new DataBinder().With(node =>
            buffs.GetValueOrDefault(node.Enum<BuffType>()) ?? throw node.Error("unknown buff")
        );

        var config = new BattleConfig();
        foreach (var node in root["armies"].Items)
        {
            // The common record is bound anew for each army, so armies do not share its lists, and
            // the army's own node is then filled over it.
            var army = binder.Fill(node, binder.Bind<ArmyConfig>(root["common"]));
            // FillEnemyAbilities takes its levels from building records, so armies other than
            // Player1's get these extra ones.
            if (army.player != Player.Player1)
                army.buildingsTTX.AddRange(binder.Bind<List<BuildingTTX>>(root["abilityBuildings"]));
            config.armies.Add(army);
        }
        config.Init();
        return config;
    }

    private static BuffTTX ReadBuff(DataNode node)
    {
        var type = node.KeyAs<BuffType>();
        var buff = new DataBinder().Fill(node, new BuffTTX { type = type, visualizer = BuffVisualizers.For(type) });
        buff.Init();
        return buff;
    }

    private static DamageModifier ReadDamageModifier(DataNode root)
    {
        var emitters = root.Members;
        // Receivers are the distinct keys found under the emitters, in order of first appearance.
        var receivers = emitters.SelectMany(emitter => emitter.Members).DistinctBy(cell => cell.Key).ToList();
        // Factors are laid out receiver by receiver, with emitters in file order inside each. With
        // 3 emitters, the factor for receiver 2 and emitter 1, counted from 0, is at 2 * 3 + 1 =
        // 7. Reordering either list means reordering the factors too; a pair not in the file gets
        // 1.
        var table = new DamageModifier
        {
            _emitters = emitters.ConvertAll(ReadParticipant),
            _recievers = receivers.ConvertAll(ReadParticipant),
            _modifiers =
            [
                .. receivers.SelectMany(receiver =>
                    emitters.Select(emitter => emitter.Optional(receiver.Key)?.Float ?? 1f)
                ),
            ],
        };
        table.Init();
        return table;
    }

    /// <summary>
    /// A key counts as a building only if it parses as a BuildType and is listed in
    /// BuildingModel.buildingTypes; otherwise it must name a warrior.
    /// </summary>
    private static DamageModifier.Participant ReadParticipant(DataNode node) =>
        Enum.TryParse(node.Key, out BuildType building) && BuildingModel.buildingTypes.Contains(building)
            ? new() { type = DamageModifier.ParticipantType.Build, buildType = building }
            : new() { type = DamageModifier.ParticipantType.Warrior, warriorType = node.KeyAs<WarriorType>() };
}
