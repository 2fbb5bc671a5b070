/*
 * Takes pictures of the loading screen, the first story page and the battlefields. The list of
 * launches is built from the data files in the battlefield folder, so a new field gets its launch
 * and picture without a change here.
 */
namespace Hexhold.Journeys;

/// <summary>The loading screen, the introduction, and every battlefield a while into its battle.</summary>
public sealed class SceneGallery : Gallery
{
    private const float SecondsFought = 22;

    public override string Name => "scenes";

    protected override Action[] Launches =>
        [
            ShowTheStart,
            .. DataFile
                .List(BattleField.Folder)
                .Select(file => (Action)(() => ShowBattle(Path.GetFileNameWithoutExtension(file)))),
        ];

    private static void ShowTheStart()
    {
        StartGame();
        WaitFrames();
        Picture("loading");
        WaitFor<Introduction>();
        WaitSeconds(2.5f);
        Picture("introduction");
    }

    private static void ShowBattle(string field)
    {
        // The fields share one plan and one length of fight, and differ by the field's name.
        BattleSteps.StartBattle(new BattlePlan(field) { Ring = 4, PlayerHexes = 20 });
        BattleBot.Play(SecondsFought);
        Picture($"battle-{field}");
    }
}
