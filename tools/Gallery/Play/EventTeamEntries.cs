using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT.Gallery;

/// <summary>A player with ten sharks chooses those that go to an event of the globe.</summary>
public abstract class EventTeamEntry : PlayedGame
{
    protected override IEnumerable<string> Preparations => new TeamEntry().Sharks.Prepend("exp.add 200000");

    protected override bool StartsAgain => true;

    protected abstract PageEnum Page { get; }

    /// <summary>Tells the stories that bring such an event from the others.</summary>
    protected abstract bool Brings(MapEventStoryConfig story);

    /// <summary>The event needs more than its record before the team is chosen.</summary>
    protected virtual void Begin(AppFacade facade, MapEventInstance e, Action open) => open();

    protected sealed override void Show(AppFacade facade)
    {
        MapEventInstance e = DataManager.ConfigMapEvent.GetStories(Brings).Select(static story => Start(story.story_id)).FirstOrDefault(static e => e is not null)
            ?? throw new InvalidOperationException("No such story starts for this player.");
        Begin(facade, e, () => facade.GetManager<PageManager>(ManagerName.PageManager)!.transferToNewPage(Page, arg: e.InstanceId));
    }

    private static MapEventInstance? Start(string story)
    {
        MapEventInstance? Find() => DataManager.MapEvent!.GetAll().Find(running => running.StoryId == story);
        if (Find() is null)
        {
            MapEventActionHelper.RunCreateLiveStory(null, "gallery", story);
        }

        return Find();
    }
}

public sealed class BossTeamEntry : EventTeamEntry
{
    public override string Name => "play-team-boss";

    public override string Summary => "three sharks against a boss";

    protected override PageEnum Page => PageEnum.BOSSFIGHT_CHOOSE_SHARK;

    protected override bool Brings(MapEventStoryConfig story) => story.boss_event_list is { Count: > 0 };
}

public sealed class LentTeamEntry : EventTeamEntry
{
    public override string Name => "play-team-lent";

    public override string Summary => "places of the team are held by sharks that an event lends";

    protected override PageEnum Page => PageEnum.MAPEVENT_TEASE_CHOOSE_SHARK;

    protected override bool Brings(MapEventStoryConfig story) => story.trial_event_list is { Count: > 0 };

    protected override void Begin(AppFacade facade, MapEventInstance e, Action open)
    {
        MapEventActionHelper.GenerateBattleEventPlayerTeam(e.InstanceId);
        open();
    }
}

public sealed class ChosenTeamEntry : EventTeamEntry
{
    public override string Name => "play-team-stars";

    public override string Summary => "only sharks that an event lends";

    protected override PageEnum Page => PageEnum.MAPEVENT_NSTAR_CHOOSE_SHARK;

    protected override bool Brings(MapEventStoryConfig story) => story.nstar_event_list is { Count: > 0 };

    protected override void Begin(AppFacade facade, MapEventInstance e, Action open)
    {
        MapEventActionHelper.GenerateBattleEventPlayerTeam(e.InstanceId);
        open();
    }
}

public sealed class EndlessTeamEntry : EventTeamEntry
{
    public override string Name => "play-team-endless";

    public override string Summary => "sharks that keep their wounds from battle to battle";

    protected override PageEnum Page => PageEnum.MAPEVENT_ENDLESS_BATTLE_CHOOSE_SHARK;

    protected override bool Brings(MapEventStoryConfig story) => story.endless_event_list is { Count: > 0 };

    protected override void Begin(AppFacade facade, MapEventInstance e, Action open) =>
        facade.GetManager<ArenaManager>(ManagerName.Arena)!.MatchEndlessMode($"{e.StorySlotConfig.sub_event_id}", opponents =>
        {
            MapEventActionHelper.RunSetBattleEventOpponentList(e.InstanceId, opponents!);
            open();
        });
}

public sealed class IdleTeamEntry : EventTeamEntry
{
    public override string Name => "play-team-idle";

    public override string Summary => "sharks that are sent away for a time";

    protected override PageEnum Page => PageEnum.MAPEVENT_IDLE_EVENT_CHOOSE_SHARK;

    protected override bool Brings(MapEventStoryConfig story) => story.idle_event_list is { Count: > 0 };
}
