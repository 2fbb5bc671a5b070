/*
 * Writes a level number into the label on its own object.
 */
namespace Hexhold.Backend;

/// <summary>A player's level.</summary>
public sealed class UIPlayerLevel : Component
{
    public void SetLevel(int level) => Object.Require<Label>().Text = level.ToString();
}
