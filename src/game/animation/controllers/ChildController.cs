/*
 * Applies a common rotation, sorting order or visibility to groups of renderers. Initialize
 * records the authored rotations and orders, and the Set methods add their argument to those
 * records, so calling them repeatedly does not drift. Before Initialize the records are empty and
 * the Set methods change nothing.
 */
namespace Hexhold.Animation;

/// <summary>The renderers that an effect turns, sorts and hides together, keeping their authored differences.</summary>
public sealed class ChildController : ILoggable, IInitializable
{
    public ParticleSystem[] StartRotationForParticleSystem = [];
    public ParticleSystem[] SortingOrderForParticleSystem = [];
    public SpriteRenderer[] SortingOrderForSpriteRenderer = [];

    private float[] _particles_initial_startRotationMultiplier = [];
    private int[] _particles_initial_SortingOrder = [];
    private int[] _sprites_initial_SortingOrder = [];

    public bool isInitialized { get; private set; }
    public bool isError { get; set; }
    public int rotatableParticleSystemsCount => StartRotationForParticleSystem.Length;

    /// <summary>Records the authored values; only the first call does anything.</summary>
    public bool Initialize()
    {
        // A second recording would take values that are already shifted for the authored ones.
        if (isInitialized)
            return true;
        _particles_initial_startRotationMultiplier = Array.ConvertAll(
            StartRotationForParticleSystem,
            system => system.StartRotation
        );
        _particles_initial_SortingOrder = Array.ConvertAll(SortingOrderForParticleSystem, r => r.SortingOrder);
        _sprites_initial_SortingOrder = Array.ConvertAll(SortingOrderForSpriteRenderer, r => r.SortingOrder);
        return isInitialized = true;
    }

    public void SetStartRotationForParticleSystem(float radians)
    {
        for (var i = 0; i < _particles_initial_startRotationMultiplier.Length; i++)
            StartRotationForParticleSystem[i].StartRotation = _particles_initial_startRotationMultiplier[i] + radians;
    }

    /// <summary>
    /// Works from the present rotation, so calls accumulate until the next
    /// SetStartRotationForParticleSystem discards them.
    /// </summary>
    public void AddStartRotationForParticleSystem(float radians)
    {
        foreach (var system in StartRotationForParticleSystem)
            system.StartRotation += radians;
    }

    public void SetSortingOrder(int sortingOrder)
    {
        Sort(SortingOrderForParticleSystem, _particles_initial_SortingOrder, sortingOrder);
        Sort(SortingOrderForSpriteRenderer, _sprites_initial_SortingOrder, sortingOrder);
    }

    public void EnableSpriteRenderers(bool state)
    {
        foreach (var renderer in SortingOrderForSpriteRenderer)
            renderer.Enabled = state;
    }

    /// <summary>
    /// Authored orders 0 and 2 with order 10 become 10 and 12; at the clamp's limit such
    /// differences can vanish. The renderers array may really be a ParticleSystem[] or
    /// SpriteRenderer[], so storing another kind of renderer in it would throw.
    /// </summary>
    private static void Sort(Renderer[] renderers, int[] initialOrders, int order)
    {
        for (var i = 0; i < initialOrders.Length; i++)
            renderers[i].SortingOrder = AAMathf.ClampSortingOrder(order + initialOrders[i]);
    }
}
