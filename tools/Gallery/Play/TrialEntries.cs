/*
 * Shows the trials at different stages of progress. TrialEntry just switches to the trial scene,
 * while TrialWorldEntry first plays through victories as game actions, picks a team and then goes
 * to a chosen section. Its subclasses reuse that preparation: one changes how many battles are won
 * in the last section reached, the other shows the list of levels instead of switching scenes.
 */
using ZOLT.Client;
using ZOLT.GameAction.Trial;

namespace ZOLT.Gallery;

/// <summary>The trials from the first dive on.</summary>
public sealed class TrialEntry : PlayedGame
{
    public override string Name => "play-trials";

    public override string Summary => "a player with three grown sharks sees the trials for the first time";

    protected override IEnumerable<string> Preparations =>
        ["exp.add 1500", "shark.add 300001 60", "shark.add 100006 60", "shark.add 200001 60", "food.add 6000"];

    protected override bool StartsAgain => true;

    protected override void Show(AppFacade facade) =>
        facade.RequireManager<SceneSwitchManager>(ManagerName.SceneSwitch).SwitchToScene(SceneType.Trial);
}

/// <summary>The globe of a player who has been around.</summary>
public class TrialWorldEntry : PlayedGame
{
    /// <summary>
    /// Counts sections in configuration order: the first five are won in full, and the sixth only
    /// as far as WonInTheNext says.
    /// </summary>
    private const int WonSections = 5;

    public override string Name => "play-trials-far";

    public override string Summary => "the trials of a player who has won four sections and a battle of the fifth";

    protected override IEnumerable<string> Preparations =>
        ["exp.add 2000000", "shark.add 300001 40", "shark.add 100006 42", "shark.add 200001 45", "food.add 600000"];

    protected override bool StartsAgain => true;

    /// <summary>The battles that are won in the section that is not.</summary>
    protected virtual Range WonInTheNext => ..1;

    protected override void Prepare(AppFacade facade, GameActionManager actions)
    {
        TrialManager trials = facade.RequireManager<TrialManager>(ManagerName.Trial);
        // Flattens the sections into one sequence of levels in playing order. Of a section with
        // ten levels, the open range takes all ten, ..1 only the first and ..^1 the first nine.
        foreach (TrialProgressLevelNode level in trials.TrialBattleConfiguration.Sections.Take(WonSections + 1)
            .SelectMany((section, place) => section.Levels.Take(place < WonSections ? .. : WonInTheNext)
                .Select(level => new TrialProgressLevelNode { Section = section.Id, Level = level.Id })))
        {
            // The victory comes first because the claims below refer to it; the log and session
            // are fixed texts, as no battle was fought.
            actions.RunAction(new FinishTrial { section = level.Section, level = level.Level, win = true, log = "{}", battle_session = "gallery" });
            actions.RunAction(new ClaimTrialLevelBreedReward { section = level.Section, level = level.Level });
            actions.RunAction(new ViewTrialSection { section = level.Section });
            actions.RunAction(new StartTrialSection { section = level.Section });
            // Tried after each level without working out which one completes the section, so a
            // refusal must not end the loop.
            actions.TryRunAction(new ClaimTrialSectionReward { section = level.Section });
        }

        // Takes the first three grown sharks, or fewer if there are fewer.
        trials.DoSetTrialTeamAction(
            [.. DataManager.Fishes!.GetAdults().Take(3).Select(static fish => fish.Id)], isAutoSet: true);
    }

    protected override void Show(AppFacade facade)
    {
        // Scheduled before the switch, so that the destination is already known when the trial
        // scene starts.
        GoPlan.ScheduleGoToTrial("PvE_06");
        facade.RequireManager<SceneSwitchManager>(ManagerName.SceneSwitch).SwitchToScene(SceneType.Trial);
    }
}

/// <summary>The last battle of a section.</summary>
public sealed class TrialMasterEntry : TrialWorldEntry
{
    public override string Name => "play-trials-master";

    public override string Summary => "the master of the fifth section and its companions wait";

    /// <summary>
    /// Leaves exactly the last battle of the section unwon, however many levels it has.
    /// </summary>
    protected override Range WonInTheNext => ..^1;
}

/// <summary>The list of all trials after a few victories.</summary>
public sealed class TrialListEntry : TrialWorldEntry
{
    public override string Name => "play-trials-list";

    public override string Summary => "the list of trials walks from the fourth section into the fifth";

    /// <summary>
    /// Does not call the base version, so there is no scene switch. The snapshot is taken first, so
    /// the list finds it when it opens.
    /// </summary>
    protected override void Show(AppFacade facade)
    {
        facade.RequireManager<TrialManager>(ManagerName.Trial).CreateLevelSnapshot(new TrialProgressLevelNode { Section = "PvE_05", Level = "PvE_05_9" });
        facade.GetManager<PageManager>(ManagerName.PageManager)!.PopUpPage(PageEnum.TRIAL_LEVEL_LIST, PageAnimationType.SHOW_WITHOUT_ANIM);
    }
}
