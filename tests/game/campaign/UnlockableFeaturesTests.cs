/*
 * Checks the life of an unlockable feature, from locked to unlocked to accepted, and the refusal
 * of faulty definitions. The first test calls Start again after each step, so what it reads has
 * been through the save. Features and Stored look up the current manager and progress at each use
 * and so follow such a restart.
 */
using Hexhold.Tests.Backend;
using static Hexhold.Campaigns.UnlockableFeatureCategories;
using static Hexhold.Campaigns.UnlockableFeatureIds;

namespace Hexhold.Tests.Campaigns;

public sealed class UnlockableFeaturesTests : StartedGameTest
{
    private static UnlockableFeaturesManager Features => CoreManager.Instance.UnlockableFeaturesManager;

    private static IEnumerable<(UnlockableFeatureIds, bool, bool)> Stored =>
        Progress.Model.UnlockableFeatures.Select(state => (state.Id, state.IsUnlocked, state.IsAccepted));

    [Fact]
    public void AFeatureIsUnlockedThenAcceptedAndEachStepIsSaved()
    {
        Start();
        // Accepting a locked feature only logs this error and stores nothing.
        ExpectError("Can't Accept feature because it's still locked: Ability_Arrows");
        Features.AcceptFeature(Ability_Arrows);
        Assert.Equal([(Building_Barrack, true, true)], Stored);
        Assert.False(Features.IsItemUnlocked(ItemIds.Arrows));

        Features.UnlockFeature(Ability_Arrows);
        // The repeat must not add a second entry.
        Features.UnlockFeature(Ability_Arrows);
        Start();
        Assert.True(Features.IsItemUnlocked(ItemIds.Arrows));
        Assert.Equal([(Building_Barrack, true, true), (Ability_Arrows, true, false)], Stored);

        var popup = PopupManager.ShowPopup<PopupUnlockableFeature>();
        popup.Init(Features.GetFeature(Ability_Arrows)!);
        // Acceptance does not depend on the popup staying open: it is closed at once, and the
        // feature is still accepted when the delay has passed.
        popup.CloseImmediately();
        Seconds(PopupUnlockableFeature.AUTO_ACCEPT_DELAY + 0.1f);
        Start();
        Assert.Equal([(Building_Barrack, true, true), (Ability_Arrows, true, true)], Stored);
    }

    /// <summary>
    /// The first three are refused for a fault of their own. The last is sound by itself and fails
    /// only when it comes up the second time.
    /// </summary>
    [Theory]
    [InlineData(UnlockableFeatureIds.Nothing, Building, BuildType.Tower, "missing FeatureId")]
    [InlineData(Building_Mill, Building, BuildType.None, "missing BuildType for UnlockableFeatureCategories.Building")]
    [InlineData(Ability_Hero, Ability, BuildType.None, "missing AbilityType for UnlockableFeatureCategories.Ability")]
    [InlineData(Building_Tower, Building, BuildType.Tower, "duplicate FeatureId")]
    public void AFaultyDefinitionIsRefused(
        UnlockableFeatureIds id,
        UnlockableFeatureCategories category,
        BuildType type,
        string reason
    )
    {
        var faulty = new UnlockableFeatureData
        {
            Id = id,
            Category = category,
            BuildType = type,
        };
        // The null entry is skipped, since the error names the faulty id.
        var settings = new UnlockableFeaturesSettings { Features = [null, faulty, faulty] };
        var error = Assert.Throws<GameDesignException>(() => new UnlockableFeaturesManager().Init(null, settings));
        Assert.Contains($"UnlockableFeatureData Id={id}: {reason}", error.Message);
    }
}
