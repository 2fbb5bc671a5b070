/*
 * Checks where the settings text comes from and how it is read: the bundled text first, then the
 * server's, with a copy kept on disk. The constructor starts the game for each test, and
 * FetchesOfAnUpgrade counts how many title data requests one upgrade causes. The last test parses
 * a sparse text directly to show which defaults fill its gaps.
 */
using Hexhold.Obsolete36.Parameters;
using Settings = Hexhold.Obsolete36.Parameters.AppSettings;

namespace Hexhold.Tests.App;

public sealed class EarlierSettingsTests : Backend.StartedGameTest
{
    private const string FileName = AppSettingsService.FileName;

    public EarlierSettingsTests() => Start();

    [Fact]
    public void TheBundledTextServesUntilTheServersIsFetchedOnce()
    {
        Assert.False(FilePrefs.Exists(FileName));
        Assert.Equal(150, AppSettingsService.Value.GetPriceOf(AbilityType.Arrows));
        // Reading Value on the line before is what created the file, as it didn't exist until
        // then.
        Assert.Contains("150", FilePrefs.GetString(FileName));

        Assert.Equal(1, FetchesOfAnUpgrade());
        // The fetched text is an empty object, so the price drops from 150 to 0 and the file is
        // overwritten. Later upgrades send no request, even after another Start.
        Assert.Equal(
            (0, "{}"),
            (AppSettingsService.Value.GetPriceOf(AbilityType.Arrows), FilePrefs.GetString(FileName))
        );
        Assert.Equal(0, FetchesOfAnUpgrade());
        Start();
        Assert.Equal(0, FetchesOfAnUpgrade());
    }

    [Fact]
    public void ClientAndBackendTakeTheSameHashOfALongText()
    {
        (long server, long client) = (1, 2);
        // Both numbers start out different, so the comparison fails if either callback doesn't
        // run.
        PlayFabWrapper.TitleDataHash("market", hash => server = hash, null);
        PlayFabWrapper.GetMarketJson(text => client = JavaString.HashCode(text));
        Step(2);
        Assert.Equal(client, server);
    }

    /// <summary>
    /// Null stands for an absent text: an empty file on disk, and title data without a "settings"
    /// key.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("null")]
    [InlineData("""{"shopAdReward":"much"}""")]
    public void AnUnusableTextIsSetAsideOnDiskAndIgnoredFromTheServer(string? text)
    {
        ExpectError(FileName);
        ExpectError("The server's text is ignored");
        FilePrefs.SetString(FileName, text ?? "");
        var loaded = AppSettingsService.Value;
        // Two names match because the unusable text is set aside in a file of its own beside the
        // current one.
        Assert.Equal(2, Directory.GetFiles(DataDirectory, FileName + "*").Length);

        Dictionary<string, string> titleData = text is null ? [] : new() { ["settings"] = text };
        Backend.Answer = request => request is GetTitleDataRequest ? new DataResult(titleData) : null;
        Assert.Equal(1, FetchesOfAnUpgrade());
        Assert.Same(loaded, AppSettingsService.Value);
        Assert.Contains("150", FilePrefs.GetString(FileName));
    }

    [Fact]
    public void WhatATextLeavesOutHasItsDefault()
    {
        var settings = JSONPacker<Settings>.DeserializeJSONString(
            """
            { "abilityInfos": null, "battleSettings": {
              "buildingSettings": { "Tower": { "upgrade_cost": 5 } }, "squadSettings": {},
              "abilitiesSettings": { "cooldowns": { "Dragon": 40 }, "mercenariesArmor": 6 },
              "heroParameters": { "damage": 7 } } }
            """
        );
        var battle = settings.battleSettings;
        var (abilities, hero) = (battle.abilitiesSettings, battle.heroParameters);

        Assert.Equal((0, 2f), (settings.GetPriceOf(AbilityType.Hero), (float)settings.accumulativeRewardModifier));
        // The text names only Tower, yet the other building types must be present with their
        // default cost.
        Assert.Equal(
            Enum.GetValues<BuildType>().Length - 1,
            battle.buildingSettings.Values.Count(b => b.construction_cost == 15)
        );
        Assert.Equal(
            (5, 0.3f),
            (
                battle.buildingSettings[BuildType.Tower].upgrade_cost,
                battle.squadSettings[WarriorType.Archer].body_radius
            )
        );
        // Dragon takes 40 from the text, while Hero, absent from the same table, falls back to 2.
        Assert.Equal(
            (40, 2),
            (abilities.GetPureCooldownValue(AbilityType.Dragon), abilities.GetPureCooldownValue(AbilityType.Hero))
        );
        Assert.Equal((6, 90, 7, 300), (abilities.mercenariesArmor, abilities.dragonArmor, hero.damage, hero.armor));
        Assert.Equal(2, new AbilitiesSettings().GetPureCooldownValue(AbilityType.Arrows));
        // Whitespace, line breaks and a trailing ".0" are removed, but 2.5 keeps its fraction.
        Assert.Equal(
            """{"a":[1,2.5,3],"b":4}""",
            JSONPacker<Settings>.ClearString("{\"a\": [1.0, 2.5, 3.0 ],\r\n\"b\": 4.0 }")
        );
    }

    /// <summary>
    /// Clears the recorded requests first, so that only this upgrade is counted, and steps on so
    /// that the answer has been handled before the caller reads Value.
    /// </summary>
    private int FetchesOfAnUpgrade()
    {
        Backend.Requests.Clear();
        AppSettingsService.Upgrade();
        Step(4);
        return Backend.Requests.OfType<GetTitleDataRequest>().Count();
    }
}
