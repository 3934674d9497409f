/*
 * Turns one card of the arena gacha and gives what is on it, either an item or a shark. The claim
 * is made by watching an ad or by the claim of a single game, and each way has its own condition
 * and its own counter. Check proves that the way is open and the card can be given; PreHandle
 * raises the counter, hands over the content, marks the card, reports and saves.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.GameAction;

[ActorActionHandleClass(typeof(ClaimArenaGachaReward))]
public static class ClaimArenaGachaRewardHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, ClaimArenaGachaReward action)
    {
        ArenaGachaProxy gacha = context.PlayerData.GetArenaGacha();
        if (action.isWatchAds ? !gacha.CanWatchAds() : !gacha.CanClaim())
        {
            throw new ValidationException(
                action.isWatchAds ? "cannot watch ads to claim gacha reward" : "cannot claim arena gacha reward");
        }

        // ElementAtOrDefault gives null for a negative index as well as for one past the end, so
        // both are refused here, and PreHandle can index the list directly.
        if (gacha.GetRewards()!.ElementAtOrDefault(action.rewardIndex) is not { } card)
        {
            throw new ValidationException("ClaimArenaGachaReward error, reward index out of range");
        }

        // A card that was turned before would use up the claim and give nothing.
        if (card.isClaimed || card is ArenaGachaRewardFish { breedId.Length: 0 })
        {
            throw new ValidationException("ClaimArenaGachaReward error, there is nothing on the card");
        }
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, ClaimArenaGachaReward action)
    {
        PlayerData player = context.PlayerData;
        ArenaGachaProxy gacha = player.GetArenaGacha();
        // Must follow the same flag that Check tested, or a claim would be charged to the other
        // counter.
        if (action.isWatchAds)
        {
            gacha.AddWatchAdsCount();
        }
        else
        {
            gacha.AddSingleGameClaimCount();
        }

        ArenaGachaReward card = gacha.GetRewards()![action.rewardIndex];
        ArenaGachaRewardGeneric? item = card as ArenaGachaRewardGeneric;
        ArenaGachaRewardFish? shark = card as ArenaGachaRewardFish;
        ItemActionContext items = context.CreateItemActionContext(nameof(ClaimArenaGachaReward));
        if (item is not null)
        {
            ItemCommandService.Produce(items, item.itemId, item.amount);
        }
        else if (shark is not null)
        {
            // The name on a card is Base64 text. A null or empty one skips the decoding and the
            // shark is spawned with an empty name.
            string name = string.IsNullOrEmpty(shark.name) ? "" : Base64Util.Decode(shark.name);
            player.GetFishes().CollectNewShark(
                player.GetFishes().SpawnNewShark(context.PlayerID, name, shark.breedId, shark.level, null),
                items,
                context.Tessel,
                items.Reason,
                "");
        }

        // Set before the event is built, because choice_card_nb counts the claimed cards including
        // this one: the first card turned reports 1. It also has to precede Save.
        card.isClaimed = true;
        context.Tessel.NewSigmaGroupWaveBuilder()
            .AddName("arena_gacha")
            .AddString("battle_start_id", gacha.GetLastBattleSessionId())
            .AddNumber("tier_level", player.GetArena().Tier)
            .AddNumber("choice_card_nb", gacha.GetRewards()!.Count(turned => turned.isClaimed))
            .AddNumber("item_id", item?.itemId ?? "0")
            .AddNumber("item_amount", item?.amount ?? 1)
            .AddString("breed", shark?.breedId ?? "")
            .Build();
        player.Save();
    }
}
