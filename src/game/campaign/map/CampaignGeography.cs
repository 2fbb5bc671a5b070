namespace Hexhold.Campaigns;

/// <summary>What the campaign map's scene and its painter must agree on, in world units.</summary>
public static class CampaignGeography
{
    public static readonly Vector2 Size = new(100, 56.25f);

    /// <summary>The island from which the next campaign sets out.</summary>
    public static readonly Vector2 NextCampaign = new(40.5f, -20.5f);

    /// <summary>How far a road winds to either side, as a share of its length.</summary>
    private const float Winding = 0.07f;

    /// <summary>A point of the road between two towers, from 0 at the first to 1 at the second.</summary>
    public static Vector2 RoadPoint(Vector2 from, Vector2 to, float share)
    {
        var along = to - from;
        return from + along * share + new Vector2(along.Y, -along.X) * (Winding * MathF.Sin(share * MathF.Tau));
    }
}
