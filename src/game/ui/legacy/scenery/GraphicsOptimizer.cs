namespace Hexhold.UI;

/// <summary>Runs a scene's landscape baker and material applicators from one place, in that order.</summary>
public sealed class GraphicsOptimizer : Component
{
    internal bool _runWhenEnabled;
    internal LandscapeBaker? _landscapeBaker;
    internal MultiTextureMaterialApplicator?[] _multiTextureApplicators = [];

    public void Run()
    {
        _landscapeBaker.OrNull()?.Run();
        foreach (var applicator in _multiTextureApplicators)
            applicator.OrNull()?.Run();
    }

    // Not on enabling itself: sprites further down the scene are not drawn yet by then.
    protected override void OnStart()
    {
        if (_runWhenEnabled)
            Run();
    }
}
