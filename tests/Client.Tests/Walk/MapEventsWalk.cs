/*
 * Walks through the map event pages: control panels, shark choice, rules, revival and rewards.
 * Story is the base of most rows, as it puts a fresh event on the map through cheats, and the
 * other helpers add what a page needs on top, such as a higher tier, a team or opponents. Visit
 * then goes to the event in the arena, while other rows hand over the event or its InstanceId as
 * the page's argument.
 */
using Dorvane.BaseGame;
using ZOLT.GameAction;
using static ZOLT.Client.Tests.Walk.PageRow;
using static ZOLT.PageEnum;

namespace ZOLT.Client.Tests.Walk;

public sealed class MapEventsWalk : PageWalk<MapEventsWalk>
{
    public override IEnumerable<PageRow> Rows =>
    [
        PopUp(MAPEVENT_HUD_CONTAINER),
        PopUp(MAPEVENT_BREEDING_EVENT_DETAIL, _ => new SimpleObject<ExclusiveBreedingEvent>(
            EventBoardHelper.GetAllActiveEvents().OfType<ExclusiveBreedingEvent>().First())),
        Reached(MAPEVENT_IDLE_EVENT_CONTROL_PANEL, game => Visit(game, Story(game, Idle))),
        Reached(MAPEVENT_IDLE_EVENT_CONTROL_PANEL, game => Visit(game, MostRewarding(game))) with { Case = "most rewards" },
        Reached(MAPEVENT_SIMPLE_BATTLE_EVENT_CONTROL_PANEL, game => Visit(game, Story(game, Tease))),
        Reached(MAPEVENT_ENDLESS_BATTLE_CONTROL_PANEL, game => Visit(game, Story(game, Endless))),
        Full(MAPEVENT_IDLE_EVENT_CHOOSE_SHARK, game => Story(game, Idle).InstanceId),
        Full(MAPEVENT_IDLE_EVENT_CHOOSE_SHARK, game => ForFour(game).InstanceId) with { Case = "four sharks" },
        Full(MAPEVENT_TEASE_CHOOSE_SHARK, game => WithGuests(game, Tease).InstanceId),
        Full(MAPEVENT_NSTAR_CHOOSE_SHARK, game => WithGuests(game, NStar).InstanceId),
        Full(MAPEVENT_ENDLESS_BATTLE_CHOOSE_SHARK, game => WithOpponents(game).InstanceId),
        PopUp(MAPEVENT_TEASE_RULE, game => WithGuests(game, Tease)),
        PopUp(MAPEVENT_NSTAR_RULE, game => WithGuests(game, NStar)),
        PopUp(MAPEVENT_ENDLESS_BATTLE_RULE, game => Story(game, Endless)),
        PopUp(MAPEVENT_ENDLESS_BATTLE_REVIVE, game => new EndlessBattleRevivePanelParam(() => { }, WithOpponents(game), game.Shark.Id)),
        PopUp(MAPEVENT_ENDLESS_BATTLE_CONGRATULATION, _ => new EndlessEventCongratulationParam(() => { })),
        PopUp(MAPEVENT_BREED_UNLOCKED, game => new GetBreedRewardParam(game.Species.BreedId, null, default)),
        PopUp(MAPEVENT_START_CHOOSE_BREED_REWARD, Choice),
        PopUp(MAPEVENT_CHOOSE_BREED_REWARD, Choice),
        PopUp(MAPEVENT_STORY_END, game => new MapEventStoryEndingEvent(Idle, 0, game.Rewards)),
    ];

    private const int FarTier = 6;
    private const string Idle = "1";
    private const string IdleForFour = "12";
    private const string Endless = "601";
    private const string NStar = "701";
    private const string Tease = "801";

    /// <summary>
    /// The event must already have a point on the map, since its area and slot decide where the
    /// arena looks.
    /// </summary>
    internal static void Visit(WalkGame game, MapEventInstance e) =>
        ArenaWalk.Enter(game, new(ArenaWorldFocusData.Type.Event, e.Point!.AreaId, e.Point.Slot));

    /// <summary>
    /// Ends the story before creating it again, so a row does not depend on what an earlier one
    /// left behind. Single throws if the story then has no event or more than one.
    /// </summary>
    private static MapEventInstance Story(WalkGame game, string story)
    {
        game.Cheat($"story.end {story}", $"story.create {story}");
        return DataManager.MapEvent!.GetAll().Single(e => e.StoryId == story);
    }

    /// <summary>
    /// The tier is raised before the story is created; both the current and the entered tier are
    /// set to 6.
    /// </summary>
    private static MapEventInstance ForFour(WalkGame game)
    {
        game.Cheat($"arena.tier {FarTier}", $"arena.enteredtier {FarTier}");
        return Story(game, IdleForFour);
    }

    private static MapEventInstance MostRewarding(WalkGame game)
    {
        game.Cheat($"arena.tier {FarTier}", $"arena.enteredtier {FarTier}");
        // Takes only stories that have an idle event and whose first event lies in area 6 or
        // lower; a null list of idle events does not match. Of these it picks the one whose first
        // idle event gives the most gifts, so rewards of later idle events do not count. A tie
        // goes to the story listed first.
        MapEventStoryConfig richest = DataManager.ConfigMapEvent
            .GetStories(static story => story is { idle_event_list.Count: > 0, event_list: [{ area_id: <= FarTier }, ..] })
            .MaxBy(static story => Gifts.Of(story.idle_event_list![0].rewards.Select(DataManager.ItemGenerator.SpawnItem)).Count)!;
        // Explores areas 2 to 6 in rising order, five actions in all, before the story is created,
        // since its first event may lie in any area up to 6.
        for (int area = 2; area <= FarTier; area++)
        {
            game.Do(new ArenaExploreArea { areaId = area });
        }

        return Story(game, richest.story_id);
    }

    /// <summary>
    /// Generates the player team for the event before it is returned, so both the choice and the
    /// rule pages get an event with its team set.
    /// </summary>
    private static MapEventInstance WithGuests(WalkGame game, string story)
    {
        MapEventInstance e = Story(game, story);
        MapEventActionHelper.GenerateBattleEventPlayerTeam(e.InstanceId);
        return e;
    }

    private static MapEventInstanceBattleEvent WithOpponents(WalkGame game)
    {
        MapEventInstance e = Story(game, Endless);
        List<ArenaPlayer>? opponents = null;
        // The match is asked for with the sub-event of the story's first event, and its answer
        // comes through a callback. The local variable stays null until then, which is what the
        // wait below goes by.
        game.Manager<ArenaManager>(ManagerName.Arena).MatchEndlessMode(
            $"{DataManager.ConfigMapEvent.GetStoryConfig(Endless)!.event_list[0].sub_event_id}", found => opponents = found);
        game.Until(() => opponents is not null);
        // The opponents are stored on the event by its id, so this must come after the wait and
        // before a page opens with that id.
        MapEventActionHelper.RunSetBattleEventOpponentList(e.InstanceId, opponents!);
        return (MapEventInstanceBattleEvent)e;
    }

    /// <summary>
    /// The first selectable pack in the configuration must exist and be made as a
    /// SelectablePackItem, or the cast throws. The check accepts any choice and the closing
    /// callback does nothing.
    /// </summary>
    private static SelectRecipeRewardParam Choice(WalkGame game) =>
        new((SelectablePackItem)WalkGame.Item(DataManager.ConfigPack.SelectablePacks[0].id), _ => true, () => { });
}
