namespace Hexhold.Units;

/// <summary>Buying a buff.</summary>
public static class BuffExtensions
{
    /// <summary>Gives the building the buff, takes the price from its owner's food and shows the effect.</summary>
    public static void ApplyToBuilding(this BuffTTX buffTTX, BuildingPresenterProxy building)
    {
        if (building.token.buffable_READONLY is not { } buffable)
        {
            Log.Warning($"Not buffable {building}");
            return;
        }

        var buff = new Buff(
            Buff.NextID(),
            buffTTX.type,
            buffTTX.modifier,
            isUserBuff: true,
            BattleManager.timeNow + buffTTX.duration
        );
        buffable.Add(buff);
        building.controller.playerModel.food.Value -= (int)buffTTX.cost;
        buffTTX.visualizer?.Instantiate(building.buffFXPivot).Init(buff, building);
    }
}
