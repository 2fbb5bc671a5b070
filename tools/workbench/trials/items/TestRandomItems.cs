namespace Hexhold.Workbench;

/// <summary>The settings of a trial of random drops, and a tally for each kind of drop. It does nothing itself.</summary>
internal sealed record TestRandomItems(
    RandomSettingsObject randomSettings,
    GameSettingsObject gameSettings,
    DataSettingsObject dataSettings
)
{
    public Dictionary<RarenessType, int> equipment { get; } = [];
    public Dictionary<RarenessType, int> materials { get; } = [];
    public Dictionary<RarenessType, int> abilities { get; } = [];
}
