/*
 * Checks how a start judges a data folder that does not exist yet. An absent parent means a new
 * game that can save; a link to nowhere or a plain file in the parent's place makes the vault
 * Unavailable, with a failure that counts as denied.
 */
using Hexhold.Engine;

namespace Hexhold.Engine.Tests;

public sealed class SaveStartTests : EngineTest
{
    [Theory]
    [InlineData("absent", SaveCondition.Sound)]
    [InlineData("link", SaveCondition.Unavailable)]
    [InlineData("file", SaveCondition.Unavailable)]
    public void AFolderThatIsNotThereBeginsANewGameUnlessItIsOutOfReach(string parent, SaveCondition condition)
    {
        File.CreateSymbolicLink(Path.Combine(DataDirectory, "link"), Path.Combine(DataDirectory, "drive"));
        File.WriteAllText(Path.Combine(DataDirectory, "file"), "");
        Application.DataDirectory = Path.Combine(DataDirectory, parent, "Hexhold");
        SaveVault.Open(["a"]);
        Assert.Equal(condition, SaveVault.Condition);
        Assert.Equal(
            condition == SaveCondition.Unavailable,
            SaveVault.Failure is { } failure && SafeFile.IsDenied(failure)
        );

        // Runtime.Reset ends the run, so by then a sound vault must have created the missing
        // folders and the file, while an unavailable one leaves nothing behind.
        SafeFile.Write(Path.Combine(Application.DataDirectory, "a"), "new"u8);
        Runtime.Reset();
        Assert.Equal(condition == SaveCondition.Sound, File.Exists(Path.Combine(Application.DataDirectory, "a")));
    }
}
