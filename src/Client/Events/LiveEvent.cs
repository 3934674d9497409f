using Dorvane.BaseGame.Core.Activity;
using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Essential.LiveEvents;
using ZOLT.Client;

namespace ZOLT;

/// <summary>An event that the server has announced. Its windows come again and again.</summary>
public abstract class LiveEvent(LiveEventItem item) : BaseEvent
{
    public LiveEventItem LiveEventItem => item;

    /// <summary>Tells the event from others of its type in marks of what the player has read.</summary>
    public string LiveEventKey => $"{item.EventType}_{item.EventId}";

    /// <remarks>Windows open by the player's own clock. Named after it, a run is no news again for who travels.</remarks>
    public override string EventInstanceID =>
        $"{DataManager.ProfileId}_{EventTypeID}_{(GetWindow() is { } window ? PlayerDay.LocalTimeAt(window.Start) : 0)}";

    public override bool IsStarted => item.IsActive(Now, DataManager.PlayerTimeZone);

    protected static long Now => TimeUtil.ServerTime;

    public override long GetWaitSeconds() => !IsStarted && GetWindow() is { } next ? next.Start - Now : 0;

    public override long GetLeftSeconds() => IsStarted && GetWindow() is { } window ? window.End - Now : 0;

    /// <summary>The window that is open, else the next one.</summary>
    public virtual (long Start, long End)? GetWindow() =>
        item.GetCurrentActivityDuration(Now, out long start, out long end, DataManager.PlayerTimeZone)
        || item.GetNextActivityDuration(Now, out start, out end, DataManager.PlayerTimeZone)
            ? (start, end)
            : null;
}

/// <summary>A bonus on what the player does every day.</summary>
public sealed class DailyEvent : LiveEvent
{
    private static readonly Dictionary<BaseEventType, (string Key, string Icon, Func<LiveEventItem, int> Bonus)> Kinds = new()
    {
        [BaseEventType.EarlyShark] = ("EVENT_DAILY_EARLY_SHARK", "food", DailyEventHelper.GetEventHarvestBonus),
        [BaseEventType.HappyBreedingPromotion] = ("EVENT_DAILY_HAPPY_BREEDING", "egg", DailyEventHelper.GetEventCostDiscount),
        [BaseEventType.HappyFeeding] = ("EVENT_DAILY_HAPPY_FEEDING", "star", DailyEventHelper.GetEventBonusPossibility),
        [BaseEventType.HappyTraining] = ("EVENT_DAILY_HAPPY_TRAINING", "energy", DailyEventHelper.GetEventCostDiscount),
    };

    private readonly (string Key, string Icon, Func<LiveEventItem, int> Bonus) kind;

    public DailyEvent(BaseEventType type, LiveEventItem item)
        : base(item)
    {
        if (item.Activities is not [{ } first, ..])
        {
            throw new InvalidDataException("LiveEventItem.Activities is empty");
        }

        if (first.ActivityType != ActivityDTO.Daily)
        {
            throw new InvalidDataException("HappyBreedingEvent should use DailyActivity");
        }

        if (type == BaseEventType.HappyTraining)
        {
            DailyEventHelper.GetEventTimes(item); // fails now if it is missing, not at the first training
        }

        (EventType, kind) = (type, Kinds[type]);
        Bonus = kind.Bonus(item);
    }

    public static IEnumerable<BaseEventType> Types => Kinds.Keys;

    public override BaseEventType EventType { get; }

    /// <summary>Percent.</summary>
    public int Bonus { get; }

    public override string NameLoc => kind.Key + "_TITLE";

    public override string DescLoc => kind.Key + "_DESC";

    public override (string Name, object? Value)[] LocParameter => [("NUM", Bonus)];

    public override string Icon => kind.Icon;

    public override bool LeadsSomewhere => false;

    /// <summary>The card that announces it can be touched: the list of events says what it brings.</summary>
    public override void Go() => FeaturePages.PopUp(PageEnum.MAPEVENT_HUD_CONTAINER);
}

/// <summary>Lets the player breed a species that is not to be had otherwise.</summary>
public sealed class ExclusiveBreedingEvent(LiveEventItem item) : LiveEvent(item)
{
    public override BaseEventType EventType => BaseEventType.ExclusiveBreeding;

    public override bool LeadsSomewhere => GetRecipes().Count > 0;

    public override string NameLoc => "EVENT_TYPE_BREEDING";

    public override string DescLoc => "EVENT_TYPE_BREEDING_DES";

    public override (string Name, object? Value)[] LocParameter =>
        [("BREEDNAME", Species is { } breed ? SharkNames.Of(breed) : "")];

    public override string Icon => Species is { } breed ? ItemIcons.OfShark(breed) : "egg";

    /// <summary>The window that is open; an event without windows has one, from its beginning to its end.</summary>
    public override (long Start, long End)? GetWindow() =>
        LiveEventItem.GetCurrentActivityDuration(Now, out long start, out long end, DataManager.PlayerTimeZone)
            ? (start, end)
            : (LiveEventItem.BeginTimestamp, LiveEventItem.EndTimestamp);

    /// <summary>It runs, and has a species for the player's level. Throws when anything is missing that pages and nests will read.</summary>
    public bool CheckValid()
    {
        foreach (string breedId in ExclusiveBreedingEventHelper.GetAllBreedIDs(LiveEventItem))
        {
            DataManager.Breeds.Get<Breed>(breedId);
            ExclusiveBreedingEventHelper.GetBreedingCostDelta(LiveEventItem, breedId);
        }

        return ExclusiveBreedingEventHelper.IsValidForCurrentLevel(LiveEventItem, DataManager.PlayerStatus!.Level) && IsStarted;
    }

    /// <summary>The species that the player has got; before that the one that he would get.</summary>
    public string? GetAvailableBreedID() =>
        ExclusiveBreedingEventHelper.GetAvailableBreedID(LiveEventItem, DataManager.PlayerData!)
        ?? ExclusiveBreedingEventHelper.GetAllBreedIDs(LiveEventItem)
            .ElementAtOrDefault(ExclusiveBreedingEventHelper.GetUtmostIndexForCurrentLevel(LiveEventItem, DataManager.PlayerStatus!.Level) - 1);

    private Breed? Species => GetAvailableBreedID() is { } id ? DataManager.Breeds.Get<Breed>(id) : null;

    /// <summary>The pairs from which that species comes.</summary>
    public List<BreedRecipe> GetRecipes() =>
        GetAvailableBreedID() is { } child ? DataManager.BreedRecipes.GetRecipes(child, EventTypeID).FindAll(static recipe => recipe.Recommended) : [];

    public override void Go() =>
        FeaturePages.PopUp(PageEnum.MAPEVENT_BREEDING_EVENT_DETAIL, PageAnimationType.SHOW_FROM_RIGHT, new SimpleObject<ExclusiveBreedingEvent>(this));
}
