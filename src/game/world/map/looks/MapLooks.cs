namespace Hexhold.WorldMap;

/// <summary>The templates of what stands on the map's hexes and on the town's plots.</summary>
public static class MapLooks
{
    private const float FigureScale = 0.8f;
    private const float WagonScale = 1.25f;
    private static readonly Vector3 PileOffset = new(-2.8f, 0, -2.8f);

    /// <summary>A building at one level; it shows that level's picture.</summary>
    public static Template<SceneObject> Building(BuildType type, int level) =>
        new(() => type < BuildType.Town ? TownLooks.Building(type, level) : Standing("Building", Picture(type, level)));

    public static Template<SceneObject> Scaffolding(BuildType type) =>
        new(() =>
        {
            if (type < BuildType.Town)
                return TownLooks.Scaffolding();
            var scaffolding = Standing("Scaffolding", Sprites.Get("world/scaffolding"));
            SmokePuffs.AddTo(scaffolding, facesCamera: true);
            return scaffolding;
        });

    /// <summary>A pile of goods in one of five sizes; goods without piles of their own lie in crates.</summary>
    public static Template<SceneObject> Pile(int itemID, int step) =>
        new(() =>
            Standing(
                "Pile",
                Sprites.TryGet($"world/pile_{itemID}_{step}", out var own)
                    ? own
                    : Sprites.Get(ItemIds.IsUnit(itemID) ? $"world/pile_arms_{step}" : $"world/pile_crates_{step}")
            )
        );

    /// <summary>Only the places of a hex's building and pile: the landscape draws all terrain in one go.</summary>
    public static Template<HexTemplate> Terrain(HexType type) =>
        new(() =>
        {
            var root = new SceneObject($"{type}");
            var pile = root.AddChild("Pile");
            pile.LocalPosition = PileOffset;
            return root.Add(new HexTemplate { pivotBuild = root.AddChild("Building"), pivotRes = pile });
        });

    /// <summary>A squad without its hero, whose figure is added when the squad is made.</summary>
    public static Squad BuildSquad()
    {
        var root = new SceneObject("Squad");
        root.Add<SquadMovement>();
        root.AddChild("Body").Add(new SphereCollider { Center = new Vector3(0, 2, 0), Radius = 1.8f });

        // Sorted among what stands, just under the hero's feet: the camp behind a guardian would hide half of it.
        var rune = root.AddRune("Rune", 0.6f);
        (rune.SortingLayer, rune.SortingOrder) = (SortingLayer.Default, 0);
        rune.Object.LocalPosition = new Vector3(0, SquadManager.HeroLift - 0.1f, 0);
        rune.Enabled = false;
        rune.Object.Add(
            new HeroSelectionRune
            {
                _meshRenderer = rune,
                _allyRuneColor = Theme.Gold,
                _enemyRuneColor = Theme.Bad,
            }
        );

        // The pennant turns to the camera, so within it x runs across the screen and y up it.
        var pennant = root.AddChild("Pennant").Hidden();
        var pole = pennant.AddChild("Pole").At(1.7f, 0.3f);
        pole.LocalScale = new Vector3(FigureScale);
        var level = pole.AddChild("Level");
        level.LocalPosition = new Vector3(0, 1.9f, -0.01f);
        pennant.Add(
            new HeroPennant
            {
                _meshRenderer = pole.Add(new SpriteRenderer { SortingLayer = SortingLayer.FX }),
                _text = level.Add(
                    new TextRenderer
                    {
                        FontSize = 1.05f,
                        Outline = 0.1f,
                        Color = Theme.Cream,
                        SortingLayer = SortingLayer.FX,
                        SortingOrder = 1,
                    }
                ),
                _allyPennantTexture = Sprites.Get("world/pennant_blue"),
                _enemyPennantTexture = Sprites.Get("world/pennant_red"),
            }
        );
        return root.Add<Squad>();
    }

    /// <summary>A hero's figure on the map; a caravan's hero is its wagon.</summary>
    public static Template<CharacterAnimatorWorld> HeroFigure(int heroBaseID, HeroType heroType) =>
        new(() =>
        {
            var figure = HeroModels.World(heroType).Build();
            if (heroBaseID == HeroIds.Caravan)
            {
                figure._baseAnimator.Sheet = FigureSheet.Of("wagon", Player.Neutral);

                // Most trips are a hex or two long, and would pass unseen behind the buildings at their ends.
                figure._baseAnimator.Body.SortingLayer = SortingLayer.FX;
            }
            figure.Object.LocalScale *= heroBaseID == HeroIds.Caravan ? WagonScale : FigureScale;
            figure.Object.Add<SquadColours>();
            return figure;
        });

    internal static Sprite Picture(BuildType type, int level) =>
        DataManager.GetBuildBase(type)!.GetBuildByLevel(level)!.image!;

    private static SceneObject Standing(string name, Sprite sprite) =>
        new SceneObject(name).Add(new SpriteRenderer { Sprite = sprite, Billboard = true }).Object;
}
