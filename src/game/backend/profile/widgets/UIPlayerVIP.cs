namespace Hexhold.Backend;

/// <summary>The mark of a VIP, which only the player's own model ever shows.</summary>
public sealed class UIPlayerVIP : UIProfileModelProperty
{
    internal SceneObject? _iconVIP;

    /// <summary>Keeps its place in a layout while there is no mark.</summary>
    internal bool _layoutAlways;

    private LayoutElement? _layoutElement;

    public override void SetModel(ProfileModel model)
    {
        base.SetModel(model);
        UpdateVipState();
    }

    public void UpdateVipState() => SetVIP(IsSetCurrentPlayer() && GameManager.User.vip);

    public void SetVIP(bool isVIP)
    {
        _iconVIP?.SetActive(isVIP);
        (_layoutElement ??= Get<LayoutElement>())?.Ignore = !isVIP && !_layoutAlways;
    }

    public override void Clear()
    {
        base.Clear();
        SetVIP(false);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        ProfileEvents.VipBought.Subscribe(UpdateVipState);
    }
}
