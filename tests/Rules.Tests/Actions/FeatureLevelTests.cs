using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;
using ZOLT.GameAction;
using ZOLT.GameAction.DailyLogin;
using ZOLT.GameAction.LandMarkExploration;
using ZOLT.GameAction.MondayLuckyDraw;
using ZOLT.GameAction.Party;
using ZOLT.GameAction.TrialFarm;
using static ZOLT.FeatureUnlockConfigItem;

namespace ZOLT.Rules.Tests.Actions;

public sealed class FeatureLevelTests
{
    private static readonly (eFeature Feature, ReplayAction Action)[] Beginnings =
    [
        (eFeature.Ads, new WatchAds()),
        (eFeature.Ads, new CollectProduceAdsBonus()),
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
        Assert.Equal((true, false), (RefusalAt(level - 1) == closed, RefusalAt(level) == closed));

        string? RefusalAt(int playerLevel)
        {
            PlayerData player = TestWorld.Player(TestWorld.SentConfigs).Rise(playerLevel);
            return Record.Exception(() => ActionHandlers.Instance.Check(player.Action(), beginning.Action))?.Message;
        }
    });
}
