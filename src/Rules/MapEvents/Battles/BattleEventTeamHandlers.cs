/*
 * Sets up the teams of a battle event: it lends the player sharks, draws opponents, and notes the
 * opponent list and the last team that an action brings. Each handler finds the event by its
 * instance id and throws a ValidationException when it is no battle event. For lending and
 * drawing, Check also makes sure that there is something to choose from, and PreHandle stores the
 * result in the event and returns it. The two noting handlers check only that the event exists.
 */
using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction.MapEvent.BattleEvent;

[ActorActionHandleClass(typeof(GeneratePlayerTeam))]
public static class GeneratePlayerTeamHandler
{
    private const int TrackedSharks = 3;

    [ReplayActionCheck]
    public static void Check(HandlerContext context, GeneratePlayerTeam action)
    {
        // Only tease events are examined further; others pass once found. The pattern matches a
        // choice that is there but empty, from which no shark could be lent. A null choice does
        // not match and passes.
        if (Find(context, action).Config is MapEventConfigTeaseEvent tease
            && BattleEventTeams.GetTeaseChoices(context.GameConfigCollection, tease).Exists(choice => choice is { Count: 0 }))
        {
            throw new ValidationException($"map event {action.eventInstanceId} has no sharks to lend");
        }
    }

    /// <returns>The team. A place that is left to the player is null.</returns>
    [ReplayActionPreHandle]
    public static object PreHandle(HandlerContext context, GeneratePlayerTeam action)
    {
        MapEventInstanceBattleEvent battles = Find(context, action);
        List<FishData?> team = BattleEventTeams.Lend(context, battles);
        // The operator only quiets the compiler: places that are null reach the event as null.
        battles.SetPickTeam(team!);
        context.PlayerData.Save();
        // The tracking reads three fixed places, so a shorter team is not tracked; with two
        // sharks, team[2] would throw.
        if (team.Count >= TrackedSharks)
        {
            // There may be no last battle, in which case the session is sent empty and the mode as
            // 0.
            BattleGame? last = context.PlayerData.GetBattleStatus().LastBattleGame;
            context.Tessel.NewSigmaGroupWaveBuilder()
                .AddName("event_battle_recommend_shark")
                .AddString("battle_start_id", last?.BattleSession ?? "")
                .AddString("shark_breed_1", team[0]?.BreedId ?? "")
                .AddString("shark_breed_2", team[1]?.BreedId ?? "")
                .AddString("shark_breed_3", team[2]?.BreedId ?? "")
                .AddNumber("battle_mode", (int)(last?.Mode ?? 0))
                .AddNumber("event_id", battles.EventId)
                .Build();
        }

        return team;
    }

    private static MapEventInstanceBattleEvent Find(HandlerContext context, GeneratePlayerTeam action) =>
        context.GetMapEvent<MapEventInstanceBattleEvent>(
            action.eventInstanceId, "Battle Event GeneratePlayerTeamHandler Unknown Event!");
}

[ActorActionHandleClass(typeof(GenerateOpponentTeam))]
public static class GenerateOpponentTeamHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, GenerateOpponentTeam action)
    {
        List<MapEventConfigBattleEventOpponentDeck> decks = BattleEventTeams.GetDecksLeft(Find(context, action));
        // PreHandle draws one of these decks by index and would have none to take.
        if (decks.Count == 0)
        {
            throw new ValidationException($"map event {action.eventInstanceId} has no opponents left");
        }

        // Refuses a missing list, a null shark and a breed that the repository does not know. Any
        // deck left may be drawn, so the team must be as long as the longest: with decks of 3 and
        // 5, a team of 4 is refused.
        if (action.playerTeam is not { } team
            || team.Exists(shark => shark is null || context.GameConfigCollection.GetBreedRepository().Find<Breed>(shark.BreedId) is null)
            || decks.Exists(deck => deck.deck.Count > team.Count))
        {
            throw new ValidationException("GenBattleEventOpponent player team invalid!");
        }
    }

    /// <returns>The opponents. Their deck counts as met once it is beaten.</returns>
    [ReplayActionPreHandle]
    public static object PreHandle(HandlerContext context, GenerateOpponentTeam action)
    {
        MapEventInstanceBattleEvent battles = Find(context, action);
        // The sharks come with the action and are given the configuration before CreateOpponents
        // works with them.
        action.playerTeam!.ForEach(shark => shark.Init(context.GameConfigCollection));
        List<MapEventConfigBattleEventOpponentDeck> decks = BattleEventTeams.GetDecksLeft(battles);
        // Next leaves out its upper bound, so with three decks the index is 0, 1 or 2. The
        // generator is the context's, as a private one would draw differently on each machine.
        MapEventConfigBattleEventOpponentDeck deck = decks[context.Random.Next(decks.Count)];
        List<FishData> opponents =
            BattleEventTeams.CreateOpponents(context.GameConfigCollection, battles, deck, action.playerTeam);
        // Deck id and opponents belong together: setting only one would leave the event with the
        // team of one deck under the id of another.
        battles.SetCurrentOpponentDeck(deck.deck_id);
        battles.SetOpponentTeam(opponents);
        return opponents;
    }

    private static MapEventInstanceBattleEvent Find(HandlerContext context, GenerateOpponentTeam action) =>
        context.GetMapEvent<MapEventInstanceBattleEvent>(action.eventInstanceId, "GenBattleEventOpponent Unknown Event!");
}

[ActorActionHandleClass(typeof(SetOpponentList))]
public static class SetOpponentListHandler
{
    /// <summary>
    /// Refuses through the exception of Find; the list itself is not examined.
    /// </summary>
    [ReplayActionCheck]
    public static void Check(HandlerContext context, SetOpponentList action) => Find(context, action);

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, SetOpponentList action)
    {
        // The list is handed on as it was sent, so it can be null here.
        Find(context, action).SetOpponentList(action.opponents);
        context.PlayerData.Save();
    }

    private static MapEventInstanceBattleEvent Find(HandlerContext context, SetOpponentList action) =>
        context.GetMapEvent<MapEventInstanceBattleEvent>(action.eventInstanceId, "SetOpponentList Unknown Event!");
}

[ActorActionHandleClass(typeof(SetLastPlayerTeam))]
public static class SetLastPlayerTeamHandler
{
    /// <summary>
    /// Only the event is looked up; the uids play no part in the check.
    /// </summary>
    [ReplayActionCheck]
    public static void Check(HandlerContext context, SetLastPlayerTeam action) => Find(context, action);

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, SetLastPlayerTeam action)
    {
        // Uids are noted, not the sharks themselves, so whoever reads them has to look the sharks
        // up.
        Find(context, action).SetLastPlayerTeam(action.playerTeam);
        context.PlayerData.Save();
    }

    private static MapEventInstanceBattleEvent Find(HandlerContext context, SetLastPlayerTeam action) =>
        context.GetMapEvent<MapEventInstanceBattleEvent>(action.eventInstanceId, "SetLastPlayerTeam Unknown Event!");
}
