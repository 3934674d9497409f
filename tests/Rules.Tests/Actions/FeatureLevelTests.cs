/*
 * Checks that actions tied to a feature are refused one level below the feature's unlock level,
 * and no longer for that reason at the level itself. Each pair in Beginnings is tried on new
 * players, once through Check and once through PreHandle, so both ways into a handler must keep
 * the same rule.
 */
using Dorvane.BaseGame.Core.Actions;
using ZOLT.GameAction;
using ZOLT.GameAction.DailyLogin;
using ZOLT.GameAction.FamilyFarm;
using ZOLT.GameAction.LandMarkExploration;
using ZOLT.GameAction.MondayLuckyDraw;
using ZOLT.GameAction.Party;
using ZOLT.GameAction.TrialFarm;
using static ZOLT.FeatureUnlockConfigItem;

namespace ZOLT.Rules.Tests.Actions;

public sealed class FeatureLevelTests
{
    /// <summary>
    /// Where an action is only partly tied to a feature, a flag picks that part: FeedShark stands
    /// here once for ads and once for giant food.
    /// </summary>
    private static readonly (eFeature Feature, ReplayAction Action)[] Beginnings =
    [
        (eFeature.Ads, new WatchAds()),
        (eFeature.Ads, new CollectProduceAdsBonus()),
        (eFeature.Ads, new CollectStoredProduct { isAdsDouble = true }),
        (eFeature.Ads, new FeedShark { feedWithAds = true }),
        (eFeature.GiantFood, new FeedShark { feedWithGiantFood = true }),
        (eFeature.MondayLuckyChest, new JoinMondayLuckyDraw()),
        (eFeature.DailyLoginReward, new ClaimDailyLoginReward()),
        (eFeature.FoodRush, new ClaimTrialFarmFoodRush()),
        (eFeature.BattleMap, new JoinArena()),
        (eFeature.PartyBoat, new PrepareParty()),
        (eFeature.LandmarkExploration, new StartExplore()),
    ];

    [Fact]
    public void WhatAFeatureBringsWaitsForItsLevel() => Assert.All(Beginnings, static beginning =>
    {
        int level = FeatureUnlockSpecification.GetUnlockLevel(TestWorld.SentConfigs, beginning.Feature);
        string closed = $"{beginning.Feature} opens at level {level}";
        // If a feature opens at 5, a player at 4 must get exactly this text from both calls.
        Assert.Equal((closed, closed), RefusalsAt(level - 1));
        (string? asked, string? run) = RefusalsAt(level);
        // The actions are mostly bare, so other refusals may remain at this level; just this one
        // must be gone.
        Assert.DoesNotContain(closed, new[] { asked, run });

        (string? Asked, string? Run) RefusalsAt(int playerLevel)
        {
            HandlerContext context = TestWorld.Player(TestWorld.SentConfigs).Rise(playerLevel).Action();
            // Null stands for a call that threw nothing.
            return (
                Record.Exception(() => ActionHandlers.Instance.Check(context, beginning.Action))?.Message,
                Record.Exception(() => ActionHandlers.Instance.PreHandle(context, beginning.Action))?.Message);
        }
    });
}
