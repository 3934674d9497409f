/*
 * Shows quests, daily gifts, events and offers to a player prepared by commands. DailyPage holds
 * the common course: shared preparations, a restart, and then one page opened with Argument. Its
 * subclasses pass the page to the constructor and override Argument, Preparations or Show where
 * they need more. QuestEntry and QuestNewsEntry stand outside that course and derive from
 * PlayedGame directly, one to show the bare village, the other to send news into it.
 */
using Dorvane.BaseGame;
using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.Client;

namespace ZOLT.Gallery;

public sealed class QuestEntry : PlayedGame
{
    public override string Name => "play-quests";

    public override string Summary => "a fresh village with the first quests, and food to do them";

    protected override bool StartsAgain => true;

    protected override IEnumerable<string> Preparations => ["exp.add 60", "food.add 20000", "shark.add 300001 1", "shark.add 100003 1"];

    /// <summary>
    /// Opens nothing: the village as it stands after the restart is what the entry shows.
    /// </summary>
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

    /// <summary>
    /// Read when the page opens, after the restart, and not when the entry is created. Overrides
    /// can therefore look up data of the running game, such as a quest or an event; null opens the
    /// page without an argument.
    /// </summary>
    protected virtual object? Argument => null;
}

public sealed class DailyQuestsEntry() : DailyPage(PageEnum.QUEST)
{
    public override string Name => "play-daily-quests";

    public override string Summary => "the quests of the day";

    protected override object Argument => QuestPanel.State.DAILY;
}

public sealed class DailyQuestsDoneEntry() : DailyPage(PageEnum.QUEST)
{
    public override string Name => "play-daily-chests";

    public override string Summary => "all quests of a day are done and wait to be claimed";

    /// <summary>
    /// The base commands come first, so exp.add runs twice and adds 60000 in all. The second
    /// argument of Range is a count: Range(3, 10) completes slots 3 to 12.
    /// </summary>
    protected override IEnumerable<string> Preparations =>
        [.. base.Preparations, "exp.add 30000", .. Enumerable.Range(3, 10).Select(static slot => $"quest.complete {slot}")];

    protected override object Argument => QuestPanel.State.DAILY;
}

public sealed class LoginGiftEntry() : DailyPage(PageEnum.DAILYLOGIN)
{
    public override string Name => "play-login-gift";

    public override string Summary => "the calendar with the bonus of a login gift";

    /// <summary>
    /// Commands run in the order listed, so the player already holds the gift item when login.date
    /// is run.
    /// </summary>
    protected override IEnumerable<string> Preparations => [.. base.Preparations, "item.add 216000 1", "login.date 4"];
}

/// <summary>What no page of the game carries yet, one below the other.</summary>
public sealed class QuestCardsEntry() : DailyPage(PageEnum.MAPEVENT_HUD_CONTAINER)
{
    public override string Name => "play-quest-cards";

    public override string Summary => "cards of quests and levels that no page carries yet";

    /// <summary>
    /// The event page only lends its list here. The cards are added in the callback, because
    /// DailyEventView must exist before its listRoot can be found.
    /// </summary>
    protected override void Show(AppFacade facade) =>
        facade.GetManager<PageManager>(ManagerName.PageManager)!.PopUpPage(PageEnum.MAPEVENT_HUD_CONTAINER, callback: static _ =>
        {
            SceneObject list = GameEngine.Current.Objects.FindScript<DailyEventView>()!.listRoot;
            Add<MilestoneQuestRecommendationView>("Quests/Recommendation")
                .Init(DataManager.MilestoneObjective!.GetObjectiveList()[0].ObjectiveID, static () => { });
            Add<DailyQuestCompleteQuestView>("Quests/CompleteQuest").SetData(new DailyQuestCommonItemViewData(DataManager.DailyQuest!.Quests[0]));
            Add<DailyQuestCoolDownView>("Quests/CoolDown");
            // The click sends a message instead of refreshing any quests.
            Add<QuestRefreshButtonView>("Quests/RefreshButton")
                .Init(static () => AppFacade.Instance.SendMessageCommand(NotiConst.QUEST_REFRESH_BUTTON_UPDATE, false), isUnlocked: true);
            Add<PlayerLevelUpUnlockSharkView>("Prosperity/UnlockedShark").Init(DataManager.Breeds.Get<Breed>("200022"));
            Add<ProsperityNotificationPanel>("Prosperity/Notification").finalAmount = 1200;
            SceneObject lesson = new("Lesson", list);
            // Added before the test script, whose typeImage is set to this picture.
            IconView picture = lesson.AddScript<IconView>();
            picture.Placement.Height = 132;
            lesson.AddScript<TutorialPageBattleProgressRewardABTest>(test => (test.typeImage, test.typeSpriteA) = (picture, "chest"));

            // Loads from below "pages/", so "Quests/CoolDown" becomes "pages/Quests/CoolDown", and
            // copies the template into the list. The template must exist and carry a script of
            // type T.
            T Add<T>(string path)
                where T : Script => GameEngine.Current.Assets.Load<Template>($"pages/{path}")!.Copy(list).GetScript<T>()!;
        });
}

public sealed class DailyRewardEntry() : DailyPage(PageEnum.QUEST_REWARD)
{
    public override string Name => "play-daily-reward";

    public override string Summary => "a quest of the day is done";

    protected override object Argument => new ScheduledDailyQuestRewardPop(Quest.QuestId);

    /// <summary>
    /// Looked up anew on each read: in Show for the slot to complete, then in Argument for the
    /// reward. The choice goes by slot and not by progress, so completing the quest doesn't by
    /// itself change which one is found. First throws if all slots are chest slots.
    /// </summary>
    private static DailyQuestBase Quest => Client.DataManager.DailyQuest!.Quests.First(
        static quest => !Client.DataManager.ConfigDailyQuest.SlotChest.Contains(quest.Slot));

    protected override void Show(AppFacade facade)
    {
        // The quest has to be complete before base.Show opens its reward page. The first of the
        // args repeats the command's name, as Preparation does with its split words: slot 3 gives
        // "quest.complete" and "3".
        facade.GameActions.RunAction(
            new Dorvane.BaseGame.Essential.Accounts.Cheat { command = "quest.complete", args = ["quest.complete", $"{Quest.Slot}"] });
        base.Show(facade);
    }
}

/// <summary>
/// Changes nothing but the texts, so the page opens with the shared preparations and a null
/// argument.
/// </summary>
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

    public override string Summary => "a shark asks for food, or else for a film";

    /// <summary>
    /// Adds three more kinds of shark to the one that the base gives.
    /// </summary>
    protected override IEnumerable<string> Preparations => [.. base.Preparations, "shark.add 100003 12", "shark.add 200001 12", "shark.add 300001 12"];

    protected override void Show(AppFacade facade)
    {
        // False sorts before true, so a level-up request comes first if there is one; otherwise
        // the stable sort leaves the first request of another kind in front. Without any request
        // no page opens.
        if (DataManager.ReefRequest!.GetAll().OrderBy(static one => one is not ReefRequestInstanceLevelUp).FirstOrDefault() is { } request)
        {
            // The page must fit the kind of request that was found, while the argument is the
            // fish's id in both cases.
            FeaturePages.PopUp(
                request is ReefRequestInstanceLevelUp ? PageEnum.REEFREQUEST_LEVELUP : PageEnum.REEFREQUEST_WATCHADS,
                arg: new ReefRequestPanelParam(request.RawData.fishId));
        }
    }
}

/// <summary>
/// Opens the same page as QuestCardsEntry, but without a callback that adds cards to its list.
/// </summary>
public sealed class EventBoardEntry() : DailyPage(PageEnum.MAPEVENT_HUD_CONTAINER)
{
    public override string Name => "play-events";

    public override string Summary => "the board of events";
}

/// <summary>
/// Argument wraps the first exclusive breeding event active at the server's time, so one has to be
/// active when Show runs.
/// </summary>
public sealed class BreedingEventEntry() : DailyPage(PageEnum.MAPEVENT_BREEDING_EVENT_DETAIL)
{
    public override string Name => "play-breeding-event";

    public override string Summary => "the species that is to be had for a few days";

    /// <remarks>Players see it at weekends; here it shows on any day.</remarks>
    protected override object Argument => new SimpleObject<ExclusiveBreedingEvent>(new(
        DailyEventHelper.GetFirstActiveEvent(DataManager.LiveEventData, nameof(BaseEventType.ExclusiveBreeding), TimeUtil.ServerTime)!));
}

public sealed class LiveOfferEntry() : DailyPage(PageEnum.LIVE_EVENT_SYSTEM_DiamondOffer)
{
    public override string Name => "play-live-offer";

    public override string Summary => "the frame of a page of live offers";
}

public sealed class QuestNewsEntry : PlayedGame
{
    public override string Name => "play-quest-news";

    public override string Summary => "news of a quest, an event and what the head of an objective says";

    protected override bool StartsAgain => true;

    protected override IEnumerable<string> Preparations => ["exp.add 13000", "food.add 90000"];

    protected override void Show(AppFacade facade)
    {
        // Takes the last quest of the day; an empty list would throw.
        QuestItemViewData quest = new DailyQuestCommonItemViewData(DataManager.DailyQuest!.Quests[^1]);
        facade.RequireManager<QuestManager>(ManagerName.Quest).NotificationTask.Add(
            new MilestoneQuestNotificationVisualData(
                MilestoneQuestVisualData.Of(quest) with { CurrentProgression = 5, TargetProgression = 5 }, isDaily: true, 1));
        facade.SendMessageCommand(NotiConst.RECOMMEND_OBJECTIVE, 0);
    }
}
