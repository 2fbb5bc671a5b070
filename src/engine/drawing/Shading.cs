namespace Hexhold.Engine;

/// <summary>How a material combines a picture with its renderer's colour.</summary>
public enum Shading
{
    /// <summary>The colour multiplies the picture.</summary>
    Normal,

    /// <summary>Like normal, but adds light to what lies behind.</summary>
    Additive,

    /// <summary>Like normal, with the picture's colours drained.</summary>
    Grey,

    /// <summary>The colour is mixed over the picture, the more the brighter it is; black changes nothing.</summary>
    Colorize,

    /// <summary>Like normal but opaque: the colour's alpha says which of the material's numbered textures is read.</summary>
    MultiTexture,
}
