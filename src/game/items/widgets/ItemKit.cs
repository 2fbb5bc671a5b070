namespace Hexhold.Items;

/// <summary>The looks and words that the item screens share.</summary>
public static class ItemKit
{
    private const int Tiers = 3;
    private const int BestFrame = 4;

    /// <summary>The frame of a cell that holds an item of that rareness.</summary>
    public static Sprite FrameOf(RarenessType rareness) =>
        Sprites.Get($"ui/cell_{Math.Clamp((int)rareness - 1, 0, BestFrame)}");

    /// <summary>The rareness colour, light enough for text on navy.</summary>
    public static Color LightOf(RarenessType rareness) =>
        Color.Lerp(GameSettings.GetCellColorRare(rareness), Color.White, 0.4f);

    /// <summary>The hero who can wear an item.</summary>
    public static string WearerOf(ItemBase item) =>
        GameManager
            .User.heroSquads.Find(squad => item.GetTemplateSet(squad.hero.heroBase.heroType) is not null)
            ?.hero.heroBase.info.name
        ?? "";

    /// <summary>What an item is good for, and who can wear it.</summary>
    public static string Describe(ItemBase item) =>
        $"{item.info.desc}\n{Texts.Format("Popup.Item.Wearer", WearerOf(item))}";

    public static string SlotName(SlotType slot) =>
        slot switch
        {
            SlotType.Head => Texts.Get("SlotType.Head"),
            SlotType.Neck => Texts.Get("SlotType.Neck"),
            SlotType.Chest => Texts.Get("SlotType.Body"),
            SlotType.Feet => Texts.Get("SlotType.Foots"),
            SlotType.RightHand => Texts.Get("SlotType.HandRight"),
            SlotType.LeftHand => Texts.Get("SlotType.HandLeft"),
            _ => "",
        };

    public static void Tint(this IEnumerable<Image> images, RarenessType rareness)
    {
        foreach (var image in images)
            image.Color = GameSettings.GetCellColorRare(rareness);
    }

    /// <summary>As many stars as the item's tier.</summary>
    public static UITier AddTier(this RectObject parent, float starSize)
    {
        var root = parent.AddRect("Tier").Sized(starSize * Tiers, starSize);
        for (var tier = 1; tier <= Tiers; tier++)
        {
            var stars = root.AddRect($"{tier}").Hidden();
            for (var star = 0; star < tier; star++)
                stars.AddIcon("Star", "icons/star", starSize).At((star - (tier - 1) / 2f) * starSize * 0.8f, 0);
        }
        return root.Add<UITier>();
    }

    /// <summary>A navy plate with an item's icon before rays, which take the rareness colour.</summary>
    public static (RectObject Plate, Image Rays, Image Icon) AddShowcase(this RectObject parent, float size)
    {
        var plate = parent.AddPanel("Showcase", "ui/navy", size, size);
        var rays = plate.AddRays("Rays", size * 0.96f).Tinted(Theme.Gold);
        return (plate, rays, plate.AddIcon("Icon", null, size * 0.66f));
    }
}
