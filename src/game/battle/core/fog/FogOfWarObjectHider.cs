using Visibility = Hexhold.BattleCore.FogOfWarGrid.Visibility;

namespace Hexhold.BattleCore;

/// <summary>One way of taking something out of the human's sight. Fog agents and projectiles drive it.</summary>
public abstract class FogOfWarObjectHider : Component
{
    public abstract void Init(bool isFirstTime);

    public abstract void ShowImmediately();

    public abstract void DimImmediately();

    public abstract void HideImmediately();

    public virtual void FromHiddenToVisible() => ShowImmediately();

    public virtual void FromDimmedToVisible() => ShowImmediately();

    public virtual void FromVisibleToDimmed() => DimImmediately();

    public virtual void FromVisibleToHidden() => HideImmediately();

    public void SetImmediately(Visibility visibility)
    {
        if (visibility == Visibility.Visible)
            ShowImmediately();
        else if (visibility == Visibility.Dimmed)
            DimImmediately();
        else
            HideImmediately();
    }

    /// <summary>A change between hidden and dimmed needs nothing: either way it is out of sight.</summary>
    public void Change(Visibility from, Visibility to)
    {
        switch (from, to)
        {
            case (Visibility.Hidden, Visibility.Visible):
                FromHiddenToVisible();
                break;
            case (Visibility.Dimmed, Visibility.Visible):
                FromDimmedToVisible();
                break;
            case (Visibility.Visible, Visibility.Dimmed):
                FromVisibleToDimmed();
                break;
            case (Visibility.Visible, Visibility.Hidden):
                FromVisibleToHidden();
                break;
        }
    }
}
