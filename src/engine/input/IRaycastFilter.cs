namespace Hexhold.Engine;

/// <summary>Decides where an element and everything inside it can be hit.</summary>
public interface IRaycastFilter
{
    bool Accepts(Vector2 screenPoint, Camera? camera);
}
