/*
 * AddTo builds the puffs, and Update works out each one's place, size and opacity from the clock
 * alone, so no puff keeps any state of its own.
 */
namespace Hexhold.WorldMap;

/// <summary>Lets the puffs under it rise, swell and fade, one after another.</summary>
public sealed class SmokePuffs : Component
{
    private const int PuffCount = 5;
    private const float SecondsPerPuff = 2.4f;

    private readonly List<SpriteRenderer> _puffs = [];

    /// <summary>Adds hidden smoke; over the map its puffs face the camera.</summary>
    public static SmokePuffs AddTo(SceneObject parent, bool facesCamera)
    {
        // The smoke starts hidden, so its object must be activated before anything shows.
        var smoke = parent.AddChild("Smoke").Hidden().Add<SmokePuffs>();
        for (var i = 0; i < PuffCount; i++)
        {
            var puff = new SpriteRenderer
            {
                Sprite = Sprites.Get("world/smoke"),
                Billboard = facesCamera,
                SortingLayer = SortingLayer.FX,
            };
            smoke._puffs.Add(smoke.Object.AddChild("Puff").Add(puff));
        }
        return smoke;
    }

    protected override void Update()
    {
        for (var i = 0; i < _puffs.Count; i++)
        {
            // Age runs from 0 to 1 in 2.4 seconds. The step of 0.41 spreads the puffs over the
            // cycle: at time 0 their ages are 0, 0.41, 0.82, 0.23 and 0.64.
            var age = Maths.Repeat(Time.Now / SecondsPerPuff + i * 0.41f, 1);
            var puff = _puffs[i];
            puff.Object.LocalPosition = new Vector3((i - PuffCount / 2) * 1.3f + age, 1 + age * 5, 0);
            puff.Object.LocalScale = new Vector3(0.5f + age * 0.8f);
            // The sine is 0 at both ends of the cycle, which hides the jump from the top back to
            // the bottom.
            puff.Alpha = MathF.Sin(age * MathF.PI) * 0.85f;
        }
    }
}
