namespace Hexhold.Bosses;

/// <summary>Lets a battlefield hold a boss or a bear.</summary>
public static class BossSpawnPoints
{
    private const float BearReturnSeconds = 30;

    /// <summary>A detached spawn point, to be added to a battle scene.</summary>
    public static SceneObject Build(BossType type, Vector2 position, Player owner)
    {
        var design = BossDesign.All[type];
        var root = new SceneObject(type + " lair") { LocalPosition = position.ToVector3() };
        var parameters = root.Add<ParametersBlackboard>();
        foreach (var (key, value) in design.parameters)
            parameters[key] = value;
        root.Add(
            new BossTemplateSpawnPoint
            {
                _player = owner,
                bossPool = root.AddPool("Pool", BossTemplates.For(type), capacity: 1),
                warriorsTypeIntoBoss = WarriorType.Swordsman,
                warriorsIntoBoss = design.warriors,
                parametersBlackboard = parameters,
                buildingTTX = design.stats.Clone(),
            }
        );
        return root;
    }

    /// <summary>A detached den, whose bear is there from the start.</summary>
    public static SceneObject Bear(Vector2 position, Player owner)
    {
        var root = new SceneObject("Den") { LocalPosition = position.ToVector3() };
        var picture = root.AddPicture("Picture", "battle/den", SortingLayer.Default);
        root.Add(
            new YSorter
            {
                sortingMode = YSorter.SortingMode.Static,
                sortedSprites = [picture.Object.Add<SpriteSortingOrder>()],
            }
        );
        var roar = AudioClips.Get("bear_roar");
        root.Add(
            new BearSpawnPoint
            {
                _player = owner,
                _variables = root.Add<VariableDictionary>(),
                _bearPool = root.AddPool("Bears", NpcTemplates.Bear, capacity: 1),
                _cooldown = root.Add(new FixedCooldown { cooldown = BearReturnSeconds, skipCooldownOnStart = true }),
                _revivalUITemplate = HeroRevivalUI.Template,
                _uiTransform = root.AddPivot("Dial", y: 3),
                _spawnPosition = root.AddPivot("Mouth", y: -1.2f),
                _onSpawn = () => SoundManager.PlaySound(SoundTypes.DeploySFX, roar),
            }
        );
        return root;
    }
}
