namespace Hexhold.App;

/// <summary>Shows the version on the label that it sits on.</summary>
public sealed class ApplicationVersionUI : Component
{
    public void SetText() => Object.Require<Label>().Text = "v" + ApplicationVersion.GetVersionWithBuild();

    protected override void OnCreate() => SetText();
}
