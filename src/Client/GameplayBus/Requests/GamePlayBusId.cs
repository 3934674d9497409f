/*
 * Ties callers to profile records: GameplayBusRequestProfile.Find looks a request up by such an
 * id, and where no record is found the request is logged as an error and not queued. Changing a
 * value therefore means changing its record's name too.
 */
namespace ZOLT;

/// <summary>Ids of request profiles that several places name.</summary>
public static class GamePlayBusId
{
    public const string IapPopUp = "IapPopUp";
    public const string EventBoard = "EventBoard";
    public const string MapStoryEndPopUp = "MapStoryEndPopUp";
    public const string QuestCompletePopUp = "QuestCompletePopUp";
    public const string QuestRecommend = "QuestRecommend";
    public const string PageClear = "PageClear";
    public const string DailyLogin = "DailyLogin";
    public const string SystemParty = "SystemParty";
    public const string ProsperityChoice = "ProsperityChoice";
    public const string MondayLuckyDraw = "MondayLuckyDraw";
    public const string ArenaLevelUp = "ArenaLevelUp";
    public const string FoodRush = "FoodRush";
    public const string PlayerLevelUp = "PlayerLevelUp";
}
