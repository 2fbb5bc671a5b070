namespace Hexhold.Backend;

/// <summary>Hears of advertisements being shown.</summary>
public interface IAdEventHandler
{
    void AdShowEvent(AdLocation location, AdContentIds content, AdShowActionIds action);
}
