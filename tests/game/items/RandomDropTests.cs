/*
 * Checks two ways of drawing by chance: RandomSettingsObject, which picks a kind and then a
 * rareness, and the RandomReward bag. In each list of settings entry 0 holds the chance of the
 * kind itself and the later entries those of its rarenesses, so rareness n sits at index n + 1.
 * Fixed rolls test the borders, and AddDrop tests how past drops shift the chances.
 */
namespace Hexhold.Tests.Items;

public sealed class RandomDropTests : EngineTest
{
    /// <summary>
    /// A roll on a border belongs to the next entry: with 50, 30 and 20 the kinds start at 0, 50
    /// and 80. Rareness 0 has no chance, so even a roll of 0 gives 1, and a roll of 100 falls
    /// outside both lists.
    /// </summary>
    [Theory]
    [InlineData(49.9f, 1, 1)]
    [InlineData(50, 2, 1)]
    [InlineData(80, 3, 2)]
    [InlineData(0, 1, 1)]
    [InlineData(100, 0, -1)]
    public void ARollFallsIntoTheChanceThatCoversIt(float roll, int kind, int rareness)
    {
        if (kind == 0)
        {
            ExpectError("GetRandomType: indexType == 0");
            ExpectError("GetRandomIndexRare: return -1");
        }
        var settings = Settings(50, 30, 20);
        Assert.Equal((kind, rareness), (settings.TypeAt(roll), settings.IndexAt(1, roll)));
    }

    [Fact]
    public void DropsLowerTheirOwnChancesUntilAllStartAgain()
    {
        var settings = Settings(40, 0, 20);
        settings.AddDrop(250, 1, 10);
        settings.AddDrop(313, 0, 5);
        Assert.Equal((38, 55), (settings.materials[0].interimChance, settings.materials[2].interimChance));
        // A final chance is the entry's share of the interim chances: 38 of 38 + 0 + 20 for the
        // kind, 55 of 0 + 55 + 40 for the rareness.
        Assert.Equal(100f * 38 / 58, settings.materials[0].finalChance, 0.01f);
        Assert.Equal(100f * 55 / 95, settings.materials[2].finalChance, 0.01f);
        Assert.Equal((0, 0), (settings.abilities[0].finalChance, settings.abilities[0].counterDrops));

        // This uses up the equipment's chance, which leaves materials with the whole 100. The next
        // drop uses up materials too, and then the starting chances return.
        settings.AddDrop(11, 2, 100);
        Assert.Equal(100, settings.materials[0].finalChance, 0.01f);
        settings.AddDrop(250, 2, 190);
        Assert.Equal((40, 20), (settings.materials[0].interimChance, settings.equipments[0].interimChance));
        Assert.Equal(["========", "None", "Normal", "Enchanted"], settings.materials.Select(entry => entry.randomName));
    }

    [Fact]
    public void KindsWithoutAnyChanceStayAtZero()
    {
        var settings = Settings(0, 0, 0);
        // The sum of the chances is zero here, so a plain share would not be a number.
        settings.Update();
        Assert.All([1, 2, 3], kind => Assert.Equal(0, settings.GetListByIndex(kind)![0].finalChance));
    }

    [Fact]
    public void TheBagDrawsFromEveryPositionAndRefillsByWeight()
    {
        var bag = new RandomReward<char>();
        bag.Add('a', 0.025f);
        bag.Add('b', -0.1f);
        bag.Add('c', 1);
        // Peeking does not remove anything. The entry with the negative weight must not turn up.
        Assert.Equal("ac", string.Concat(Enumerable.Range(0, 100).Select(_ => bag.Peek()).Distinct().Order()));
        // The order of the draws is random, so the letters are sorted before they are compared.
        Assert.Equal("aac", string.Concat(new[] { bag.Pop(), bag.Pop(), bag.Pop() }.Order()));
        Assert.Equal("aa", string.Concat(bag));
        Assert.Equal(99, RandomReward<char>.ToNumber(1.5f));
    }

    private static RandomSettingsObject Settings(float materials, float abilities, float equipments)
    {
        // The final chance is filled in as well, because the rolls are tested without a call to
        // Update.
        static List<RandomData> Chances(params float[] percents) =>
            [.. percents.Select(percent => new RandomData { startChanceDrop = percent, finalChance = percent })];
        return new()
        {
            materials = Chances(materials, 0, 60, 40),
            abilities = Chances(abilities, 50, 30, 20),
            equipments = Chances(equipments, 0, 60, 40),
        };
    }
}
