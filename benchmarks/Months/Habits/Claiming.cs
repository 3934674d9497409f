/*
 * Sends a claim for each kind of reward on every Follow, mostly without checking first, and lets
 * the game refuse what is not due. Learn comes first and exchanges lesson coupons once their
 * condition holds. Only the divers are paced by a clock, lastDivers, while DailyQuests gathers a
 * tally that outlives the single call.
 */
using ZOLT.GameAction;
using ZOLT.GameAction.DailyLogin;
using ZOLT.GameAction.Tutorial;

namespace ZOLT.Benchmarks;

/// <summary>Takes all that waits to be taken: gifts, mails, quests, chests, divers.</summary>
internal sealed class Claiming(PlayedGame game) : Habit(game)
{
    private const int Divers = 5;

    // The gifts of lessons, each when its lesson comes.
    private const string Arrival = "1";
    private const string SecondShark = "2";
    private const string FirstDuel = "4";
    private const string FirstParty = "5";
    private const string FirstClan = "9";

    /// <summary>
    /// Starts at 0, so the first Follow does not wait for the pause of 600 to pass.
    /// </summary>
    private long lastDivers;

    /// <summary>Daily quests and their chests that were paid, by day of the server.</summary>
    public Dictionary<long, int> DailyQuests { get; } = [];

    public override void Follow()
    {
        Learn(Arrival, isTime: true, "FirstShark", "FirstFeeding", "NextArea", "FirstQuest");
        Learn(SecondShark, Player.GetPlayerStatus().Level >= 2, "SecondShark", "FirstBreeding", "FirstDive", "FirstTrial", "FirstBattle");
        Learn(FirstDuel, Player.GetArena().WinCount > 0, "ArenaInShop", "ArenaSeenInShop", "FirstDuel", "ArenaGift", "FirstGlobe");
        Learn(FirstParty, IsOpen(FeatureUnlockConfigItem.eFeature.PartyBoat), "FirstParty");
        Learn(FirstClan, IsOpen(FeatureUnlockConfigItem.eFeature.Clan) && Has("4101"), "FirstClan");
        Game.ClaimMails();
        if (IsOpen(FeatureUnlockConfigItem.eFeature.DailyLoginReward))
        {
            Game.Try(new ClaimDailyLoginReward { localTimestamp = Game.Now });
        }

        if (Has("4101") && Player.GetMilestoneQuest().GetByType(MilestoneQuestConfig.Type.JOIN_CLAN).Count > 0)
        {
            Game.Try(new CompleteJoinClanQuest());
        }

        ClaimObjectives();
        ClaimDailyQuests();
        foreach (FamilyChestConfigItem family in Player.GetFishFamilyDatas().GetAllBreedFamily())
        {
            Game.Try(new CollectSharkFamilyReward { familyID = family.family_id });
        }

        if (Game.Now - lastDivers > 600)
        {
            lastDivers = Game.Now;
            for (int diver = 0; diver < Divers; diver++)
            {
                // The reward type alternates with the counter: five divers give 1, 2, 1, 2, 1.
                Game.Try(new EatHuman { rewardType = 1 + (diver % 2) });
            }
        }
    }

    private void Learn(string coupon, bool isTime, params string[] lessons)
    {
        // The exchanged coupon marks the whole group as done. If the exchange is refused, the
        // lessons are still sent, and all of it is repeated on the next Follow.
        if (isTime && !Player.GetTutorialStatus().IsCouponIDExchanged(coupon))
        {
            Game.Try(new ExchangeTutorialCoupon { couponID = coupon }, seconds: 30);
            foreach (string lesson in lessons)
            {
                Game.Try(new FinishTutorial { scriptId = lesson, collectionId = "Reef", scriptVersion = "1" }, seconds: 0);
            }
        }
    }

    private void ClaimObjectives()
    {
        // The ids are copied into an array before the first claim, so that claiming cannot disturb
        // the enumeration.
        foreach (int quest in Player.GetMilestoneQuest().Quests.Where(static quest => quest.CanClaim()).Select(static quest => quest.QuestId).ToArray())
        {
            Game.Try(new ClaimMilestoneQuest { questID = quest });
        }

        foreach (int objective in Player.GetMilestoneObjective().GetObjectiveList().ConvertAll(static objective => objective.ObjectiveID))
        {
            Game.Try(new ClaimMilestoneObjective { objectiveID = objective });
        }
    }

    private void ClaimDailyQuests()
    {
        DailyQuestProxy daily = Player.GetDailyQuest();
        if (!daily.IsUnlocked())
        {
            return;
        }

        // Refreshing precedes the reading of the slots, so that new quests are considered in the
        // same call.
        if (daily.CanRefreshQuest(Game.Now))
        {
            Game.Try(new RefreshDailyQuest());
        }

        foreach (int slot in daily.Quests.Where(quest => quest.CanClaim() && daily.IsSlotUnlocked(quest.Slot)).Select(static quest => quest.Slot).ToArray())
        {
            // Whole division numbers the days: 172805 / 86400 gives day 2.
            long day = Game.Now / 86400;
            // A refused claim adds 0 but still creates the entry for its day, so a day may be
            // present with a count of 0.
            DailyQuests[day] = DailyQuests.GetValueOrDefault(day) + (Game.Try(new ClaimDailyQuest { slot = slot }) ? 1 : 0);
        }
    }
}
