/*
 * Runs the quest actions against a player and checks what they pay, what they cost and when they
 * are refused. Daily quests go from progress to claim to refresh, milestone quests from an
 * unlocked objective to a mark, which may cost diamonds, and then to the claim. The order of the
 * steps matters, because each refusal is checked in the state that the steps before it left.
 */
using Dorvane.BaseGame.Core.World;
using ZOLT.GameAction;

namespace ZOLT.Rules.Tests.Quests;

public sealed class QuestActionTests
{
    private const long T = TestWorld.Noon;

    /// <summary>
    /// The test framework makes a new instance of the class for each test, so no test sees the
    /// player of another.
    /// </summary>
    private readonly PlayerData player = TestWorld.NewPlayer();

    [Fact]
    public void DailyQuestIsPaidOnceAndTwiceAfterAVideo()
    {
        DailyQuestBase quest = player.GetDailyQuest().GetBySlot(3)!;
        player.Refuses<ValidationException>(new ClaimDailyQuest { slot = 3 });
        quest.SetProgress(quest.Total);
        player.Refuses<ValidationException>(new ClaimDailyQuest { slot = 3 }); // The feature waits for a higher level.
        player.GetPlayerStatus().AddPlayerExp(int.MaxValue);

        List<Item> given = (List<Item>)player.Run(new ClaimDailyQuest { slot = 3, adsDoubleReward = true })!;

        Assert.Equal(
            quest.GetRewards().Select(item => (item.ItemId, item.Amount * 2)), given.Select(item => (item.ItemId, item.Amount)));
        player.Refuses<ValidationException>(new ClaimDailyQuest { slot = 3 });
        // A refresh a minute later leaves the claimed slot empty; only the one a whole day of
        // 86400 seconds later fills it.
        player.Run(new RefreshDailyQuest(), T + 60);
        Assert.Null(player.GetDailyQuest().GetBySlot(3));
        player.Run(new RefreshDailyQuest(), T + 86400);
        Assert.NotNull(player.GetDailyQuest().GetBySlot(3));
    }

    [Fact]
    public void MilestoneQuestIsCompletedByDoingOrPaying()
    {
        // Opens the objective directly, so that its quest 3302 can be marked without playing up to
        // it.
        player.GetMilestoneObjective().CheatUnlock(301);
        ClaimMilestoneQuest claim = new() { questID = 3302 };
        // An automatic mark is accepted without an error but gives nothing away: the claim after
        // it is still refused. Without autoMark the same action asks for the price.
        player.Run(new MarkMilestoneQuestCanClaim { questID = 3302, autoMark = true });
        player.Refuses<ValidationException>(claim);
        player.Refuses<InsufficientResourcesException>(new MarkMilestoneQuestCanClaim { questID = 3302 });

        ItemCommandService.Produce(player.Context(), ItemTypeConfig.Diamond, 7);
        player.Run(new MarkMilestoneQuestCanClaim { questID = 3302 });
        // Two of the seven diamonds remain, so the mark is paid for once and takes no more than
        // the price.
        Assert.Equal(2, player.GetWallet().GetDiamonds());
        player.Run(claim);

        Assert.True(player.GetMilestoneQuest().IsDone(3302));
        player.Refuses<ValidationException>(claim);
        player.Refuses<ValidationException>(new ClaimMilestoneObjective { objectiveID = 301 });
    }

    [Fact]
    public void AQuestWithoutAPriceCanOnlyBeDone()
    {
        // With the list of prices emptied, the mark fails as invalid and not for want of
        // resources, so no amount of diamonds would help.
        PlayerData fighter = TestWorld.NewPlayer(configs: TestWorld.Patched("ObjectiveQuest.quests[quest_id=3302].skip_costs := []"));
        fighter.GetMilestoneObjective().CheatUnlock(301);
        fighter.Refuses<ValidationException>(new MarkMilestoneQuestCanClaim { questID = 3302 });
        fighter.Refuses<ValidationException>(new ClaimMilestoneQuest { questID = 3302 });
    }

    [Fact]
    public void UnknownHintIsPassedOver()
    {
        // The unknown name stands after a known one and must not make the whole action fail.
        player.Run(new NewHint { updates = new() { ["map_event"] = true, ["no such hint"] = true, ["13"] = false } });

        Assert.True(player.GetNewHint().Get(NewHintType.MAP_EVENT));
    }
}
