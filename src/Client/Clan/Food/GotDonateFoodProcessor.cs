using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Essential.Messages;
using static ZOLT.DonateFoodReceiptMsgProps;

namespace ZOLT;

/// <summary>Takes the food that members give. What came while the player was away is gathered on a page; later gifts run through the banner.</summary>
public sealed class GotDonateFoodProcessor : PlayerMessageProcessor
{
    /// <summary>Seconds between two banners.</summary>
    private const float NotificationCoolDown = 60;

    /// <summary>Seconds that the page waits for more; the first gifts come with the mail, the rest when the clan has been asked.</summary>
    private const float Gathering = 3;

    private readonly List<PlayerMessage> offlineMsg = [];

    /// <summary>The last gift that came during a battle; it is announced in the arena.</summary>
    private PlayerMessage? msgWhenBattle;
    private double? lastOnlineNotificationTime;

    /// <summary>Server time at which the player came.</summary>
    private long? arrival;

    protected override IReadOnlyCollection<string> MessageTypes { get; } = [MsgTypes.DONATE_FOOD_RECEIPT];

    public override void OnMessage(IMessage message)
    {
        base.OnMessage(message);
        if (message.Name == NotiConst.ON_START_UP_DONE)
        {
            (arrival, lastOnlineNotificationTime) = (TimeUtil.ServerTime, null);
        }
        else if (message.Name == NotiConst.ARENA_JOINED && msgWhenBattle is { } kept)
        {
            msgWhenBattle = null;
            Announce(kept);
        }
        else if (message.Name == NotiConst.RESTART_GAME)
        {
            (arrival, msgWhenBattle) = (null, null);
            offlineMsg.Clear();
            StopTimer(nameof(ShowGathered));
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.ON_START_UP_DONE, NotiConst.RESTART_GAME, NotiConst.ARENA_JOINED]);
        base.OnCreated();
    }

    protected override void ProcessMsg(PlayerMessage message)
    {
        if (PlayerMessageManager.RunMessageActionAndDelete(message.msgId) is not [_, ..])
        {
            return;
        }

        if (arrival is null || message.timestamp < arrival)
        {
            offlineMsg.Add(message);
            StartTimer(nameof(ShowGathered), Gathering, ShowGathered);
        }
        else if (SceneSwitchManager.GetCurrentScene() == SceneType.BATTLE)
        {
            msgWhenBattle = message;
        }
        else if (lastOnlineNotificationTime is not { } last || Engine.Time.RealNow - last >= NotificationCoolDown)
        {
            lastOnlineNotificationTime = Engine.Time.RealNow;
            Announce(message);
        }
    }

    private static string? DonorOf(PlayerMessage receipt) => receipt.properties?.GetValueOrDefault(SOURCE_NAME);

    private void Announce(PlayerMessage receipt) =>
        NotificationManager.ScheduleNotification(Notification.Type.DonateFood, receipt.timestamp, receipt.sourceId, DonorOf(receipt));

    /// <summary>The page is about the food that came last.</summary>
    private void ShowGathered()
    {
        int food = offlineMsg[^1].attachedItems![0].ItemId;
        List<DonateFoodInfo> donors =
        [
            .. from receipt in offlineMsg
               where receipt.attachedItems![0].ItemId == food
               group receipt by receipt.sourceId into gifts
               select new DonateFoodInfo(DonorOf(gifts.First()), gifts.Sum(static gift => gift.attachedItems![0].Amount)),
        ];
        offlineMsg.Clear();
        SchedulePageManager.SchedulePopUpPage(
            PageEnum.CLAN_RECEIVE_FOOD,
            new(new ScheduledPageConditionScene(SceneType.VILLAGE)),
            PageAnimationType.SHOW_WITHOUT_ANIM,
            new ReceivedFood(food.ToString(), donors));
    }
}
