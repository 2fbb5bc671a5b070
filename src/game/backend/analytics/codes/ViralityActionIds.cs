namespace Hexhold.Backend;

/// <summary>What a player did with a friend.</summary>
public enum ViralityActionIds
{
    None = 0,
    RevivalRequested = 1,
    KeyReceived = 2,
    EnergyReceived = 3,
    TriedToGetNotReadyKey = 4,
    TriedToGetNotReadyEnergy = 5,
}
