/*
 * Triggers game events from the console by sending messages, calling managers or running game
 * actions. Actions pass through Run, which warns in the log when the rules refuse them. The party,
 * notification and bus commands have methods of their own, because they take several steps or need
 * prepared data.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Essential.Accounts;
using Dorvane.BaseGame.Essential.Messages;
using ZOLT.Client;
using ZOLT.GameAction;
using ZOLT.GameAction.Party;
using ZOLT.GameAction.Tutorial;

namespace ZOLT;

/// <summary>Commands that make things happen as if the game had come to them by itself.</summary>
internal static class GameCheat
{
    public static void Register(ConsoleCommands commands)
    {
        commands["cn"] = _ => LumentaLocalization.Setlangeuage(Lang.ChineseSimplified);
        // Sets the counter to 0 only if it is null, so repeating the command does not start the
        // order again.
        commands["hint.ordered"] = line => LoadingPageManager.Of(line.Engine).NextOrderedHint ??= 0;
        commands["reboot"] = line => line.Send(NotiConst.CLIENT_DISCONNECTED, "Cheat reboot");
        commands["gameplaybus.flag"] = SetBusFlag;
        commands["landscape"] = line => line.Send(NotiConst.ORIENTATION_CHANGED, DeviceOrientation.LandscapeRight);
        commands["echo"] = AnnounceRequest;
        commands["clan"] = line => line.Manager<ClanManager>(ManagerName.ClanManager).Messages.Inited = true;
        commands["party.start"] = GoToParty;
        // Without an argument Text is empty, and the action still runs with that empty ID. The two
        // "ua" commands below behave alike.
        commands["coupon.add"] = line => Run(line, new ExchangeTutorialCoupon { couponID = line.Text });
        commands["ua.apcd"] = line => Run(line, new UpdateGroupCDataAction { Data = line.Text });
        commands["ua.fbdl"] = line => Run(line, new UpdateGroupFDataAction { Data = line.Text });
        commands["murder"] = line => Run(line, new EatHuman());
    }

    private static void Run(ConsoleLine line, BaseAction action)
    {
        // A refusal is logged and not thrown, so a caller with several steps, such as GoToParty,
        // carries on after it.
        if (!line.Manager<RemoteManager>(ManagerName.Remote).GameActions.TryRunAction(action))
        {
            line.Engine.Log.Warning($"The rules refuse \"{line.Name}\" now.");
        }
    }

    /// <summary>Sets out for the player's party; who has none gets one that is ready at once.</summary>
    private static void GoToParty(ConsoleLine line)
    {
        // Takes the first party in the configuration that is open at the player's level. If none
        // is open, this step is skipped and the method goes on.
        if (DataManager.PartyStatus!.GetActiveParty() is null
            && DataManager.ConfigParty.GetAll().Find(static kind => kind.IsOpenTo(DataManager.PlayerStatus!.Level)) is { } open)
        {
            Run(line, new PrepareParty { partyId = open.id });
        }

        // Has the same form as the typed line "party.prepare:0", with the name repeated as the
        // first argument.
        Run(line, new Cheat { command = "party.prepare", args = ["party.prepare", "0"] });
        // The active party is read again, since the actions above may have changed it. If there is
        // still none, an empty PartyData goes to the scene.
        line.Manager<PartyManager>(ManagerName.Party).GoToPartyScene(DataManager.PartyStatus.GetActiveParty() ?? new PartyData());
    }

    /// <summary>
    /// Schedules a notification with fixed sample values for the current server time; the command's
    /// arguments are not read.
    /// </summary>
    private static void AnnounceRequest(ConsoleLine line) => line.Manager<NotificationManager>(ManagerName.Notification).ScheduleNotification(
        Notification.Type.BorrowSharkWorldWide,
        TimeUtil.ServerTime,
        "asdf",
        new PlayerMessage
        {
            properties = new() { ["SharkBreedId"] = "100001", ["RoleName"] = "asdf", ["ProfileId"] = "1234", ["SessionId"] = "4321" },
        });

    /// <summary>Raises a flag that holds requests back and queues one, or lowers it, so that the request runs.</summary>
    private static void SetBusFlag(ConsoleLine line)
    {
        // Any other word, or none, does nothing and logs nothing.
        if (line.Text is not ("add" or "remove"))
        {
            return;
        }

        bool isRaised = line.Text == "add";
        // The flag must be up before the request is made, or nothing would hold the request back.
        // "remove" stops after lowering it.
        line.Game.facade.SetBusFlag(GameplayBusGameplayState_Flag.eFlag.ARENA_FLYING_KEY_ANIMATION, isRaised);
        if (isRaised)
        {
            // The hint is sent from the callback, so its appearance shows that the bus has run the
            // request.
            line.Game.facade.AskBus(
                "DebugPageClearNoSpecificEvent", "Debug the GameplayBus Request system , there will be a hint popup when you remove the flag!",
                () => line.Send(NotiConst.SHOW_HINT, "GameplayBus Reuquest action executed!"));
        }
    }
}
