namespace Hexhold.Workbench;

/// <summary>Stands in for an advertisement: a click on its button counts as having watched it.</summary>
internal sealed class AdStub : Component
{
    public required Button button;

    public void Init(Action? ok) =>
        button.Clicked += () =>
        {
            ok?.Invoke();
            Object.Destroy();
        };
}
