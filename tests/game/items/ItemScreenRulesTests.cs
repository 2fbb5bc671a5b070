namespace Hexhold.Tests.Items;

public sealed class ItemScreenRulesTests : EngineTest
{
    [Theory]
    [InlineData(100, 4)]
    [InlineData(101, 5)]
    [InlineData(0, 1)]
    public void ExperienceCostsACrystalForEveryTwentyFiveBegun(int missing, int crystals) =>
        Assert.Equal(crystals, PopupHeroInventoryPurchaseHeroExp.PriceOf(missing));

    [Theory]
    [InlineData("address&2005&3001", 2005)]
    [InlineData("address&nonsense&3001", 2000)]
    [InlineData("", 2000)]
    [InlineData("address", null)]
    public void AnotherPlayersAvatarTextIsReadSafely(string text, int? avatar) =>
        Assert.Equal(avatar, AvatarTextureMaker.AvatarIdOf(text));

    [Theory]
    [InlineData(3, 7, false, "7.0")]
    [InlineData(100, 250, false, "250")]
    [InlineData(40, 25, true, "+25")]
    public void AComparedRowCountsToItsNewValue(float from, float to, bool isSigned, string expected)
    {
        var root = SceneObject.Create("Row");
        var row = root.Add(
            new UIParamView_Old { _paramValue = root.AddLabel("Value", "", 20), _paramArrow = root.AddImage("Arrow") }
        );
        row.SetData("", to, from, null, isPercent: false);
        if (isSigned)
            row.FormatPlusMinus();

        Step(10);
        Assert.NotEqual(expected, row._paramValue.Text);
        Step(11);
        Assert.Equal(
            (expected, to < from ? row._downArrow : row._upArrow),
            (row._paramValue.Text, row._paramArrow.Sprite)
        );
    }

    [Fact]
    public void AFragmentGivesTheFirstEntryThatFitsAndRefusesWithoutOne()
    {
        var bow = new Template<SceneObject>(() => new SceneObject("Bow"));
        var fragment = new HeroEquipmentFragment
        {
            templates = [new() { heroType = HeroType.Warrior }, new() { heroType = HeroType.Archer, template = bow }],
            settings =
            [
                new() { rarenessType = RarenessType.Normal, health = 1 },
                new() { rarenessType = RarenessType.Rare, health = 2 },
                new() { rarenessType = RarenessType.Rare, health = 3 },
            ],
        };

        Assert.Equal((2, bow), (fragment.GetSettings(RarenessType.Rare).health, fragment.GetTemplate(HeroType.Archer)));
        Assert.Throws<InvalidOperationException>(() => fragment.GetSettings(RarenessType.Epic));
        Assert.Throws<InvalidOperationException>(() => fragment.GetTemplate(HeroType.Necromancer));
    }
}
