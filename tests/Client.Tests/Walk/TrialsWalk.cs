/*
 * Lists the trial pages for the page walk: two are reached by entering the trial scene, the others
 * open as pop-ups, most with the section id as argument.
 */
using Dorvane.BaseGame;
using static ZOLT.Client.Tests.Walk.PageRow;
using static ZOLT.PageEnum;

namespace ZOLT.Client.Tests.Walk;

public sealed class TrialsWalk : PageWalk<TrialsWalk>
{
    public override IEnumerable<PageRow> Rows =>
    [
        Reached(TRIAL_MAIN, Enter) with { Stays = true },
        Reached(TRIAL_LEVEL_ENTRY, game =>
        {
            Enter(game);
            game.Pass(4);
            game.Await<TrialSectionGroup>().sections.Find(static section => section.SectionId == Section)!.OnClick();
        }) with { Stays = true },
        PopUp(TRIAL_LEVEL_LIST),
        PopUp(TRIAL_EDIT_TEAM),
        PopUp(TRIAL_BATTLE_SECTION_UNLOCK, _ => Section),
        PopUp(TRIAL_LANDMARK_UNLOCK, _ => Section),
        PopUp(TRIAL_GET_MASTER_SHARK, _ => new SimpleObject<string?>(Section)),
        PopUp(TRIAL_SECTION_INTRO, _ => new SimpleObject<string?>(Section)) with { Stays = true },
        PopUp(TRIAL_SECTION_INTRO_DIALOG, _ => new SimpleObject<string?>(Section)),
    ];

    private const string Section = "PvE_02";

    /// <summary>
    /// The scene switch leaves a time without a page manager, so AwaitPage runs frames until
    /// TRIAL_MAIN exists and the loading page is gone.
    /// </summary>
    internal static void Enter(WalkGame game)
    {
        game.Run.Scenes.SwitchToScene(SceneType.Trial);
        game.AwaitPage(TRIAL_MAIN);
    }
}
