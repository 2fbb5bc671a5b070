/*
 * Groups the shared facts of a terrain, which Hex.SetData looks up by type and whose templates
 * Hex.Draw indexes by the record's variant, so the order of that list matters.
 */
namespace Hexhold.WorldMap;

/// <summary>The definition of one terrain: its looks and what may be built on it.</summary>
public sealed class HexBase
{
    public int ID;
    public string name = "";
    public string desc = "";
    public HexType type;
    public Color colorOnMap;
    public Sprite? image;
    public List<Template<HexTemplate>> templates = [];
    public List<BuildBase> builds = [];
    public List<ItemParam> listParams = [];

    /// <summary>
    /// The first match in list order wins; null means the terrain does not offer that building.
    /// </summary>
    public BuildBase? GetBuildBase(BuildType buildType)
    {
        foreach (var build in builds)
            if (build.type == buildType)
                return build;
        return null;
    }

    public float GetParamValue(ParamType paramType) => listParams.ValueOf(paramType);

    public void SetParamValue(ParamType paramType, float value) => listParams.Overwrite(paramType, value);
}
