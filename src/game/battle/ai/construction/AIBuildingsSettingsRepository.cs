/*
 * Creates construction settings on demand, one for each building, and passes them the forbidden
 * types. Init renews the settings that exist already and then creates them for the buildings found
 * in the scenes; GetSettings serves any that are asked for later.
 */
namespace Hexhold.BattleAI;

/// <summary>Holds each site's construction settings and the types that this battle forbids the computer.</summary>
public sealed class AIBuildingsSettingsRepository : Component
{
    private readonly List<AIBuildingSettings> _settings = [];
    private BuildType[] _exceptionNotToConstructOnLevelList = [];

    public void Init(BuildType[] exceptionNotToConstructOnLevelList)
    {
        // Stored first, since GetSettings hands this list to the settings it creates below.
        _exceptionNotToConstructOnLevelList = exceptionNotToConstructOnLevelList;
        foreach (var settings in _settings)
            settings.Init(exceptionNotToConstructOnLevelList);
        foreach (var building in Scenes.FindAll<BuildingPresenterImplementation>())
            GetSettings(building);
    }

    public AIBuildingSettings GetSettings(BuildingPresenterImplementation implementation)
    {
        // Matched by reference, so two distinct building objects never share settings.
        var settings = _settings.Find(entry => ReferenceEquals(entry.Implementation, implementation));
        if (settings == null)
            _settings.Add(settings = new AIBuildingSettings(implementation, _exceptionNotToConstructOnLevelList));
        return settings;
    }
}
