namespace Hexhold.Bosses;

/// <summary>An enumerator that can tell whether it stands on an element.</summary>
public interface IEnumeratorExtended<out T> : IEnumerator<T>
{
    bool HasCurrent();
}
