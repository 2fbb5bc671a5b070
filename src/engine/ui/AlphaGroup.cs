namespace Hexhold.Engine;

/// <summary>Fades, greys or disables an element with everything in it.</summary>
public sealed class AlphaGroup : Component, IRaycastFilter
{
    public float Alpha { get; set; } = 1;

    /// <summary>Whether the controls inside react.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Whether the pointer can hit anything inside.</summary>
    public bool BlocksRaycasts { get; set; } = true;

    public bool Grey { get; set; }

    bool IRaycastFilter.Accepts(Vector2 screenPoint, Camera? camera) => BlocksRaycasts;
}
