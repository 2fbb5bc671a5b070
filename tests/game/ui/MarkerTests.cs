/*
 * Registers marked objects by name and asks MarkerRegistry who owns a name after others are added,
 * renamed or destroyed.
 */
namespace Hexhold.Tests.UI;

public sealed class MarkerTests : EngineTest
{
    [Fact]
    public void TheNewestOwnerOfANameIsFoundUnlessItDefersToALivingOne()
    {
        var first = Mark(new() { UniqueName = "Gate" });
        var polite = Mark(new() { UniqueName = "Gate", PreserveExistingMarker = true });
        Assert.Same(first, OwnerOf("Gate"));

        // The newcomer takes the name from a living owner, and the later destruction of that
        // former owner must not free it.
        var second = Mark(new() { UniqueName = "Gate" });
        first.Object.DestroyNow();
        Assert.Same(second, OwnerOf("Gate"));

        second.Object.DestroyNow();
        Assert.Null(OwnerOf("Gate"));
        // A marker that gave way does not step in by itself; it has to register again.
        polite.RegisterMarker();
        Assert.Same(polite, OwnerOf("Gate"));
    }

    [Fact]
    public void RenamingFreesTheOldName()
    {
        var marked = Mark(new() { UniqueName = "Old" });
        marked.SetName("New");
        Assert.Equal((null, marked), (OwnerOf("Old"), OwnerOf("New")));
    }

    [Fact]
    public void AMarkerWithoutANameIsRefused()
    {
        ExpectError("Name not specified for orphan marker");
        Assert.False(MarkerRegistry.RegisterOrphanMarker(""));
    }

    private static MarkedObject Mark(MarkedObject marked) => SceneObject.Create("Marked").Add(marked);

    private static MarkedObject? OwnerOf(string name) => MarkerRegistry.GetMarker(name)?.MarkedObject;
}
