namespace ZOLT;

/// <summary>The order in which the game's global managers come to life. Those that the game does not have are passed over.</summary>
internal static class StartUpManagers
{
    /// <summary>Before anything is loaded.</summary>
    public static readonly string[] First = [ManagerName.Orientation, ManagerName.SceneSwitch, ManagerName.EventSystem];

    /// <summary>Before the login.</summary>
    public static readonly string[] BeforeLogin =
    [
        ManagerName.Audio, ManagerName.Login, ManagerName.SocialBind, ManagerName.Battle, ManagerName.Arena, ManagerName.Trial,
        ManagerName.ClanManager, ManagerName.Chat, ManagerName.GameplayBusManager, ManagerName.Tutorial, ManagerName.Time,
        ManagerName.Remote, ManagerName.PlayerMessage,
    ];

    /// <summary>When the player's records are there.</summary>
    public static readonly string[] AfterLogin =
    [
        ManagerName.Quest, ManagerName.Iap, ManagerName.Social, ManagerName.MultiplayerSyncManager, ManagerName.SocialTrain,
        ManagerName.Produce, ManagerName.LiveEventSystemManager, ManagerName.FishActivityManager, ManagerName.PromotionPacks,
        ManagerName.Tick, ManagerName.Notification, ManagerName.DailyEvent, ManagerName.SchedulePage, ManagerName.Tournament,
        ManagerName.Restore, ManagerName.ShopPromotion, ManagerName.Party, ManagerName.MondayLuckyDraw, ManagerName.Mail,
        ManagerName.FoodRush,
    ];

    /// <summary>They live as long as the village's scene.</summary>
    public static readonly string[] OfVillage =
    [
        ManagerName.PutBuilding, ManagerName.Building, ManagerName.VillageTouch, ManagerName.CameraManager, ManagerName.SceneUIManager,
        ManagerName.VillageSharkManager, ManagerName.BuildingBehaviour, ManagerName.LogicTerrain,
    ];

    /// <summary>They begin with the first village, and stay.</summary>
    public static readonly string[] WithVillage = [ManagerName.Ads];

    /// <summary>All that no list names come after those that the login brings.</summary>
    public static string[] Others =>
        [.. GameClasses.Managers.Keys.Except([.. First, .. BeforeLogin, .. AfterLogin, .. OfVillage, .. WithVillage]).Order(StringComparer.Ordinal)];

    public static void Add(AppFacade facade, string[] keys)
    {
        foreach (string key in keys)
        {
            facade.AddManager(key);
        }
    }
}
