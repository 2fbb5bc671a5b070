/*
 * Loads the saved folders of earlier versions and checks that the same realm comes out of each.
 * The launches lay a folder down with OldSave.Start, except the second, which starts on what the
 * first has saved. FindItIntact is the common check; the third and fifth launches go on to bring
 * back old files and look at how SaveVault judges them.
 */
using static Hexhold.Journeys.HeroSteps;
using static Hexhold.Journeys.MapSteps;

namespace Hexhold.Journeys;

/// <summary>A player of an earlier version finds everything as it was left, and again once this version has saved it.</summary>
public sealed class OldSaveJourney : Journey
{
    /// <summary>
    /// Item ids, looked up in the store below.
    /// </summary>
    private const int Planks = 211;
    private const int Wheat = 208;

    public override string Name => "old-save";

    protected override Action[] Launches =>
        [
            () =>
            {
                OldSave.Start();
                FindItIntact();
            },
            () =>
            {
                // Leaves the data directory as the launch before left it, so this reads the save
                // in the present format.
                StartGame(withTutorial: true);
                WaitForMap();
                FindItIntact();
            },
            () =>
            {
                OldSave.Start("version-1.1");
                FindItIntact();
                // Returning files of the very save that was taken over must not count as another
                // run's save.
                OldSave.BringBackDeletedFiles("version-1.1");
                SaveVault.NoticeOtherSaves();
                Assert.Equal(SaveCondition.Sound, SaveVault.Condition);
            },
            () =>
            {
                // It died in the frame that bought stone and set a preference.
                OldSave.Start("version-1.1", "version-1.1-killed");
                // The preference belongs to the frame that was cut off, so it must not survive
                // without the rest of it.
                Assert.False(Prefs.HasKey("Unfinished"));
                FindItIntact();
            },
            () =>
            {
                OldSave.Start("version-1.2");
                FindItIntact();

                // Whoever still plays version 1.1 elsewhere may share the folder.
                ExpectError("Another run's saves");
                OldSave.BringBackDeletedFiles("version-1.1");
                SaveVault.NoticeOtherSaves();
                Assert.Equal(SaveCondition.Replaced, SaveVault.Condition);
            },
        ];

    /// <summary>
    /// The figures are those of the stored folders, so whoever changes the folders must change them
    /// here too.
    /// </summary>
    private static void FindItIntact()
    {
        Assert.Equal(SaveCondition.Sound, SaveVault.Condition);
        // The launches start with the tutorial enabled, so its absence shows that the saved
        // tutorial progress was read.
        Assert.False(Tutor.isTutorActive);
        Assert.Equal(17, WorldStatic.LiberatedHexsCount);
        // The two lists are matched by position: the first pair belongs to Home, the second to
        // Forest, and so on.
        Assert.Equal(
            [
                (BuildType.Town, 2),
                (BuildType.Sawmill, 1),
                (BuildType.MineStone, 1),
                (BuildType.WindMill, 1),
                (BuildType.WoodProcessingWorkshop, 1),
                (BuildType.RecruitingHouse, 1),
            ],
            new[] { MapLayers.Home, Forest, Hills, WestMeadow, Meadow, Barrens }.Select(cell =>
                (HexAt(cell).buildType, HexAt(cell).buildMap!.level)
            )
        );
        Assert.Equal(2, WorldStatic.GetTownBuild(BuildType.Barracks)!.level);
        // The sawmill goes on producing while the game runs, so its store is checked against a
        // range.
        Assert.InRange(HexAt(Forest).buildMap!.storeAmount, 120, 130);

        var user = GameManager.User;
        Assert.Equal((1810, 30, 2), (user.money, user.crystals, user.builders));
        Assert.Equal(
            [248, 225, 196, 8, 72],
            new[] { ItemIds.Wood, ItemIds.Stone, Wheat, Planks, ItemIds.Pikeman }.Select(InStore)
        );
        Assert.Equal((5, 66), (CurrentHero.level, CurrentHero.expValue));
        Assert.Equal(IronSword, CurrentHero.GetItemBySlot(SlotType.RightHand)?.baseID);

        Assert.Equal("Aldric", StartSteps.Profile.Username.Value);
        Assert.True(SoundManager.IsAllSoundsMuted(SoundGroups.SFX));
        Assert.False(SoundManager.IsAllSoundsMuted(SoundGroups.MUSIC));
        // A file set aside as damaged would mean that the save was not read cleanly, even if the
        // realm looks right.
        Assert.Empty(Directory.GetFiles(DataDirectory, "*.damaged*"));
        // The task may appear after the map does, so the first slot is awaited before the slots
        // are counted.
        WaitUntil(() => ShopSteps.Slots[0] is not null, "a task");
        Assert.IsType<SeizeMoreHexesTask>(Assert.Single(ShopSteps.Slots, task => task is not null));
        Picture("realm");
    }
}
