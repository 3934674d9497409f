/*
 * Registers commands that change the player's map events and land marks. The entries reach the
 * events through Events, or through All when they want a single type of event. IfGiven guards the
 * entries that must not run without an argument, while the others fall back to a default such as
 * the minute in Soon. CreateStory and EndStory save the player themselves; the other entries make
 * no call to Save.
 */
using Dorvane.BaseGame.Core.World;
using static ZOLT.GameAction.CheatCommand;

namespace ZOLT.GameAction;

/// <summary>Commands for the adventures and land marks on the arena's globe.</summary>
internal static class GlobeCheats
{
    public static void Register(Dictionary<string, Action<CheatCommand>> commands)
    {
        commands["mapevent.refresh"] = command => Events(command).CheatRefresh(command.Context.ActionTime, command.Soon);
        commands["mapevent.progress"] = command => Events(command).CheatProgress(command.Context.ActionTime, command.Soon);
        commands["mapevent.expire"] = command => Events(command).CheatExpire(command.Soon);
        // Without an argument the win point becomes 0. The argument is read once per event, so a
        // malformed number throws only if there is a battle event.
        commands["mapevent.winpoint"] = command => All<MapEventInstanceBattleEvent>(command).ForEach(e => e.SetWinPoint(command.Number(1, otherwise: 0)));
        commands["story.create"] = IfGiven(CreateStory);
        commands["story.end"] = IfGiven(EndStory);
        commands["boss.hp"] = IfGiven(command => All<MapEventInstanceBossFightEvent>(command).ForEach(e => e.UpdateBossHp(command.Number(1))));
        commands["boss.level"] = IfGiven(command => All<MapEventInstanceBossFightEvent>(command).ForEach(e => e.Data.sessionId = command.Number(1)));
        // IfGiven lets this run only when argument 1 exists, so the one-minute default of Soon is
        // never used here.
        commands["landmark.chest"] = IfGiven(command =>
        {
            LandMarkExplorationProxy marks = command.Player.GetLandMarkExploration();
            // Marks in another state than CHEST_CD keep their time.
            marks.GetAllStatusDatas()
                .FindAll(mark => marks.GetState(mark.AreaId) == LandMarkExplorationProxy.eLandMarkExploreState.CHEST_CD)
                .ForEach(mark => mark.NextChestRefreshTimeStamp = command.Soon);
        });
        commands["landmark.end"] = IfGiven(command =>
            command.Player.GetLandMarkExploration().GetAllStatusDatas().ForEach(mark => mark.EndTime = command.Soon));
    }

    private static MapEventProxy Events(CheatCommand command) => command.Player.GetMapEvent();

    /// <summary>
    /// Events of other types are left out. The list is new but holds the same event objects that
    /// GetAll returned, so changes made through it reach them.
    /// </summary>
    private static List<T> All<T>(CheatCommand command) => [.. Events(command).GetAll().OfType<T>()];

    /// <summary>Puts the beginning of a story on the globe, whatever speaks against it.</summary>
    private static void CreateStory(CheatCommand command)
    {
        (PlayerData player, string storyId) = (command.Player, command.Text(1));
        // Each lookup needs the result of the one before. The first that gives null ends the
        // command without an error and without saving.
        if (player.GameConfigCollection.GetMapEventConfig().GetStoryConfig(storyId) is { } story
            && story.GetStartSlotConfig() is { } slot
            && MapEventHelper.GetMapPosition(story, slot, player) is { } point
            && player.GameConfigCollection.GetMapEventFactory()
                .CreateEvent(command.Context.PlayerID, player, command.Context.ActionTime, storyId, slot.event_id, point) is { } created)
        {
            // Marked before OnEventCreated is called, so that the call already sees a cheat event.
            created.IsCheatEvent = true;
            Events(command).OnEventCreated(created, command.Context.Tessel);
            player.Save();
        }
    }

    private static void EndStory(CheatCommand command)
    {
        // The filter is the story id alone, so all events that GetEvents finds for the story are
        // ended, not just its first one.
        Events(command).GetEvents(e => e.StoryId == command.Text(1)).ForEach(e => Events(command).OnEventDeleted(e, command.Context));
        command.Player.Save();
    }
}
