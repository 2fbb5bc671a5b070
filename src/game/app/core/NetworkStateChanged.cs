namespace Hexhold.App.QorinTools;

/// <summary>The platform's report that the network came or went.</summary>
public sealed class NetworkStateChanged
{
    public bool IsConnected;
}
