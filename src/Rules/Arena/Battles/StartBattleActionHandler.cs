/*
 * Starts a battle and tells the rest of the player's data about it. Check makes sure that the
 * player's side can be read; PreHandle then records a BattleGame with copies of both sides, moves
 * quests and the map event forward, saves, and reports the start. BattleSides reads the sides for
 * both steps, and StartBattleActionHelper holds the effects on map events and quests. PreHandle
 * also leaves a flag in the shared handler context that says whether the opponent should be
 * validated.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.GameAction.Battle;

[ActorActionHandleClass(typeof(StartBattle))]
public static class StartBattleActionHandler
{
    /// <remarks>Any battle may start at any time; it only needs somebody to fight.</remarks>
    [ReplayActionCheck]
    public static void Check(HandlerContext context, StartBattle action)
    {
        BreedRepository breeds = context.GameConfigCollection.GetBreedRepository();
        // Later steps rest on both conditions. Track casts the player's side to ArenaPlayer, and
        // UpdateBattleQuestsProgress fetches the breed of each shark with Get, while Find here
        // returns null for an unknown one and so turns it into a validation error before anything
        // is recorded.
        if (action.player is not ArenaPlayer player
            || BattleSides.SharksOf(player).Exists(shark => breeds.Find<Breed>(shark.BreedId) is null))
        {
            throw new ValidationException("start battle without a player's team!");
        }
    }

    /// <returns>The <see cref="BattleGame"/>.</returns>
    [ReplayActionPreHandle]
    public static object PreHandle(HandlerContext context, StartBattle action)
    {
        PlayerData player = context.PlayerData;
        // The steps below work with the game that NewBattleGame returns. Its session id ties the
        // analytics events of this battle together.
        BattleGame game = player.GetBattleStatus().NewBattleGame(new BattleGame
        {
            BattleSession = player.GetUidCounter().GenerateNewUid(context.PlayerID, GameDataType.Arena),
            BattleStartTime = context.ActionTime,
            Mode = action.mode,
            EventInstanceId = action.eventInstanceId,
            Player = BattleSides.Copy(action.player, context),
            Opponent = BattleSides.Copy(action.opponent, context),
        });
        player.GetDailyQuest().UpdateQuestProgress(DailyQuestConfig.Type.JOIN_BATTLE, 1);
        player.GetMilestoneQuest().UpdateQuestProgress(MilestoneQuestConfig.Type.JOIN_BATTLE, 1);
        // Null when the battle names no event or the event is not found. The event steps are then
        // skipped and Track reports 0 as the event id.
        MapEventInstance? mapEvent = BattleSides.FindMapEvent(player, game);
        if (mapEvent is not null)
        {
            // Runs before TrackMapEvent, so the reported event values are those after joining and
            // after a boss fight has been counted.
            StartBattleActionHelper.HandleMapEvent(action, mapEvent, context.ActionTime);
            player.GetDailyQuest().UpdateQuestProgress(DailyQuestConfig.Type.JOIN_MAP_EVENT, (int)mapEvent.EventType);
            player.GetMilestoneQuest().UpdateQuestProgress(MilestoneQuestConfig.Type.JOIN_MAP_EVENT, (int)mapEvent.EventType);
            TrackMapEvent(context, game, mapEvent);
        }

        // The breeds come from the recorded copy of the side. Two sharks of one breed give its id
        // twice.
        StartBattleActionHelper.UpdateBattleQuestsProgress(
            BattleSides.SharksOf(game.Player).ConvertAll(shark => shark.BreedId), player);
        player.Save();
        // Written for every mode, true for NORMAL alone, so a later reader of the context finds
        // the key in the other modes too.
        context.SharedHandlerContext["shouldValidateOpponent"] = action.mode == BattleGame.BattleMode.NORMAL;
        Track(context, action, game, mapEvent?.EventId ?? 0);
        return game;
    }

    /// <summary>
    /// Sent in addition to battle_start, with the same battle_start_id, so the two events can be
    /// matched.
    /// </summary>
    private static void TrackMapEvent(HandlerContext context, BattleGame game, MapEventInstance mapEvent) =>
        context.Tessel.NewSigmaGroupWaveBuilder()
            .AddName("mapevent_start_battle")
            .AddNumber("tier_level", context.PlayerData.GetArena().Tier)
            .AddNumber("event_process", mapEvent.ProcessValue)
            .AddNumber("mapevent_id", mapEvent.EventId)
            .AddString("mapevent_uid", mapEvent.InstanceId)
            .AddString("battle_start_id", game.BattleSession)
            .AddString("mapevent_type", mapEvent.EventType.ToString())
            .Build();

    private static void Track(HandlerContext context, StartBattle action, BattleGame game, int mapEventId)
    {
        ArenaProxy arena = context.PlayerData.GetArena();
        // Null for a missing opponent and for one that is not an ArenaPlayer. Such an opponent is
        // reported with is_player 0 and both scores 0, while its id still comes from the action,
        // or is empty if there is no opponent.
        ArenaPlayer? opponent = action.opponent as ArenaPlayer;
        context.Tessel.NewSigmaGroupWaveBuilder()
            .AddName("battle_start")
            .AddString("battle_start_id", game.BattleSession)
            .AddNumber("tier_level", arena.Tier)
            .AddNumber("sea_area_id", arena.CurrentExploration)
            .AddNumber("shark_power_dynamic", action.playerTeamPowerDynamic)
            .AddNumber("shark_power", action.playerTeamPower)
            .AddNumber("battle_score", arena.CurrentScore)
            .AddNumber("weighting_score", ((ArenaPlayer)action.player!).weight_score)
            .AddNumber("is_player", opponent?.type == ArenaPlayer.Type.EPLAYER ? 1 : 0)
            .AddString("profile_uid_oppenent", action.opponent?.Id ?? "")
            .AddNumber("battle_score_opponent", opponent?.score ?? 0)
            .AddNumber("weighting_score_opponent", opponent?.weight_score ?? 0)
            .AddString("shark_power_opponent", action.opponentTeamPower.ToString())
            .AddNumber("mapevent_id", mapEventId)
            .AddString("event_id", "")
            .Build();
    }
}

/// <summary>What the start of a battle means to its map event and to quests.</summary>
public static class StartBattleActionHelper
{
    /// <summary>The first battle joins the event; each fight with a boss counts for the day.</summary>
    public static void HandleMapEvent(StartBattle action, MapEventInstance mapEvent, long actionTime)
    {
        // The guard keeps a second battle in the same event from joining it again.
        if (!mapEvent.IsJoined())
        {
            mapEvent.JoinEvent(null, actionTime);
        }

        // This part is not tied to joining: the first fight with a boss both joins the event and
        // counts for the day, and later ones just count.
        if (mapEvent is MapEventInstanceBossFightEvent bosses)
        {
            // Stores the ids of the sharks themselves, not of their breeds, and replaces the team
            // of the previous fight.
            bosses.SetLastPlayerTeam(BattleSides.SharksOf(action.player).ConvertAll(shark => shark.Id));
            bosses.AddFightCountToday(actionTime);
        }
    }

    /// <summary>Tells the quests who fights.</summary>
    public static void UpdateBattleQuestsProgress(List<string> breedIds, PlayerData playerData)
    {
        // With nobody fighting there are no classes or stars to report, so the quests are not
        // called with empty lists.
        if (breedIds.Count == 0)
        {
            return;
        }

        // The lists keep one entry per shark, in team order and with duplicates: stars of 2, 2 and
        // 3 are passed as 2, 2, 3. Quests that compare the whole team, such as
        // JOIN_BATTLE_ALL_SAME_STAR, need the full list rather than the distinct values.
        List<Breed> breeds = breedIds.ConvertAll(playerData.GameConfigCollection.GetBreedRepository().Get<Breed>);
        List<string> classes = breeds.ConvertAll(breed => breed.SharkClass);
        List<int> stars = breeds.ConvertAll(breed => breed.Star);
        DailyQuestProxy daily = playerData.GetDailyQuest();
        MilestoneQuestProxy milestones = playerData.GetMilestoneQuest();
        daily.UpdateQuestProgress(DailyQuestConfig.Type.USE_SHARK_TYPE_IN_BATTLE, classes);
        milestones.UpdateQuestProgress(MilestoneQuestConfig.Type.USE_SHARK_TYPE_IN_BATTLE, classes);
        daily.UpdateQuestProgress(DailyQuestConfig.Type.USE_SHARK_OF_STAR_IN_BATTLE, stars);
        milestones.UpdateQuestProgress(MilestoneQuestConfig.Type.USE_SHARK_OF_STAR_IN_BATTLE, stars);
        // The last two kinds exist for milestones here; the daily quests are not told of them.
        milestones.UpdateQuestProgress(MilestoneQuestConfig.Type.USE_SHARK_IN_BATTLE, breedIds);
        milestones.UpdateQuestProgress(MilestoneQuestConfig.Type.JOIN_BATTLE_ALL_SAME_STAR, stars);
    }
}

/// <summary>
/// Reads a side of a battle whatever its kind. A null side, one that is not an ArenaPlayer and one
/// without shark data all give an empty list. Empty places are dropped, so places of A, null, B
/// give A, B, and an index in the result is not a place in the team. Copy duplicates an ArenaPlayer
/// and hands back any other side as the same object.
/// </summary>
public static class BattleSides
{
    /// <summary>The sharks of a side; a boss has none.</summary>
    public static List<FishData> SharksOf(ArenaParticipable? side) =>
        (side as ArenaPlayer)?.sharkData?.battleFishes.FindAll(shark => shark is not null) ?? [];

    /// <summary>A side as it enters the battle: whatever becomes of its sharks, the record of the battle stays.</summary>
    public static ArenaParticipable? Copy(ArenaParticipable? side, HandlerContext context) =>
        side is ArenaPlayer player ? player.Copy(context.GameConfigCollection) : side;

    /// <summary>The map event that a battle belongs to, while it lasts.</summary>
    public static MapEventInstance? FindMapEvent(PlayerData player, BattleGame? game) =>
        string.IsNullOrEmpty(game?.EventInstanceId) ? null : player.GetMapEvent().GetByInstanceId(game.EventInstanceId);
}
