namespace Hexhold.WorldMap;

/// <summary>How much the player sees of a cell, from most to least.</summary>
public enum Sight
{
    /// <summary>The cell is on the player's map.</summary>
    Known,

    /// <summary>Its terrain shows dimly.</summary>
    Glimpsed,

    /// <summary>Under the outermost clouds, between which some ground still shows.</summary>
    CloudEdge,
    Clouded,

    /// <summary>So far under the clouds that gaps between them can show no ground.</summary>
    Remote,
}
