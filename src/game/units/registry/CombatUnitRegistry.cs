/*
 * Owns the tokens of units and buildings and keeps the cell grid and the fog grid in step with
 * them. Buildings are registered first, then Init bakes them once; units may join at any time.
 * Each frame the position update drops destroyed units, copies positions and bakes both grids, and
 * searches read that result. The visibility update uses the positions last copied. Clear ends the
 * battle and leaves the registry ready for new registrations.
 */
namespace Hexhold.Units;

/// <summary>The battle's spatial index of everything that can be targeted.</summary>
public sealed partial class CombatUnitRegistry
{
    public const int INITIAL_UNITS_CAPACITY = 1024;
    public const int MAX_BUILDINGS_CAPACITY = 32;
    public const int MAX_FOUND_MULTICELLULARS = 4;

    /// <summary>
    /// A building keeps its index until Clear, because the cells refer to it by that index plus
    /// one.
    /// </summary>
    private readonly CombatUnitToken[] _buildings = new CombatUnitToken[MAX_BUILDINGS_CAPACITY];
    private readonly float _aspectRatio;
    private readonly GridXY _gridXY = new(GridXY.DEFAULT_SIZE_X, GridXY.DEFAULT_SIZE_Y, Vector2.Zero);
    private readonly FogOfWarGrid _fowGrid;
    private readonly CombatUnitGrid _unitsGrid;
    /// <summary>
    /// Packed without gaps, but removal moves tokens about, so an index must not be kept.
    /// </summary>
    private CombatUnitToken[] _units = new CombatUnitToken[INITIAL_UNITS_CAPACITY];
    private int _unitsCount;
    private int _buildingsCount;
    private bool _isEnabledFogOfWar;
    private Player _humanPlayer;
    private int _currentFrameNumber;

    public CombatUnitRegistry(FogOfWarGrid fowGrid, float aspectRatio)
    {
        _fowGrid = fowGrid;
        _aspectRatio = aspectRatio;
        _unitsGrid = new CombatUnitGrid(_gridXY);
    }

    private ReadOnlySpan<CombatUnitToken> Units => _units.AsSpan(0, _unitsCount);
    private ReadOnlySpan<CombatUnitToken> Buildings => _buildings.AsSpan(0, _buildingsCount);

    /// <summary>Starts a battle, once all its buildings are registered.</summary>
    public void Init(Player humanPlayer, bool isEnabledFogOfWar)
    {
        _humanPlayer = humanPlayer;
        _isEnabledFogOfWar = isEnabledFogOfWar;
        // This empties the cells of units too, so searches find none until the next position
        // update.
        _unitsGrid.Clear();
        // IDs start at 1 because zero marks a cell without a building. A building registered later
        // is missing from the cells until Init runs again.
        for (var i = 0; i < _buildingsCount; i++)
            _unitsGrid.BakeBuilding(_buildings[i], i + 1, aspectRatio: 1);
    }

    public CombatUnitToken Register(ICombatUnitPresenter presenter, bool addWatcherForUnit = true)
    {
        var token = new CombatUnitToken(presenter);
        if (token.IsBuilding())
        {
            // The array cannot grow: searches track buildings in a 32-bit mask and a scratch array
            // of this size.
            if (_buildingsCount == MAX_BUILDINGS_CAPACITY)
                throw new InvalidOperationException($"Can't register more than {MAX_BUILDINGS_CAPACITY} buildings");
            return _buildings[_buildingsCount++] = token;
        }

        if (_unitsCount == _units.Length)
        {
            // Doubles from 1024 to 2048 and so on; the larger array is kept after Clear.
            Array.Resize(ref _units, _unitsCount * 2);
            Log.Warning(
                $"{nameof(CombatUnitRegistry)}: units array resized from {_unitsCount} to {_units.Length}. Consider to increase initial size."
            );
        }
        if (addWatcherForUnit)
            token.transform.Add<CombatUnitTokenWatcher>().Init(token);
        return _units[_unitsCount++] = token;
    }

    /// <summary>
    /// Needs a new frame number at each call, since cells take a repeated number as a continuation
    /// and would list the units twice.
    /// </summary>
    public void UpdateTokensPositionsAndBakeIntoGrids(int currentFrameNumber)
    {
        _currentFrameNumber = currentFrameNumber;
        RemoveDestroyedUnits();
        foreach (var unit in Units)
        {
            // A disabled unit keeps its old position and enters no cell, so searches pass it by.
            if (!unit.enabled)
                continue;
            unit.SyncPositionToTransform();
            _unitsGrid.BakeUnit(unit, currentFrameNumber, aspectRatio: 1);
            if (_isEnabledFogOfWar)
                _fowGrid.BakeUnit(unit);
        }

        if (!_isEnabledFogOfWar)
            return;
        // Buildings are baked into the fog at every update, while their cells and positions are
        // left as they were.
        foreach (var building in Buildings)
            _fowGrid.BakeUnit(building);
    }

    public void UpdateTokensVisibilityForHuman()
    {
        RemoveDestroyedUnits();
        foreach (var unit in Units)
        {
            if (!unit.enabled)
                continue;
            // The human's own units are visible whatever the fog says; others take the state of
            // the cell they stand in. Disabled units keep their last value.
            unit.visibilityForHuman =
                unit.player_READONLY == _humanPlayer
                    ? FogOfWarGrid.Visibility.Visible
                    : _fowGrid.GetCellVisibility(unit.position);
        }
        foreach (var building in Buildings)
            _fowGrid.UpdateBuildingVisibilityForHuman(building);
    }

    public void Clear()
    {
        // Lets go of the old tokens, and through them of the scene objects they refer to.
        Array.Clear(_units);
        Array.Clear(_buildings);
        Array.Clear(_tempFoundBuildings);
        Array.Clear(_tempFoundMulticellulars);
        _unitsCount = _buildingsCount = 0;
        _unitsGrid.Clear();
    }

    /// <summary>A hook for debug drawing; tokens are not drawn.</summary>
    public void DrawTokensGizmo(BattleGraphicsRepository repository) { }

    private void RemoveDestroyedUnits()
    {
        for (var i = 0; i < _unitsCount; i++)
        {
            // The last unit fills the gap and may be destroyed itself, so the same index is tested
            // again. With A, dead B, C, dead D, index 1 receives D, then C, which leaves A and C.
            while (i < _unitsCount && _units[i].destroyed)
            {
                _units[i] = _units[--_unitsCount];
                Array.Clear(_units, _unitsCount, 1);
            }
        }
    }
}
