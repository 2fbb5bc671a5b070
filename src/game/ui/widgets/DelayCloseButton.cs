namespace Hexhold.UI;

/// <summary>Holds a close button back for a while.</summary>
public sealed class DelayCloseButton : Component
{
    public SceneObject buttonObject = null!;

    /// <summary>A routine, for the caller to start.</summary>
    public IEnumerator SetActive(float delay)
    {
        yield return Wait.RealSeconds(delay);
        buttonObject.SetActive(true);
    }

    public void SetActiveImmediately()
    {
        StopAllRoutines();
        buttonObject.SetActive(true);
    }
}
