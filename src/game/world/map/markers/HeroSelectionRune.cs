/*
 * Shows or hides a ground rune by events. Setup stores the squad, picks the colour and shows the
 * rune at once only for an enemy; from then on selection events switch only an own rune, and
 * LateUpdate turns it while it is visible.
 */
namespace Hexhold.WorldMap;

/// <summary>The rune under a hero: an own hero's shows while he is selected, an enemy's always.</summary>
public sealed class HeroSelectionRune : TurningMark
{
    internal SpriteRenderer _meshRenderer = null!;
    internal Color _allyRuneColor;
    internal Color _enemyRuneColor;
    private SquadData? _squadData;

    /// <summary>
    /// A null squad compares as false, so before Setup the rune counts as an own one.
    /// </summary>
    private bool IsEnemy => _squadData?.playerID > 1;

    public void Setup(SquadData squadData)
    {
        _squadData = squadData;
        _value = 0;
        _meshRenderer.Color = IsEnemy ? _enemyRuneColor : _allyRuneColor;
        _meshRenderer.Enabled = IsEnemy;
    }

    protected override void OnStart()
    {
        SquadEvents.SquadSelected.Subscribe(SquadSelected);
        SquadEvents.SquadUnselect.Subscribe(SquadUnselect);
    }

    protected override void LateUpdate()
    {
        if (_meshRenderer.Enabled)
            Turn();
    }

    private void SquadSelected(Squad squad) => ShowOwn(squad.data == _squadData);

    private void SquadUnselect() => ShowOwn(false);

    private void ShowOwn(bool isShown)
    {
        if (!IsEnemy)
            _meshRenderer.Enabled = isShown;
    }
}
