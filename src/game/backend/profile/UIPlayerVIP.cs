namespace Hexhold.Backend;

/// <summary>The mark of a VIP player.</summary>
public sealed class UIPlayerVIP : Component
{
    public void SetVIP(bool isVip) => Object.SetActive(isVip);
}
