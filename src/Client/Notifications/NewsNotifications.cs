using Dorvane.BaseGame.Core.Utils;
using Vantor;

namespace ZOLT;

/// <summary>Words that a developer has sent to everybody.</summary>
public sealed class DefaultNotification(string? playerName, string? text)
    : Notification(Type.Cheat, "Family", TextMarkup.Plain($"{playerName}:{text}"));

/// <summary>Another player has bred a rare shark.</summary>
public sealed class GetSharkNotification(string? playerName, Breed breed) : Notification(
    Type.GetShark,
    "WorldBreedingGot",
    LumentaLocalization.TryGet("BROADCAST_MESSAGE_SHARKNEWS_1", Player(playerName), ("STARNUM", breed.Star), Species(breed)));

/// <summary>Another player has completed a family.</summary>
public sealed class CollectFamilyNotification(string? playerName, FamilyChestConfigItem family) : Notification(
    Type.CollectFamily,
    "Family",
    LumentaLocalization.TryGet(
        "BROADCAST_MESSAGE_SHARKNEWS_2",
        Player(playerName),
        ("FAMILYNAME", LumentaLocalization.TryGet("FAMILYNAME_" + family.family_tag.ToUpperInvariant()))));

/// <summary>An event has begun. Whoever comes long after that finds it where it takes place.</summary>
public abstract class EventStartNotification(Notification.Type type, string configKey, string nameKey) : Notification(
    type, configKey, LumentaLocalization.TryGet("BROADCAST_MESSAGE_EVENT_START", ("EVENTNAME", LumentaLocalization.TryGet(nameKey))))
{
    public override int Patience => (int)(StartTime + base.Patience - TimeUtil.ServerTime);
}

/// <summary>An event of the day has begun.</summary>
public sealed class ReefEventStartNotification(string nameKey) : EventStartNotification(Type.ReefEventStart, "DailyEvent", nameKey)
{
    public override void Callback() => FeaturePages.PopUp(PageEnum.MAPEVENT_HUD_CONTAINER);
}

/// <summary>An adventure has appeared on the arena's globe.</summary>
public sealed class BattleEventStartNotification(MapEventInstance mapEvent)
    : EventStartNotification(Type.BattleEventStart, "MapEvent", mapEvent.StorySlotConfig.name_loc)
{
    public override void Callback()
    {
        if (mapEvent.Point is { } point)
        {
            AppFacade.Instance.SendMessageCommand(
                NotiConst.ARENA_FOCUS_CAMERA, new ArenaWorldFocusData(ArenaWorldFocusData.Type.Event, point.AreaId, point.Slot));
        }
    }
}
