using Hexhold.DevTools;
using static Hexhold.DevTools.AlterIfAttribute;

namespace Hexhold.Tests.Tools;

public sealed class DevToolsTests : EngineTest
{
    [Fact]
    public void AlterIfKnowsTwoOperators()
    {
        Assert.Equal(CompareOperations.Equal, new AlterIfAttribute("level", "==", targetValue: 3).CompareOperation);
        Assert.Equal(CompareOperations.NotEqual, new AlterIfAttribute("level", "!=", targetValue: 3).CompareOperation);
        Assert.Throws<ArgumentException>("compareOperation", () => ToOperation("<"));
    }

    [Theory]
    [InlineData("#ff8800", "#ff8800ff", false)]
    [InlineData("#f808", "#ff880088", false)]
    [InlineData("red", "#ff0000ff", false)]
    [InlineData(" ", null, false)]
    [InlineData("#ff88z0", null, true)]
    [InlineData("reddish", null, true)]
    public void AlterIfReadsHtmlColoursAndReportsBadOnes(string text, string? expected, bool isBad)
    {
        if (isBad)
        {
            ExpectError("Invalid HTML color format color: " + text);
            ExpectError("Invalid HTML color format boxColor: " + text);
        }
        var attribute = new AlterIfAttribute("level", 3, r: 0, color: text, boxColor: text);
        Assert.Equal(Color.Hex(expected ?? "#00ffff").Pack(), attribute.Color.Pack());
        Assert.Equal(Color.Hex(expected ?? "#00000000").Pack(), attribute.BoxColor.Pack());
    }

    [Fact]
    public void OnlyTheActionsForAReleaseBuildRun()
    {
        var menu = SceneObject.Create("Cheats").Add<CheatMode>();
        SceneObject
            .Create("Actions")
            .Add(
                new CheatModeActions
                {
                    _useForDEBUG = true,
                    _actionsForCheatMode = () => Log.Error("The cheats ran."),
                    _actionsForReleaseBuild = () => CheatModeActions.DestroySceneObject(menu.Object),
                }
            );
        Step();
        Assert.False(menu.IsAlive());
    }

    [Fact]
    public void ClearingSparesWhatNamesTheInstallationAndFolders()
    {
        ClearPrefs.DataFiles(includeClientID: true);
        Directory.CreateDirectory(Path.Combine(DataDirectory, "stats"));
        foreach (var name in new[] { "notes.txt", "stats/batch", Hasher.InstallHashStr + "_2" })
            File.WriteAllText(Path.Combine(DataDirectory, name), "");
        ClearPrefs.DataFilesWithoutClientID();
        Assert.Equal(["0 file(s) deleted in FilePrefs: \n", "1 file(s) deleted in FilePrefs: \n\tnotes.txt\n"], Logged);
        Assert.Equal(3, Directory.GetFiles(DataDirectory, "*", SearchOption.AllDirectories).Length);
    }
}
