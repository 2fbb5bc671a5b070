namespace Hexhold.BattleAI;

/// <summary>A possible sender and the chance that its squads arrive.</summary>
public readonly record struct BuildingToSendInfo(BuildingPresenterProxy building, float successRate);
