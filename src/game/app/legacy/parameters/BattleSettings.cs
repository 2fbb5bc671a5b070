using System.Text.Json.Serialization;

namespace Hexhold.Obsolete36.Parameters;

/// <summary>The parameters of every building, squad and ability, and of the hero.</summary>
public sealed class BattleSettings : IJsonOnDeserialized
{
    public Dictionary<BuildType, BuildingParametersSettings> buildingSettings = [];
    public Dictionary<WarriorType, SquadParametersSettings> squadSettings = [];
    public AbilitiesSettings abilitiesSettings = new();
    public HeroParameters heroParameters = new();

    public BattleSettings() => OnDeserialized();

    /// <summary>Fills in whatever a text left out.</summary>
    public void OnDeserialized()
    {
        DataResolver.ValidateOrInit(ref buildingSettings!, BuildingModel.buildingTypes);
        DataResolver.ValidateOrInit(ref squadSettings!);
        abilitiesSettings ??= new();
        heroParameters ??= new();
    }
}
