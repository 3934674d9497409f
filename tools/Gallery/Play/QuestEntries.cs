using ZOLT.Client;

namespace ZOLT.Gallery;

public sealed class QuestEntry : PlayedGame
{
    public override string Name => "play-quests";

    public override string Summary => "a fresh village with the first quests, and food to do them";

    protected override bool StartsAgain => true;

    protected override IEnumerable<string> Preparations => ["exp.add 60", "food.add 20000", "shark.add 300001 1", "shark.add 100003 1"];

    protected override void Show(AppFacade facade)
    {
    }
}

/// <summary>A player of some days with a page that the day brings.</summary>
public abstract class DailyPage(PageEnum page) : PlayedGame
{
    protected override bool StartsAgain => true;

    protected override IEnumerable<string> Preparations => ["exp.add 30000", "food.add 900000", "item.add 101001 200", "shark.add 100002 12"];

    protected override void Show(AppFacade facade) => facade.GetManager<PageManager>(ManagerName.PageManager)!.PopUpPage(page, arg: Argument);

    protected virtual object? Argument => null;
}

public sealed class DailyQuestsEntry() : DailyPage(PageEnum.QUEST)
{
    public override string Name => "play-daily-quests";

    public override string Summary => "the quests of the day";

    protected override object Argument => QuestPanel.State.DAILY;
}

public sealed class DailyRewardEntry() : DailyPage(PageEnum.QUEST_REWARD)
{
    public override string Name => "play-daily-reward";

    public override string Summary => "a quest of the day is done";

    protected override object Argument => new ScheduledDailyQuestRewardPop(Quest.QuestId);

    private static DailyQuestBase Quest => Client.DataManager.DailyQuest!.Quests.First(
        static quest => !Client.DataManager.GameConfigCollection.GetDailyQuestConfig().SlotChest.Contains(quest.Slot));

    protected override void Show(AppFacade facade)
    {
        facade.GetManager<RemoteManager>(ManagerName.Remote)!.GameActions.RunAction(
            new Dorvane.BaseGame.Essential.Accounts.Cheat { command = "quest.complete", args = ["quest.complete", $"{Quest.Slot}"] });
        base.Show(facade);
    }
}

public sealed class DailyLoginEntry() : DailyPage(PageEnum.DAILYLOGIN)
{
    public override string Name => "play-daily-login";

    public override string Summary => "the calendar of daily gifts";
}

public sealed class ProsperityEntry() : DailyPage(PageEnum.PROSPERITY_LIST)
{
    public override string Name => "play-levels";

    public override string Summary => "the ladder of levels with what each brings";
}

public sealed class LuckyDrawEntry() : DailyPage(PageEnum.MONDAYLUCKYDRAW)
{
    public override string Name => "play-lucky-draw";

    public override string Summary => "the lucky draw, from Saturday to Monday";
}

public sealed class ReefRequestEntry() : DailyPage(PageEnum.REEFREQUEST_LEVELUP)
{
    public override string Name => "play-reef-request";

    public override string Summary => "a shark asks for food";

    protected override object? Argument => DataManager.ReefRequest!.GetAll() is [{ } request, ..] ? new ReefRequestPanelParam(request.RawData.fishId) : null;
}

public sealed class EventBoardEntry() : DailyPage(PageEnum.MAPEVENT_HUD_CONTAINER)
{
    public override string Name => "play-events";

    public override string Summary => "the board of events";
}

public sealed class QuestNewsEntry : PlayedGame
{
    public override string Name => "play-quest-news";

    public override string Summary => "news of a quest, an event and what the head of an objective says";

    protected override bool StartsAgain => true;

    protected override IEnumerable<string> Preparations => ["exp.add 5000", "food.add 90000"];

    protected override void Show(AppFacade facade)
    {
        QuestItemViewData quest = new DailyQuestCommonItemViewData(DataManager.DailyQuest!.Quests[^1]);
        facade.GetManager<QuestManager>(ManagerName.Quest)!.NotificationTask.Add(
            new MilestoneQuestNotificationVisualData(
                MilestoneQuestVisualData.Of(quest) with { CurrentProgression = 3, TargetProgression = 5 }, IsDaily: true, 1));
        facade.SendMessageCommand(NotiConst.POPUP_EVENT_BOARD, EventBoardHelper.GetRecommendEvent());
        facade.SendMessageCommand(NotiConst.RECOMMEND_OBJECTIVE, 0);
    }
}
