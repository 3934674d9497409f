/*
 * Opens the pages on which sharks are chosen for an event, for events that needn't be running
 * today. EventTeamEntry holds the whole course in its sealed Show: Ask fetches what is needed,
 * Brings picks the stories, Start finds or creates an instance, Begin fills it and Open shows the
 * page. Subclasses override only the steps in which their event differs. The instance is made by
 * running actions locally through Do, so each step relies on the data left by the one before.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.MapEvent;
using ZOLT.GameAction.MapEvent.BattleEvent;

namespace ZOLT.Gallery;

/// <summary>A player with ten sharks chooses those that go to an event of the globe.</summary>
/// <remarks>The server knows nothing of an event that doesn't run today: the page can be looked at, but its battle doesn't start.</remarks>
public abstract class EventTeamEntry : PlayedGame
{
    /// <summary>
    /// The ten sharks are those of TeamEntry, so both entries show the same player; the experience
    /// is put in front of them.
    /// </summary>
    protected override IEnumerable<string> Preparations => new TeamEntry().Sharks.Prepend("exp.add 200000");

    protected override bool StartsAgain => true;

    /// <summary>
    /// Read only by the default Open. An entry that overrides Open doesn't use it.
    /// </summary>
    protected abstract PageEnum Page { get; }

    /// <summary>Tells the stories that bring such an event from the others.</summary>
    protected abstract bool Brings(MapEventStoryConfig story);

    /// <summary>Gets what the event needs from the server.</summary>
    protected virtual void Ask(AppFacade facade, Action answered) => answered();

    /// <summary>Gives the event what it needs before a team is chosen.</summary>
    protected virtual void Begin(MapEventInstance e)
    {
    }

    /// <remarks>
    /// What has happened to the player meanwhile is told on pages of its own, which are taken away. The event comes last, because
    /// the game soon removes one that doesn't run.
    /// </remarks>
    protected sealed override void Show(AppFacade facade)
    {
        PageManager pages = facade.GetManager<PageManager>(ManagerName.PageManager)!;
        // Nothing goes on until Ask calls answered, so an override that never calls it leaves the
        // page closed. The delay of 3 then lets other pages appear, which are cleared away further
        // down.
        Ask(facade, () => pages.StartRoutine(Base.DelayFunc(3, () =>
        {
            // The query is lazy: stories are started one at a time, and FirstOrDefault stops at
            // the first that gives an instance. If the first story yields null and the second
            // succeeds, a third is never created.
            MapEventInstance e = DataManager.ConfigMapEvent.GetStories(Brings).Select(static story => Start(story.story_id))
                .FirstOrDefault(static e => e is not null)
                ?? throw new InvalidOperationException("No such story starts for this player.");
            // Must come before Open, since the page gets only the instance's id and has to find
            // the team or the opponents already in the data.
            Begin(e);
            Open(pages, e);
            // Takes away the normal pop-ups a moment after the page has opened. The page itself
            // was reached by transferToNewPage, not as a pop-up, and so it stays.
            pages.StartRoutine(Base.DelayFunc(1, () => pages.GetNormalPopUpPages().ForEach(page => pages.RemovePopupPage(page))));
        })));
    }

    protected virtual void Open(PageManager pages, MapEventInstance e) => pages.transferToNewPage(Page, arg: e.InstanceId);

    /// <summary>Runs an action here only.</summary>
    protected static void Do(ReplayAction action)
    {
        // The random generator starts from the fixed seed 1, so an action that draws from it, such
        // as one that makes up a team, gets the same numbers each time.
        HandlerContext context = new(DataManager.ProfileId!, DataManager.DataContext!.GameWorld!, TimeUtil.ServerTime, new GLibcRandR(1));
        ActionHandlers.Instance.Check(context, action);
        ActionHandlers.Instance.PreHandle(context, action);
    }

    /// <summary>
    /// Gives the running instance of a story or, if there is none and the player may have it,
    /// creates one. Null means that neither worked, and Show goes on to the next story.
    /// </summary>
    private static MapEventInstance? Start(string story)
    {
        // Called twice on purpose: the action returns nothing and leaves the new instance in the
        // data, where the second search picks it up.
        MapEventInstance? Find() => DataManager.MapEvent!.GetAll().Find(running => running.StoryId == story);
        if (Find() is null && CreateLiveStoryHelper.CanCreateTournamentStory(story, DataManager.PlayerData!))
        {
            Do(new CreateLiveStory { tournamentId = "gallery", storyId = story });
        }

        return Find();
    }
}

public sealed class BossTeamEntry : EventTeamEntry
{
    public override string Name => "play-team-boss";

    public override string Summary => "three sharks against a boss";

    protected override PageEnum Page => PageEnum.BOSSFIGHT_CHOOSE_SHARK;

    /// <summary>
    /// The pattern fails for a missing list as well as for an empty one, so only stories with at
    /// least one boss event pass. The other entries test their own lists in the same way.
    /// </summary>
    protected override bool Brings(MapEventStoryConfig story) => story.boss_event_list is { Count: > 0 };
}

public sealed class LentTeamEntry : EventTeamEntry
{
    public override string Name => "play-team-lent";

    public override string Summary => "places of the team are held by sharks that an event lends";

    protected override PageEnum Page => PageEnum.MAPEVENT_TEASE_CHOOSE_SHARK;

    protected override bool Brings(MapEventStoryConfig story) => story.trial_event_list is { Count: > 0 };

    /// <summary>
    /// The lent sharks are drawn up here, before the page opens and looks for them.
    /// </summary>
    protected override void Begin(MapEventInstance e) => Do(new GeneratePlayerTeam { eventInstanceId = e.InstanceId });
}

public sealed class PickTeamEntry : EventTeamEntry
{
    public override string Name => "play-team-pick";

    public override string Summary => "one lent shark may join the player's own; no event opens this page yet";

    /// <summary>
    /// Stays unused, because this entry overrides Open and doesn't go through the page manager.
    /// </summary>
    protected override PageEnum Page => PageEnum.NULL;

    protected override bool Brings(MapEventStoryConfig story) => story.nstar_event_list is { Count: > 0 };

    protected override void Begin(MapEventInstance e) => Do(new GeneratePlayerTeam { eventInstanceId = e.InstanceId });

    /// <summary>
    /// No page id leads to this page, so it is copied from its template onto a canvas made for it.
    /// What the manager would otherwise pass on, the instance's id, is handed over by SetArg.
    /// </summary>
    protected override void Open(PageManager pages, MapEventInstance e)
    {
        SceneObject canvas = new("Random pick");
        canvas.AddScript<Canvas>(static made => made.Order = 5000);
        BattleChooseRandomPick page = pages.Engine.Assets.Load<Template>("pages/Teams/RandomPick")!.Copy<BattleChooseRandomPick>(canvas);
        page.IsValid = true;
        page.SetArg(e.InstanceId);
    }
}

public sealed class ChosenTeamEntry : EventTeamEntry
{
    public override string Name => "play-team-stars";

    public override string Summary => "only sharks that an event lends";

    protected override PageEnum Page => PageEnum.MAPEVENT_NSTAR_CHOOSE_SHARK;

    protected override bool Brings(MapEventStoryConfig story) => story.nstar_event_list is { Count: > 0 };

    protected override void Begin(MapEventInstance e) => Do(new GeneratePlayerTeam { eventInstanceId = e.InstanceId });
}

public sealed class EndlessTeamEntry : EventTeamEntry
{
    /// <summary>
    /// Carries the answer of the search from Ask to Begin, which has no parameter for it.
    /// </summary>
    private List<ArenaPlayer> opponents = [];

    public override string Name => "play-team-endless";

    public override string Summary => "sharks that keep their wounds from battle to battle";

    protected override PageEnum Page => PageEnum.MAPEVENT_ENDLESS_BATTLE_CHOOSE_SHARK;

    protected override bool Brings(MapEventStoryConfig story) => story.endless_event_list is { Count: > 0 };

    /// <summary>
    /// Searches for opponents for the first sub-event of the first endless story; the indexes throw
    /// if there is none. The list is stored before answered is called, because that call leads on
    /// to Begin, which reads it.
    /// </summary>
    protected override void Ask(AppFacade facade, Action answered) =>
        facade.RequireManager<ArenaManager>(ManagerName.Arena).MatchEndlessMode(
            $"{DataManager.ConfigMapEvent.GetStories(Brings)[0].event_list[0].sub_event_id}",
            found =>
            {
                opponents = found!;
                answered();
            });

    /// <summary>
    /// Sets the opponents and then two wounds, so that the page has something to show: the last
    /// shark of the list has 0 health and the one before it 900. It needs at least two sharks and
    /// an instance that is a battle event, or else the index or the cast throws.
    /// </summary>
    protected override void Begin(MapEventInstance e)
    {
        Do(new SetOpponentList { eventInstanceId = e.InstanceId, opponents = opponents });
        ((MapEventInstanceBattleEvent)e).SetPlayerFishHp(DataManager.Fishes!.GetAll()[^1].Id, 0);
        ((MapEventInstanceBattleEvent)e).SetPlayerFishHp(DataManager.Fishes.GetAll()[^2].Id, 900);
    }
}

public sealed class IdleTeamEntry : EventTeamEntry
{
    public override string Name => "play-team-idle";

    public override string Summary => "sharks that are sent away for a time";

    protected override PageEnum Page => PageEnum.MAPEVENT_IDLE_EVENT_CHOOSE_SHARK;

    protected override bool Brings(MapEventStoryConfig story) => story.idle_event_list is { Count: > 0 };
}

public sealed class LargeTeamEntry : EventTeamEntry
{
    /// <summary>
    /// Used both in the command that creates the story and in Brings, which looks for it; the two
    /// must name the same story.
    /// </summary>
    private const string Story = "12";

    public override string Name => "play-team-four";

    public override string Summary => "four sharks are sent away";

    /// <summary>
    /// The arena tiers are raised before the story is created, in case the story depends on them.
    /// Start then finds the instance that the last command made and needn't create another.
    /// </summary>
    protected override IEnumerable<string> Preparations => [.. base.Preparations, "arena.tier 6", "arena.enteredtier 6", $"story.create {Story}"];

    protected override PageEnum Page => PageEnum.MAPEVENT_IDLE_EVENT_CHOOSE_SHARK;

    /// <summary>
    /// Goes by the story's id and not by its kind, because it shares the page with IdleTeamEntry
    /// and only this particular story is wanted for the team of four.
    /// </summary>
    protected override bool Brings(MapEventStoryConfig story) => story.story_id == Story;
}
