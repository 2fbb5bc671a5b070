namespace Hexhold.Animation;

/// <summary>A hero's model on the world map, dressed in what the hero wears.</summary>
public sealed class CharacterAnimatorWorld : CharacterAnimatorBase
{
    private const int NoChestItem = -1;

    /// <summary>The order of dressing: of equal sprites the newer is drawn on top.</summary>
    private static readonly SlotType[] FromSkinOutward =
    [
        SlotType.Feet,
        SlotType.Chest,
        SlotType.Head,
        SlotType.LeftHand,
        SlotType.RightHand,
    ];

    private SceneObject? _shadow;

    public void Setup(Hero hero) => MainSetup(hero.heroBase.heroType, hero.equipments);

    public void MainSetup(HeroType heroType, IEnumerable<Item> equipments)
    {
        SetupGearPivots();
        SetupGear(heroType, equipments);
        SetupAnimators();
        SetupRenderers();
        _shadow = Object.Find("Shadow");
    }

    public void SetupGear(HeroType heroType, IEnumerable<Item> equipments)
    {
        foreach (var (slot, _) in SlotNames)
            ToGearClothing(slot, null);
        var chestID = NoChestItem;
        foreach (var item in equipments.OrderBy(item => Array.IndexOf(FromSkinOutward, item.slot)))
        {
            if (item.baseObj.GetTemplateSet(_heroType) is { } look)
                ToGearClothing(item.slot, look.equipmentTemplate);
            if (item.slot == SlotType.Chest)
                chestID = item.baseID;
        }
        if (heroType == HeroType.Warrior)
            ChangeWarriorGloves(chestID);
    }

    // The shadow stays as it lies, whichever way the hero turns.
    protected override void LateUpdate() => _shadow?.Rotation = Quaternion.Identity;
}
