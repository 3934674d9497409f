using ZOLT.Client;

namespace ZOLT;

/// <summary>A line of news for the banner. Its kind says what it reads, when it may show and where a tap leads.</summary>
public abstract class Notification : BaseObject
{
    private readonly ScrollingMessageConfigTypeElement config;
    private readonly NotificationSetting config2;

    /// <param name="configKey">Its row in the table of banners and in the <see cref="NotificationSettings"/>.</param>
    protected Notification(Type type, string configKey, string localization)
    {
        (this.type, Localization) = (type, localization);
        config = DataManager.ConfigScrollingMessage.GetTypeConfig(configKey);
        config2 = NotificationSettings.Instance.Get(configKey);
    }

    /// <summary>The server's broadcasts know the kinds by these names.</summary>
    public enum Type
    {
        Cheat = 0,
        SkipTraining = 1,
        SkipBreeding = 2,
        SkipMapEvent = 3,
        RequestFood = 4,
        DonateFood = 5,
        BorrowSharkClan = 6,
        ReceiveBreedingHelpClan = 7,
        BorrowSharkWorldWide = 8,
        ReceiveBreedingHelpWorldWide = 9,
        BattleEventStart = 10,
        ReefEventStart = 11,
        GetShark = 12,
        CollectFamily = 13,
    }

    public Type type { get; }

    /// <summary>The finished text; what players wrote is in it letter for letter.</summary>
    public string Localization { get; }

    /// <summary>When the news happened.</summary>
    public long StartTime { get; set; }

    /// <summary>Lower comes first.</summary>
    public int Priority => config.message_priority;

    /// <summary>Seconds on the screen.</summary>
    public float ShowingTime => config.message_show_time;

    /// <summary>Seconds that it waits for its turn before it is no news any more.</summary>
    public virtual int Patience => config.message_duration;

    public IReadOnlyList<SceneType> AvailableScenes => config2.scenes;

    public bool Clickable => config2.clickable;

    public virtual bool CanShow() => true;

    /// <summary>What a tap does.</summary>
    public virtual void Callback()
    {
    }

    protected static (string, object?) Player(string? name) => ("PLAYERNAME", Vantor.TextMarkup.Plain(name));

    protected static (string, object?) Species(Breed breed) => ("BREEDNAME", SharkNames.Of(breed));
}
