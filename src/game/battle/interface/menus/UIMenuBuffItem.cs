/*
 * Fills a ring item with a buff, with demolition or with a bare lock, depending on the SetData
 * overload used. The overload decides which fields are set, and StartBuff reads them to tell the
 * cases apart when the item is chosen. The menu closes after a choice whether or not anything was
 * carried out.
 */
namespace Hexhold.BattleInterface;

/// <summary>One buff on offer, or demolition.</summary>
public sealed class UIMenuBuffItem : RadialMenuItem
{
    private BuildingPresenterProxy? _building;
    private BuffTTX? _buffTTX;
    private bool _isDestroy;

    protected override BuildingPresenterProxy? Building => _building;

    public void SetData(BuildingPresenterProxy building, BuffTTX? buff, float angle)
    {
        (_building, _buffTTX) = (building, buff);
        if (buff == null)
        {
            ShowLocked(angle);
            return;
        }
        // A buff without a sound of its own leaves the button's sound as it was.
        if (buff.sound != null)
            _sound.SetClickSounds([buff.sound]);
        Show(angle, buff.icon, "Battle.Buff." + buff.type, buff.cost);
    }

    public void SetData(BuildingPresenterProxy building, Sprite demolitionIcon, float angle)
    {
        (_building, _isDestroy) = (building, true);
        _sound.SetClickSounds([AudioClips.Get("demolish")]);
        Show(angle, demolitionIcon, "Battle.Demolish", null);
    }

    /// <summary>
    /// No building is stored here, so the item takes no part in watching for a change of owner.
    /// </summary>
    public void SetData(float angle) => ShowLocked(angle);

    public void StartBuff()
    {
        Log.Info("UIMenuBuffItem -> StartBuff");
        // Demolition is free and so is not checked against the food; a buff is checked again at
        // the click.
        if (_building != null && _isDestroy)
            Demolish(_building);
        else if (_building != null && _buffTTX != null && IsReady)
        {
            _buffTTX.ApplyToBuilding(_building);
            BattleEvents.OnBattleResourceRemove.Send(
                new ResourceEffectInfo(
                    BattleResource.Corn,
                    (int)_buffTTX.cost,
                    _building.logicalPosition.XY,
                    default,
                    Player.Player1
                )
            );
        }
        Tutor.SendCustomMessage("Tutorial.UIMenuBuffs.ButtonClicked");
        CloseMenu();
    }

    protected override void Choose() => StartBuff();

    private static void Demolish(BuildingPresenterProxy building)
    {
        building.UnFocus();
        // Demolishing means constructing a ruin in the building's place, so a building without a
        // factory only loses its focus.
        if (building.TryGetFactory(out var factory))
            factory.ConstructBuilding(BuildType.Ruin, Player.None, false);
    }
}
