namespace Hexhold.BattleInterface;

/// <summary>Tells that a building has gained or lost the focus.</summary>
public readonly record struct BuildInfoMessage(bool isShow, BuildingModel? model, BuildingBehaviour? buildingBehaviour);
