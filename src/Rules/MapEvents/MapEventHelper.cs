using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>When and where the events of a story may come.</summary>
public static class MapEventHelper
{
    /// <summary>The group of stories that run beside each other.</summary>
    private const int NoMutex = 999;

    /// <summary>The sharks that could take part in an event: all grown ones, in the player's order.</summary>
    public static List<FishData> GetTargetFishes(PlayerData playerData) => playerData.GetFishes().GetAdults();

    /// <param name="checkMutex">Stories of one group exclude each other.</param>
    public static bool CanCreate(MapEventStoryConfig storyConfig, PlayerData playerData, bool checkMutex)
    {
        int playerLevel = playerData.GetPlayerStatus().Level;
        int tier = playerData.GetArena().Tier;
        return storyConfig.enable >= 1
            && (!storyConfig.HasFlag(MapEventStoryConfig.eFlag.FLAG_CONDITION_PLAYER_LEVEL_G)
                || (playerLevel >= storyConfig.condition_player_level
                    && (storyConfig.condition_player_level_max <= 0 || playerLevel <= storyConfig.condition_player_level_max)))
            && (!storyConfig.HasFlag(MapEventStoryConfig.eFlag.FLAG_CONDITION_TIER_G)
                || tier >= storyConfig.condition_arena_tier)
            && (!storyConfig.HasFlag(MapEventStoryConfig.eFlag.FLAG_CONDITION_TIER_E)
                || tier == storyConfig.condition_arena_tier)
            && (!checkMutex || storyConfig.story_mutex == NoMutex || !IsGroupRunning(storyConfig, playerData));
    }

    /// <summary>The place of a story's next event; null when there is none.</summary>
    /// <param name="freePoints">Where it may go if its place is not fixed; null for all free points.</param>
    /// <remarks>Whether a fixed place is taken is for the caller to see.</remarks>
    public static MapEventPoint? GetMapPosition(
        MapEventStoryConfig storyConfig,
        MapEventStorySlotConfig slotConfig,
        PlayerData playerData,
        List<MapEventPoint>? freePoints = null)
    {
        List<int> explored = playerData.GetArena().Explorations;
        int area = slotConfig.area_id;
        if (storyConfig.condition_arena_tier >= 0)
        {
            if (explored.Count == 0)
            {
                return null;
            }

            area = explored[Math.Min(storyConfig.condition_arena_tier, explored.Count - 1)];
        }

        if (area >= 0)
        {
            return new MapEventPoint { AreaId = area, Slot = slotConfig.slot_id };
        }

        List<MapEventPoint> fitting = (freePoints ?? playerData.GetMapEvent().GetFreeEventPoints(slotConfig.slot_id > 1))
            .FindAll(point => point.Slot == slotConfig.slot_id);
        return fitting.Find(point => explored.Contains(point.AreaId)) ?? fitting.FirstOrDefault();
    }

    private static bool IsGroupRunning(MapEventStoryConfig storyConfig, PlayerData playerData) =>
        playerData.GetMapEvent().GetWithCondition(running =>
            running.StoryId != storyConfig.story_id && running.StoryConfig.story_mutex == storyConfig.story_mutex) is not null;
}
