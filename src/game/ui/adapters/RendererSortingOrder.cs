/*
 * Finds its renderer at the first set and again once that is gone; subclasses may choose another
 * through FindTarget.
 */
namespace Hexhold.UI;

/// <summary>The sorting order of any renderer.</summary>
public class RendererSortingOrder : SortingOrderAdapter
{
    private Renderer? _target;

    public override int sortingOrder
    {
        set
        {
            if (!_target.IsAlive())
                _target = FindTarget();
            _target.SortingOrder = value;
        }
    }

    protected virtual Renderer FindTarget() => Object.Require<Renderer>();
}
