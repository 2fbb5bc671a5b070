/*
 * Places, scales and tints a mark on the aimed-at building. ShowTarget hides the root first, so
 * the mark moves and changes colour unseen, and a null target leaves it hidden.
 */
namespace Hexhold.Units;

/// <summary>The mark on the building that a trebuchet aims at.</summary>
public sealed class TrebushetTarget : Component
{
    internal SpriteAlphaFader _root = null!;
    internal Vector2 castleScale = new(3, 3);

    public void ShowTarget(BuildingPresenterProxy? target, PlayerController player)
    {
        _root.Object.SetActive(false);
        if (target is null)
            return;

        Object.LocalScale = (target.buildingType == BuildType.Castle ? castleScale : Vector2.One).ToVector3(1);
        foreach (var renderer in _root.renderers)
            renderer.Color = player.playerColor;
        Object.Position = target.Position;
        _root.Object.SetActive(true);
        _root.isImmortal = true;
    }

    /// <summary>
    /// The root stays active here; clearing isImmortal leaves the disappearance to the fader.
    /// </summary>
    public void HideTarget() => _root.isImmortal = false;

    protected override void OnEnable() => _root.Object.SetActive(false);
}
