/*
 * Turns the height of its object into a sorting order and gives it to the sprites, each offset by
 * its own priority. In EveryUpdate mode a subscription to the battle updater calls Sort, paused
 * while the component is disabled; in Static mode Sort runs at creation and afterwards only when
 * called. The last sorted height is kept so that an object standing still costs no new assignment.
 */
namespace Hexhold.UI;

/// <summary>Orders its sprites by height on the field, so that what stands lower is drawn in front.</summary>
public sealed class YSorter : Component
{
    public enum SortingMode
    {
        EveryUpdate,
        Static,
    }

    public const int SORT_INDEX_MIN = 0;
    public const int SORT_INDEX_MAX = 1000;
    private const float Y_POSITION_EPSILON = 0.05f;
    private const float SORT_Y_FAR = 100f;
    private const float SORT_Y_NEAR = -100f;
    /// <summary>
    /// Lies far outside the sorted heights of -100 to 100, so the comparison in Sort sees a move.
    /// </summary>
    private const float NeverSorted = 9999f;

    public SortingMode sortingMode;
    public SortingOrderAdapter[] sortedSprites = [];

    private float _lastPositionY = NeverSorted;
    private UpdateToken? _update;

    protected override void OnCreate()
    {
        if (sortingMode == SortingMode.Static)
            Sort();
        else
            _update = BattleManager.updater?.PassiveSubscribe(UpdateRank.YSorter, _ => Sort());
    }

    protected override void OnEnable()
    {
        // Forgets the height, so the next Sort assigns the orders again even if the object has not
        // moved.
        ClearPosition();
        _update?.enabled = true;
    }

    protected override void OnDisable() => _update?.enabled = false;

    protected override void OnDestroy() => _update?.Destroy();

    /// <summary>Sorts again if the object has moved up or down.</summary>
    public void Sort()
    {
        var y = Position.Y;
        // One unit of height is worth 5 steps of order, so a move this small shifts the index by a
        // quarter step at most.
        if (MathF.Abs(_lastPositionY - y) <= Y_POSITION_EPSILON)
            return;
        _lastPositionY = y;
        var index = GetSortGroupIndex(y);
        foreach (var sprite in sortedSprites)
        {
            if (sprite.IsAlive())
                sprite.sortingOrder = index + sprite.sortingPriority;
        }
    }

    /// <summary>
    /// The far height comes first, which turns the scale round: 100 gives 0, 50 gives 250, 0 gives
    /// 500 and -100 gives 1000.
    /// </summary>
    public int GetSortGroupIndex(float positionY) =>
        (int)Maths.Lerp(SORT_INDEX_MIN, SORT_INDEX_MAX, Maths.InverseLerp(SORT_Y_FAR, SORT_Y_NEAR, positionY));

    /// <summary>
    /// Depth counts a full range per unit: height 0 with depth 0.5 gives 500 + 500 = 1000.
    /// </summary>
    public int GetSortingOrder(Vector3 position) => GetSortGroupIndex(position.Y) + (int)(position.Z * SORT_INDEX_MAX);

    /// <summary>Makes the next <see cref="Sort"/> run wherever the object stands.</summary>
    public void ClearPosition() => _lastPositionY = NeverSorted;

    public void CheckSprites()
    {
        for (var i = 0; i < sortedSprites.Length; i++)
        {
            if (!sortedSprites[i].IsAlive())
                Log.Error($"Sprite #{i} is null on the {Name}");
        }
    }
}
