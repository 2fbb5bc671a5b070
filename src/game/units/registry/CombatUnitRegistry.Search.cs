/*
 * Answers area searches from the grid that the last bake filled. A search clips its area to a
 * rectangle of cells, skips cells whose summary rules them out, and tests the remaining tokens one
 * by one against masks and distance. Buildings met on the way are set aside and tested after the
 * units, so units fill the limit first. The scratch arrays and their count are shared by all
 * searches on a registry, so one search must end before the next begins.
 */
namespace Hexhold.Units;

public sealed partial class CombatUnitRegistry
{
    public const float SearchMargin = 0.5f;

    private readonly CombatUnitToken[] _tempFoundBuildings = new CombatUnitToken[MAX_BUILDINGS_CAPACITY];
    private readonly CombatUnitToken[] _tempFoundMulticellulars = new CombatUnitToken[MAX_FOUND_MULTICELLULARS];
    private int _foundMulticellularsCount;

    /// <summary>Lists the tokens inside the identifier's ellipse: units in scan order, then buildings.</summary>
    public bool FindTargetsUsingGrid(AbstractTargetIdentifier identifier, List<CombatUnitToken> foundTokens)
    {
        foundTokens.Clear();
        var radius = identifier.searchRadius + SearchMargin;
        if (
            !_gridXY.TryGetClippedRect(
                identifier.position_READONLY,
                radius,
                _aspectRatio,
                out var xMin,
                out var yMin,
                out var xMax,
                out var yMax
            )
        )
            return false;

        // A search for buildings alone goes straight through the registered ones and needs no
        // cells.
        if (identifier.searchCombatUnitMask == CombatUnitMask.Building)
            return CollectBuildings(Buildings, identifier, foundTokens);

        var wantsBuildings = (identifier.searchCombatUnitMask & CombatUnitMask.Building) != 0;
        // One bit for each building already met, since a building covers many cells. ID 3 uses bit
        // 2 and sits at index 2; the 32 bits match MAX_BUILDINGS_CAPACITY, which cannot grow
        // without a wider type here.
        var metBuildings = 0u;
        var buildingsCount = 0;
        _foundMulticellularsCount = 0;
        for (var y = yMin; y <= yMax; y++)
        for (var x = xMin; x <= xMax; x++)
        {
            var cell = _unitsGrid.cells[x, y];
            if (wantsBuildings && cell.buildingID != 0 && (metBuildings & (1u << (cell.buildingID - 1))) == 0)
            {
                metBuildings |= 1u << (cell.buildingID - 1);
                _tempFoundBuildings[buildingsCount++] = _buildings[cell.buildingID - 1];
            }
            // True means that the limit is reached, so the buildings set aside are not examined.
            if (MayHoldTargets(cell, identifier) && CollectUnits(cell, identifier, foundTokens))
                return true;
        }
        // The list may already hold units, so this returns true for them even when no building
        // matches.
        return CollectBuildings(_tempFoundBuildings.AsSpan(0, buildingsCount), identifier, foundTokens);
    }

    /// <summary>
    /// A cell last written in an earlier frame is treated as empty. An enemy squad beside an allied
    /// hero can pass a search for enemy heroes, so Matches must still test each token.
    /// </summary>
    private bool MayHoldTargets(CombatUnitGrid.Cell cell, AbstractTargetIdentifier identifier) =>
        cell.frameNumber == _currentFrameNumber
        && (cell.playerMask & identifier.searchPlayerMask) != 0
        && (cell.combatUnitMask & identifier.searchCombatUnitMask) != 0
        && (cell.hasBuffable || !identifier.searchBuffable);

    /// <summary>Returns whether the search has reached its limit.</summary>
    private bool CollectUnits(
        CombatUnitGrid.Cell cell,
        AbstractTargetIdentifier identifier,
        List<CombatUnitToken> found
    )
    {
        foreach (var unit in cell.units.AsSpan(0, cell.unitsCount))
        {
            // Small units lie in one cell and skip the check for repeats.
            if (unit.multicellular_INTERNAL && !TryMeetMulticellular(unit))
                continue;
            // A unit may have been disabled or destroyed since the bake, while its cell still
            // lists it.
            if (!unit.enabled || unit.destroyed || !Matches(unit, identifier))
                continue;

            found.Add(unit);
            if (found.Count >= identifier.searchLimit)
                return true;
        }
        return false;
    }

    /// <summary>Returns whether the search has found anything.</summary>
    private bool CollectBuildings(
        ReadOnlySpan<CombatUnitToken> candidates,
        AbstractTargetIdentifier identifier,
        List<CombatUnitToken> found
    )
    {
        foreach (var building in candidates)
        {
            if (!Matches(building, identifier))
                continue;
            found.Add(building);
            if (found.Count >= identifier.searchLimit)
                break;
        }
        return found.Count > 0;
    }

    // A large unit lies in several cells and must be examined once.
    private bool TryMeetMulticellular(CombatUnitToken unit)
    {
        // Four different large units are examined in one search; further ones are passed over. A
        // place is taken before the unit is tested, so units that fail the tests use places too.
        if (_foundMulticellularsCount == MAX_FOUND_MULTICELLULARS)
            return false;
        for (var i = 0; i < _foundMulticellularsCount; i++)
        {
            if (_tempFoundMulticellulars[i] == unit)
                return false;
        }
        _tempFoundMulticellulars[_foundMulticellularsCount++] = unit;
        return true;
    }

    private bool Matches(CombatUnitToken token, AbstractTargetIdentifier identifier)
    {
        // The mask tests come first because they are cheaper than the distance. A token whose
        // player was never set has mask zero and fails here.
        if (
            (token.playerMask_READONLY & identifier.searchPlayerMask) == 0
            || (token.combatUnitMask & identifier.searchCombatUnitMask) == 0
            || (identifier.searchBuffable && !token.isBuffable_READONLY)
        )
            return false;

        var offset = identifier.position_READONLY - token.position;
        // Scaling Y turns the ellipse into a circle: with a ratio of 2, an offset of 3 counts as
        // 6.
        offset.Y *= _aspectRatio;
        // The token's own radius counts, so its edge is enough. Search radius 2, margin 0.5 and
        // token radius 0.5 give a reach of 3, compared as 9 against the squared length.
        var reach = identifier.searchRadius + SearchMargin + token.radius;
        return offset.LengthSquared() <= reach * reach;
    }
}
