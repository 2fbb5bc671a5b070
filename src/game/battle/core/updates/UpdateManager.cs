namespace Hexhold.BattleCore;

/// <summary>The battle's update loop: actions register under a rank, and the battle runs the ranks in its order.</summary>
public sealed class UpdateManager
{
    private readonly UpdateRegistry[] _registries = Array.ConvertAll(
        Enum.GetValues<UpdateRank>(),
        _ => new UpdateRegistry()
    );

    public UpdateToken ActiveSubscribe(UpdateRank rank, Action<UpdateToken> action) =>
        Register(rank, action, enabled: true);

    /// <summary>Registers an action that runs only once its owner enables the token.</summary>
    public UpdateToken PassiveSubscribe(UpdateRank rank, Action<UpdateToken> action) =>
        Register(rank, action, enabled: false);

    public void Subscribe(UpdateToken? token)
    {
        if (token != null)
            _registries[(int)token.rank].Add(token);
    }

    public void InvokeUpdate(UpdateRank rank, float deltaTime) => _registries[(int)rank].InvokeUpdate(deltaTime);

    public void Clear()
    {
        foreach (var registry in _registries)
            registry.Clear();
    }

    private UpdateToken Register(UpdateRank rank, Action<UpdateToken> action, bool enabled)
    {
        var token = new UpdateToken(rank, action, enabled);
        Subscribe(token);
        return token;
    }
}
