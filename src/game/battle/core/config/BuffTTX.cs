/*
 * Carries a buff's price and effect figures with its icon, sound and visualizer. Init rejects a
 * record lacking any of those three assets.
 */
namespace Hexhold.BattleCore;

/// <summary>A buff that a building can buy for food.</summary>
public sealed class BuffTTX : ConfigObject
{
    public BuffType type;
    public float cost;
    public float modifier;
    public float duration;
    public Sprite? icon;
    public AudioClip? sound;
    public Template<BuffVisualizer>? visualizer;

    public override void Init()
    {
        if (icon == null || sound == null || visualizer == null)
            throw new GameDesignException($"Missing settings for {this}");
    }

    /// <summary>
    /// A shallow copy is enough, since the asset references are meant to be shared.
    /// </summary>
    public override BuffTTX Clone() => (BuffTTX)MemberwiseClone();

    public override string ToString() => $"{nameof(BuffTTX)}({type})";
}
