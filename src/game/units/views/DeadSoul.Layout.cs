/*
 * Builds the soul's object: a sprite renderer, then a DeadSoul with the curves, speeds and
 * trajectory for its two routes. The curves run over flight progress from 0 to 1.
 */
namespace Hexhold.Units;

public sealed partial class DeadSoul
{
    public static readonly Template<DeadSoul> Template = new(Build);

    private static DeadSoul Build()
    {
        var root = new SceneObject("Soul");
        var sprite = Sprites.Get("battle/fx_soul");
        // Its alpha of 0.85 becomes the peak opacity, which DeadSoul.OnCreate reads and the alpha
        // curve multiplies: halfway through the fade-out, at progress 0.825, the result is 0.425.
        root.Add(
            new SpriteRenderer
            {
                Sprite = sprite,
                SortingLayer = SortingLayer.FX,
                Color = Color.White.WithAlpha(0.85f),
            }
        );
        return root.Add(
            new DeadSoul
            {
                _alphaOverTime = Curve.Linear((0, 0), (0.15f, 1), (0.65f, 1), (1, 0)),
                _colorIntensity = 0.55f,
                _spriteToHeaven = sprite,
                _distanceToHeaven = 7,
                _speedToHeaven = 4.5f,
                _scaleToHeaven = Curve.Linear((0, 0.5f), (0.25f, 1), (1, 0.8f)),
                _spriteToCemetery = sprite,
                _speedToCemetery = 5,
                _scaleToCemetery = Curve.Linear((0, 1), (1, 0.6f)),
                _trajectoryToCemetery = new(TrajectoryTypes.PARABOLIC, minAltitude: 3, maxAltitude: 8),
            }
        );
    }
}
