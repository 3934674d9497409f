/*
 * Covers the pages that give, list or ask for rewards and currencies, along with prosperity and
 * the daily login. Nearly all rows just build an argument from the game's rewards, amount, species
 * or screen spot. Only the login gift row changes the player's state first.
 */
using System.Numerics;
using Dorvane.BaseGame;
using static ZOLT.Client.Tests.Walk.PageRow;
using static ZOLT.PageEnum;

namespace ZOLT.Client.Tests.Walk;

public sealed class RewardsWalk : PageWalk<RewardsWalk>
{
    /// <summary>
    /// Several rows grow with an extreme game: the reward page is doubled and the level-up goes to
    /// 60 and not 8. The three missing-currency rows differ only in their page and item.
    /// </summary>
    public override IEnumerable<PageRow> Rows =>
    [
        PopUp(BASIC_GET_REWARD, game => new GetRewardsParam { rewardItems = game.Rewards, chestVisual = eChestVisualType.QUEST, isDouble = game.IsExtreme }),
        PopUp(BASIC_CHEST_INFO, game => new ChestInfoPanelParam(game.Rewards, game.Spot)),
        PopUp(BASIC_CHEST_INFO_UP, game => new ChestInfoPanelParam(game.Rewards, game.Spot)),
        PopUp(BASIC_UNLOCK_RECIPE, game => new BasicGetBreedRewardParam(game.Species.BreedId)),
        PopUp(BASIC_MISSING_CURRENCY, game => new MissingUIViewParam([WalkGame.Item(ItemTypeConfig.Coin, game.Amount)])),
        PopUp(BASIC_MISSING_RESOURCE, game => new MissingUIViewParam([WalkGame.Item(ItemTypeConfig.CurrencyFood, game.Amount)])),
        PopUp(BASIC_MISSING_SOCIALPOINT, game => new MissingUIViewParam([WalkGame.Item(ItemTypeConfig.SocialPoint, game.Amount)])),
        PopUp(VILLAGE_PLAYER_LEVEL_UP, game => new SimpleObject<PlayerLevelUpCommandParam>(new(game.IsExtreme ? 60 : 8, game.Rewards))),
        PopUp(PROSPERITY_LIST),
        PopUp(PROSPERITY_GET_SEA_ANIMAL, _ => 10),
        PopUp(PROSPERITY_UNLOCK_FOODFACTORY, _ => 14),
        PopUp(PROSPERITY_ITEM_INFO_DOWN, Bubble),
        PopUp(PROSPERITY_ITEM_INFO_UP, Bubble),
        PopUp(DAILYLOGIN),
        PopUp(DAILYLOGIN, game =>
        {
            // The gift item must be in the player's hands before the page opens, because the
            // argument itself is null and tells nothing of it.
            game.Cheat("item.add 216000 1");
            return null;
        }) with { Case = "login gift" },
        PopUp(MONDAYLUCKYDRAW),
    ];

    /// <summary>
    /// Both prosperity bubbles, up and down, share this argument, so they differ only in the page
    /// that shows it.
    /// </summary>
    private static SimpleObject<Vector2, string, string> Bubble(WalkGame game) => new(game.Spot, "PROSPERITY_CHEST_REWARD", "BATTLE_CHEST_INFO");
}
