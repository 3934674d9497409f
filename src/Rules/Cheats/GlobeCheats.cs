using System.Globalization;
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.GameAction;

/// <summary>Commands for the arena and for the adventures on its globe.</summary>
internal static class GlobeCheats
{
    private const int Soon = 60;

    public static void Register(Dictionary<string, Action<CheatCommand>> commands)
    {
        commands["arena.tier"] = SetTier;
        commands["arena.tierscore"] = command =>
        {
            ArenaProxy arena = command.Context.PlayerData.GetArena();
            arena.SetScore(arena.GetRoomConfig().score + command.Number(1), command.Context.ActionTime);
        };
        commands["arena.chestprogress"] = command => command.Context.PlayerData.GetArena().ChestClaimProgress = command.Number(1);
        commands["arena.chestrefresh"] = command =>
            command.Context.PlayerData.GetArena().ForceSetChestGeneratedTimeStamp(In(command, command.Number(1)));
        commands["arena.subschestprogress"] = command => command.Context.PlayerData.GetArena().DeluxeChestClaimProgress = command.Number(1);
        commands["arenagacha.clear"] = command => command.Context.PlayerData.GetArenaGacha().CheatClear();
        commands["mapevent.refresh"] = command => Events(command).CheatRefresh(command.Context.ActionTime, In(command, command.Number(1, otherwise: Soon)));
        commands["mapevent.progress"] = command => Events(command).CheatProgress(command.Context.ActionTime, In(command, command.Number(1, otherwise: Soon)));
        commands["mapevent.expire"] = command => Events(command).CheatExpire(In(command, command.Number(1, otherwise: Soon)));
        commands["mapevent.winpoint"] = command =>
        {
            foreach (MapEventInstanceBattleEvent e in Events(command).GetAll().OfType<MapEventInstanceBattleEvent>())
            {
                e.SetWinPoint(command.Number(1, otherwise: 0));
            }
        };
        commands["story.create"] = command => CreateStory(command, command.Text(1));
        commands["boss.hp"] = command =>
        {
            foreach (MapEventInstanceBossFightEvent e in Events(command).GetAll().OfType<MapEventInstanceBossFightEvent>())
            {
                e.UpdateBossHp(command.Number(1));
            }
        };
    }

    private static MapEventProxy Events(CheatCommand command) => command.Context.PlayerData.GetMapEvent();

    private static long In(CheatCommand command, int seconds) => command.Context.ActionTime + seconds;

    private static void SetTier(CheatCommand command)
    {
        int tier = command.Number(1);
        ArenaConfig table = command.Context.GameConfigCollection.GetArenaConfig();
        if (tier < 0 || tier > table.GetMaxTier())
        {
            throw new ValidationException(tier < 0
                ? string.Create(CultureInfo.InvariantCulture, $"invalid target tier value: {tier}")
                : string.Create(CultureInfo.InvariantCulture, $"overflow maximum tier: {table.GetMaxTier()}"));
        }

        ArenaProxy arena = command.Context.PlayerData.GetArena();
        arena.SetScore(table.Get(tier)!.score, command.Context.ActionTime);
        (arena.WinToday, arena.LoseToday, arena.LoseTodayCurrentTier) = (0, 0, 0);
    }

    /// <summary>Puts the beginning of a story on the globe, whatever speaks against it.</summary>
    private static void CreateStory(CheatCommand command, string storyId)
    {
        PlayerData player = command.Context.PlayerData;
        if (command.Context.GameConfigCollection.GetMapEventConfig().GetStoryConfig(storyId) is { } story
            && story.GetStartSlotConfig() is { } slot
            && MapEventHelper.GetMapPosition(story, slot, player) is { } point
            && command.Context.GameConfigCollection.GetMapEventFactory().CreateEvent(command.Context.PlayerID, player, command.Context.ActionTime, storyId, slot.event_id, point) is { } created)
        {
            player.GetMapEvent().OnEventCreated(created, command.Context.Tessel);
        }
    }
}
