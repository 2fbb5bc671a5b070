namespace Hexhold.Units;

/// <summary>A timed change of a unit's numbers by a share of their base values.</summary>
public struct Buff(int id, BuffType buffType, float buffModifier, bool isUserBuff, float expirationTime)
    : IEquatable<Buff>
{
    private static int _lastID;

    public readonly int ID = id;
    public readonly BuffType buffType = buffType;
    public readonly float buffModifier = buffModifier;

    /// <summary>Bought for a building, rather than given by an area.</summary>
    public readonly bool isUserBuff = isUserBuff;

    public float expirationTime { get; set; } = expirationTime;
    public readonly float timeLeft => expirationTime - Time.Now;

    public static int NextID() => _lastID++;

    public readonly bool IsExpired(float currentTime) => currentTime >= expirationTime;

    public readonly bool IsExpired() => IsExpired(Time.Now);

    public static bool operator ==(Buff left, Buff right) => left.Equals(right);

    public static bool operator !=(Buff left, Buff right) => !left.Equals(right);

    public readonly bool Equals(Buff other) => ID == other.ID;

    public override readonly bool Equals(object? obj) => obj is Buff other && Equals(other);

    public override readonly int GetHashCode() => ID;
}
