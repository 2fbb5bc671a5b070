/*
 * Creates a renderer from the template, names it after the sprite and stretches it over the bounds
 * recorded for the picture.
 */
namespace Hexhold.CampaignMapBaking;

/// <summary>Lays a sprite over the part of the map that it pictures.</summary>
public sealed class Job_CreateSpriteRenderer : AbstractJob
{
    internal Var_Sprite _sprite = null!;
    internal Var_Bounds _bounds = null!;
    internal Template<SpriteRenderer> _spriteRendererTemplate = null!;
    internal SceneObject _outputSpritesParent = null!;

    protected override void Init()
    {
        CheckMissing(_sprite, "Sprite");
        CheckMissing(_bounds, "Bounds");
        CheckMissing(_outputSpritesParent, "OutputSpritesParent");
        CheckMissing(_spriteRendererTemplate, "SpriteRendererTemplate");
    }

    protected override void Do()
    {
        var renderer = Helper.CreateOutput(_spriteRendererTemplate, _outputSpritesParent, _sprite.Value.Name);
        // Must be set before Cover, which works out the scale from the renderer's present size: a
        // sprite 2 units wide over a region of 6 is scaled by 3.
        renderer.Sprite = _sprite.Value;
        Helper.Cover(renderer, _bounds.Value);
    }
}
