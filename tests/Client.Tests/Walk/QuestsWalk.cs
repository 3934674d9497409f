/*
 * Shows the quest, live event and reef request pages. Daily and Request find the data that a page
 * needs in the running game, and cheats bring about the state that is missing.
 */
using Dorvane.BaseGame;
using static ZOLT.Client.Tests.Walk.PageRow;
using static ZOLT.PageEnum;

namespace ZOLT.Client.Tests.Walk;

public sealed class QuestsWalk : PageWalk<QuestsWalk>
{
    public override IEnumerable<PageRow> Rows =>
    [
        PopUp(QUEST, _ => QuestPanel.State.DAILY) with { Case = "daily" },
        PopUp(QUEST, _ => QuestPanel.State.MILESTONE),
        PopUp(QUEST_OBJECTIVE),
        PopUp(QUEST_SKIP, _ => new SimpleObject<int>(3301)),
        PopUp(QUEST_REWARD, game =>
        {
            game.Cheat($"quest.complete {Daily.Slot}");
            return new ScheduledDailyQuestRewardPop(Daily.QuestId);
        }),
        PopUp(LIVE_EVENT_SYSTEM_DiamondOffer),
        PopUp(LIVE_EVENT_SYSTEM_GoldOffer),
        PopUp(REEFREQUEST_LEVELUP, Request<ReefRequestInstanceLevelUp>),
        PopUp(REEFREQUEST_WATCHADS, Request<ReefRequestInstanceWatchAds>),
    ];

    /// <summary>
    /// Searched anew at each read. The reward row reads it twice, for the slot and for the id, so
    /// completing the quest must not change which comes first.
    /// </summary>
    private static DailyQuestBase Daily =>
        DataManager.DailyQuest!.Quests.First(static quest => !DataManager.ConfigDailyQuest.SlotChest.Contains(quest.Slot));

    private static ReefRequestPanelParam Request<T>(WalkGame game)
        where T : ReefRequestInstance
    {
        // Refreshes at most ten times and not at all if a request of this type is already there.
        // If none turns up, First below throws.
        for (int tries = 0; tries < 10 && !DataManager.ReefRequest!.GetAll().OfType<T>().Any(); tries++)
        {
            game.Cheat("reefrequest.refresh 1");
            game.Pass(3);
        }

        return new(DataManager.ReefRequest!.GetAll().OfType<T>().First().RawData.fishId);
    }
}
