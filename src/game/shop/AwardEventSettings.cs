namespace Hexhold.Shopping;

/// <summary>The feats that win an avatar or a frame. None is authored yet.</summary>
public sealed class AwardEventSettings
{
    public List<AwardEventNode> awardEvents = [];
}
