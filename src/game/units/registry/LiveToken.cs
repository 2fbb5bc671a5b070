namespace Hexhold.Units;

/// <summary>A hold on one life of a pooled unit, which can tell when that life is over.</summary>
public readonly struct LiveToken
{
    public static readonly LiveToken Empty = default;

    public readonly uint liveID;
    public readonly CombatUnitToken? token;

    public LiveToken(CombatUnitToken? token) => (liveID, this.token) = (token?.presenter.liveID ?? 0, token);

    public LiveToken(ICombatUnitPresenter? presenter) => (liveID, token) = (presenter?.liveID ?? 0, presenter?.token);

    public bool IsEmpty() => liveID == 0;

    /// <summary>Buildings never count as dead: they change hands instead.</summary>
    [System.Diagnostics.CodeAnalysis.MemberNotNullWhen(false, nameof(token))]
    public bool IsDead(bool checkUnitModelIsDead = true)
    {
        if (IsEmpty() || token is not { enabled: true, destroyed: false })
            return true;
        if (token.IsBuilding())
            return false;
        return token.presenter.liveID != liveID || !token.presenter.IsValidTarget(checkUnitModelIsDead);
    }

    public override string ToString() => $"{token?.ToString() ?? "Unknown_LiveToken"},LID={liveID}";
}
