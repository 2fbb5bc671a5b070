/*
 * Checks that the computer drops no reserve at a building it no longer owns. Two Blue columns
 * attack two Red houses; the first answer uses up one of two reserves, and the second house may
 * change hands while the cooldown runs.
 */
using Hexhold.Tests.Units;

namespace Hexhold.Tests.Battle;

public sealed class ReserveTests : ArenaTest
{
    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    public void TheComputersReserveDoesNotFallBesideABuildingThatItHasLost(bool isLost, int reservesLeft)
    {
        var reserve = new HeroTTX.PocketSquad
        {
            WarriorType = WarriorType.Archer,
            WarriorCount = 1,
            UseCount = 2,
            Cooldown = 5,
        };
        var hero = Army(Red).heroTTX!;
        (hero.level, hero.PocketSquads) = (1, [reserve]);
        Place(BuildType.House, Blue, -15, swordsmen: 1);
        Place(BuildType.House, Blue, -15, 8, swordsmen: 8);
        Place(BuildType.House, Red, 15);
        Place(BuildType.House, Red, 15, 8);
        StartBattle();

        // The longer column is answered second, and so has to wait for the cooldown.
        BuildingAt(-15).TrySendSquadsTo(BuildingAt(15).clickableUnit, Blue);
        BuildingAt(-15, 8).TrySendSquadsTo(BuildingAt(15, 8).clickableUnit, Blue);
        Seconds(3);
        Assert.Equal(1, reserve.UseCount);
        if (isLost)
            BuildingAt(15, 8).SetOwner(Side(Blue));
        // Brings the total to 7 seconds, past the cooldown of 5. A house still held gets the last
        // reserve, leaving 0; a lost one leaves 1.
        Seconds(4);

        Assert.Equal(reservesLeft, reserve.UseCount);
    }
}
