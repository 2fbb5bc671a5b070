namespace Hexhold.Units;

/// <summary>The template of each type of battle building.</summary>
public sealed class BuildingTemplatesRepository : Component
{
    internal IReadOnlyDictionary<BuildType, Template<BuildingPresenterImplementation>> _buildings =
        BuildingTemplates.All;

    public Template<BuildingPresenterImplementation>? GetTemplate(BuildType type) => _buildings.GetValueOrDefault(type);
}
