/*
 * Registers the introduction as a scene whose five pages StoryPages.Build lays out, with captions
 * "Introduction.Page1" to "Introduction.Page5" and pictures "intro_1" to "intro_5".
 */
namespace Hexhold.Campaigns;

/// <summary>The story told before the first game.</summary>
public sealed class Introduction : StoryPages
{
    public const string SceneName = "Introduction";

    public static readonly Template<Introduction> Template = new(() =>
        Build<Introduction>(SceneName, "intro", pageCount: 5, ButtonIds.CutScene_Skip_Introduction)
    );

    public static void Register() => Scenes.Register(SceneName, scene => scene.Add(Template.Build()));
}
