/*
 * Declares small player actions, each with a handler that passes its values to one of the player's
 * proxies. Flags go to the player status, the portrait frame to the avatar data, and read times to
 * the new-hint record. The frame and notification handlers also save the player, and a change of
 * frame is announced and tracked as well.
 */
using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction;

/// <summary>Remembers something that happens to a player once.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class AddPlayerFlag : ReplayAction
{
    /// <summary>A <see cref="PlayerStatus.ePlayerFlag"/>.</summary>
    [ActionParameter("flag")]
    public int flag;
}

/// <summary>
/// Takes back what AddPlayerFlag set, using the same numbers.
/// </summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class RemovePlayerFlag : ReplayAction
{
    /// <summary>A <see cref="PlayerStatus.ePlayerFlag"/>.</summary>
    [ActionParameter("flag")]
    public int flag;
}

/// <summary>Chooses the frame of the player's portrait.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class EditAvatar : ReplayAction
{
    /// <summary>0 for none.</summary>
    [ActionParameter("frame")]
    public int frame;
}

/// <summary>The player has seen the clan's notifications of a kind up to a time.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class ReadClanNotification : ReplayAction
{
    /// <summary>
    /// The member's name, such as "BorrowShark", becomes the key in the stored record, so renaming
    /// a member loses touch with times already saved.
    /// </summary>
    [ActionParameter("type")]
    public ClanNotificationLogType type;

    [ActionParameter("timestamp")]
    public long timestamp;
}

/// <summary>The player has seen the events' notifications of a kind up to a time.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class ReadEventNotification : ReplayAction
{
    /// <summary>
    /// Stored by name as well, but in a dictionary apart from the clan's, so equal names in the two
    /// enums would not collide.
    /// </summary>
    [ActionParameter("type")]
    public EventNotificationLogType type;

    [ActionParameter("timestamp")]
    public long timestamp;
}

[ActorActionHandleClass(typeof(AddPlayerFlag))]
public static class AddPlayerFlagHandler
{
    [ReplayActionPreHandle(IsAlwaysAllowed = true)]
    public static void PreHandle(HandlerContext context, AddPlayerFlag action) =>
        context.PlayerData.GetPlayerStatus().AddFlag((PlayerStatus.ePlayerFlag)action.flag);
}

[ActorActionHandleClass(typeof(RemovePlayerFlag))]
public static class RemovePlayerFlagHandler
{
    [ReplayActionPreHandle(IsAlwaysAllowed = true)]
    public static void PreHandle(HandlerContext context, RemovePlayerFlag action) =>
        context.PlayerData.GetPlayerStatus().RemoveFlag((PlayerStatus.ePlayerFlag)action.flag);
}

[ActorActionHandleClass(typeof(EditAvatar))]
public static class EditAvatarActionHandler
{
    [ReplayActionPreHandle(IsAlwaysAllowed = true)]
    public static void PreHandle(HandlerContext context, EditAvatar action)
    {
        AvatarDataProxy avatar = context.PlayerData.GetAvatarData();
        // Choosing the frame already worn ends here, before the event, the tracking and the save,
        // so a repeated request is not reported as a change.
        if (avatar.EquipedFrame == action.frame)
        {
            return;
        }

        avatar.EquipeFrame(action.frame);
        // Raised after the frame is set, so that whoever reacts to it reads the new one.
        context.PlayerData.OnPlayerDataUpdated(PlayerDataUpdateEventConst.AVATAR_CHANGE);
        // The portrait id is a constant 0, since the action carries only a frame.
        context.Tessel.NewSigmaGroupWaveBuilder()
            .AddName("portrait_frame_change")
            .AddNumber("item_id_portrait", 0)
            .AddNumber("item_id_frame", action.frame)
            .Build();
        context.PlayerData.Save();
    }
}

[ActorActionHandleClass(typeof(ReadClanNotification))]
public static class ReadClanNotificationActionHandler
{
    [ReplayActionPreHandle(IsAlwaysAllowed = true)]
    public static void PreHandle(HandlerContext context, ReadClanNotification action)
    {
        // Replaces the stored time with the given one without comparing the two, so the last
        // action handled decides.
        context.PlayerData.GetNewHint().SetClanNotificationReadTimestamp(action.type, action.timestamp);
        context.PlayerData.Save();
    }
}

[ActorActionHandleClass(typeof(ReadEventNotification))]
public static class ReadEventNotificationActionHandler
{
    [ReplayActionPreHandle(IsAlwaysAllowed = true)]
    public static void PreHandle(HandlerContext context, ReadEventNotification action)
    {
        // As with the clan's times, the value comes from the action and not from
        // context.ActionTime.
        context.PlayerData.GetNewHint().SetEventNotificationReadTimestamp(action.type, action.timestamp);
        context.PlayerData.Save();
    }
}
