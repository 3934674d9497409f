/*
 * Keeps the row of cards that a player may turn after a battle: generic items from the tier's pack
 * and a shark from the opponent's team. RefreshRewards drives the rest. When there is no row yet
 * or a new local day has begun, it rebuilds the generic cards, adds the shark and shuffles;
 * otherwise it only updates the shark in its place. CanClaim and CanWatchAds read counters that
 * the Add methods raise: the free one restarts with each battle, the one for ads with each full
 * rebuild.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>The reward cards after a battle. The row is new on each of the player's days; its shark follows the opponent.</summary>
public sealed class ArenaGachaProxy : RecordProxy<ArenaGacha>
{
    private const int ShuffleKeys = 100;

    public List<ArenaGachaReward>? GetRewards() => Record.rewards;

    public string? GetLastBattleSessionId() => Record.lastBattleSessionId;

    public bool HasUnclaimedReward() => Record.rewards?.Exists(card => !card.isClaimed) == true;

    /// <summary>
    /// A claimed shark card still counts, a blank breedId does not. CanClaim therefore refuses the
    /// free card when no shark could be offered.
    /// </summary>
    public bool HasSharkReward() => Record.rewards?.Exists(IsShark) == true;

    /// <summary>One card a battle is free.</summary>
    public bool CanClaim() => Record.singleGameClaimCount <= 0 && HasUnclaimedReward() && HasSharkReward();

    public bool CanWatchAds() =>
        Record.adsWatchCount < GameConfigCollection.GetGlobalSettingConfig().WinGachaAds && HasUnclaimedReward();

    public void AddWatchAdsCount() => Record.adsWatchCount++;

    public void AddSingleGameClaimCount() => Record.singleGameClaimCount++;

    /// <summary>Lays the cards after a battle.</summary>
    public void RefreshRewards(HandlerContext context, string battleSessionId, List<FishData>? opponents, IRandom random)
    {
        Record.singleGameClaimCount = 0;
        Record.lastBattleSessionId = battleSessionId;
        long localNow = TimeUtil.ConvertDateTimeToSeconds(TimeUtil.ConvertUnixTimestampToLocalDateTime(
            context.ActionTime, context.GameWorld.PlayerPreference.TimeZone));
        if (Record.rewards is not null && !LocalClock.HasNewDayBegun(localNow, Record.lastRefreshLocalTime))
        {
            RefreshFishRewards(random, opponents);
            return;
        }

        RefreshGenericRewards(context.CreateItemActionContext("RefreshArenaGachaRewards"));
        Record.lastRefreshLocalTime = localNow;
        Record.adsWatchCount = 0;
        // The shark must come after the generic cards, whose rebuild replaces the whole list, and
        // before the shuffle, which gives it a random place.
        RefreshFishRewards(random, opponents);
        ShuffleRewards(random);
    }

    /// <summary>Lays new cards out of the reward pack of the player's tier.</summary>
    public void RefreshGenericRewards(ItemActionContext itemActionContext)
    {
        Item pack = GameConfigCollection.GetItemFactory()
            .SpawnItem(DataOwner!.GetArena().GetRoomConfig().win_gacha_reward_id, 1);
        IPreProducable? action = GameConfigCollection.GetItemActionFactory().CreatePreProducableAction(itemActionContext, pack);
        action?.PreProduce();
        Record.rewards =
        [
            .. PackAction.GetUnpackedRewards(action, pack).Select(static item => new ArenaGachaRewardGeneric { itemId = item.ItemId, amount = item.Amount }),
        ];
    }

    /// <summary>Puts one of the opponent's sharks on the shark card, best one that the player does not know.</summary>
    public void RefreshFishRewards(IRandom random, List<FishData>? opponents)
    {
        List<ArenaGachaReward> cards = Record.rewards ??= [];
        ArenaGachaRewardFish? card = cards.OfType<ArenaGachaRewardFish>().FirstOrDefault();
        BlackListArenaRewardConfig blackList = GameConfigCollection.GetBlackListArenaRewardConfig();
        List<FishData> choice = opponents?.FindAll(fish => !blackList.IsInBlackList(fish.BreedId)) ?? [];
        if (choice.Count == 0)
        {
            // Blanking the id keeps the card's slot in the row while HasSharkReward stops counting
            // it.
            if (card is not null)
            {
                card.breedId = "";
            }

            return;
        }

        FishDatasProxy owned = DataOwner!.GetFishes();
        // Say the team holds breeds A, B and C, A is blacklisted and the player owns B: only C can
        // be drawn. If C were owned too, the draw would be between B and C.
        List<FishData> unknown = choice.FindAll(fish => owned.GetWithBreedId(fish.BreedId) is null);
        choice = unknown.Count > 0 ? unknown : choice;
        // Drawn before the claimed check below, so random advances even when a claimed card stays
        // as it is.
        FishData picked = choice[random.Next(0, choice.Count)];
        if (card is null)
        {
            cards.Add(card = new ArenaGachaRewardFish());
        }
        else if (card.isClaimed)
        {
            return;
        }

        Breed breed = GameConfigCollection.GetBreedRepository().Get<Breed>(picked.BreedId);
        card.name = picked.Name;
        card.breedId = picked.BreedId;
        // The level is the breed's birth age, not the level of the opponent's shark.
        card.level = breed.BirthAge;
        card.skin = picked.Skin;
    }

    /// <remarks>Each card draws one key in the present order; cards with equal keys keep theirs.</remarks>
    public void ShuffleRewards(IRandom random)
    {
        // Keys 40, 7, 40 turn cards A, B, C into B, A, C. The row must not be null here;
        // RefreshFishRewards sees to that.
        int[] keys = [.. Record.rewards!.Select(_ => random.Next(0, ShuffleKeys))];
        Record.rewards = [.. Record.rewards!.Zip(keys).OrderBy(card => card.Second).Select(card => card.First)];
    }

    /// <summary>The next battle lays a new row.</summary>
    public void CheatClear() => Record.lastRefreshLocalTime = 0;

    private static bool IsShark(ArenaGachaReward card) => card is ArenaGachaRewardFish { breedId.Length: > 0 };
}
