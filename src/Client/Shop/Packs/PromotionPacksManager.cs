/*
 * Keeps, for each category, the packs on offer and those already presented, and decides when a new
 * one may pop up. Init fills both lists, and OnNewPromotionPacks later replaces the offers and
 * notes in packChanged whether something is new. Tick turns that into packPopup once the scene
 * allows it, and Present passes packPopup to a rule, opens the pack that the rule wants and clears
 * the flag. PACK_UPDATED tells the views to look again.
 */
using Dorvane.BaseGame.Shop.Shared;
using ZOLT.Client;
using ZOLT.GameAction.Shop;

namespace ZOLT;

/// <summary>The promotions of each category: what the rules offer, what was presented, and what has just come.</summary>
[ManagerKey(ManagerName.PromotionPacks)]
public sealed class PromotionPacksManager : Manager
{
    /// <summary>
    /// Has a key for each name in PackCategoryNameEnum, even after Restart, so GetPromotionPackData
    /// finds every named category.
    /// </summary>
    private Dictionary<string, PromotionPackData> packSelections = NoPacks();

    /// <summary>
    /// Chosen anew at each read. It may be a pack whose time is over or that was bought, since
    /// SelectOnePack falls back to the first one; check before selling.
    /// </summary>
    public BasePackSelection? LevelPack => SelectOf(PackCategoryNameEnum.Level);

    public BasePackSelection? LoserPack => SelectOf(PackCategoryNameEnum.Loser);

    public BasePackSelection? StarterPack => SelectOf(PackCategoryNameEnum.Starter);

    public BasePackSelection? SpecialCoinPack => SelectOf(PackCategoryNameEnum.SpecialCoin);

    public BasePackSelection? DailyGiftPack => SelectOf(PackCategoryNameEnum.DailyGift);

    public override void Init()
    {
        // Starts from empty lists, because SyncLocalPacks only adds and would otherwise keep the
        // entries of an earlier run.
        packSelections = NoPacks();
        SyncLocalPacks();
        SyncPendingPacks();
        StartTimer(nameof(Tick), 0, Tick, 1);
    }

    /// <remarks>The categories stay: the village's menu may ask once more before its scene goes.</remarks>
    public override void Restart() => packSelections = NoPacks();

    public PromotionPackData GetPromotionPackData(PackCategoryNameEnum category) => packSelections[category.ToString()];

    /// <summary>What the shop shows now: at most one pack of each category.</summary>
    public IEnumerable<(IapShopViewCatagory Kind, BasePackSelection Pack)> GetPacksOnSale()
    {
        (IapShopViewCatagory Kind, BasePackSelection? Pack)[] candidates =
        [
            (IapShopViewCatagory.LEVEL_PACK,
                GetPromotionPackData(PackCategoryNameEnum.Level).All.FirstOrDefault(static pack => RuleFacade.ShouldShowPackInShop(pack, forShark: true))),
            (IapShopViewCatagory.LOSER_PACK, LoserPack),
            (IapShopViewCatagory.STARTER_PACK, StarterPack),
            (IapShopViewCatagory.SPECIAL_COIN_PACK, SpecialCoinPack),
            (IapShopViewCatagory.DAILY_GIFT_PACK, DailyGiftPack),
        ];
        // The rule refuses null, so the packs that pass are not null. The level pack is searched
        // through the whole category above, not taken from LevelPack: an open pack whose shark the
        // player owns would hide a later one that can be shown. The filter runs when the caller
        // enumerates.
        return candidates
            .Where(static one => RuleFacade.ShouldShowPackInShop(one.Pack, one.Kind is IapShopViewCatagory.LEVEL_PACK or IapShopViewCatagory.LOSER_PACK))
            .Select(static one => (one.Kind, one.Pack!));
    }

    public void DebugPrint()
    {
        Engine.Log.Info(">>>>>>>>>>>>>>>>>>>>> PromotionPackManager");
        foreach ((string category, PromotionPackData data) in packSelections)
        {
            Engine.Log.Info($"{category}:");
            data.packs.ForEach(pack => Engine.Log.Info($"ServerPackage\t{pack.promotionId}"));
            data.localPacks.ForEach(pack => Engine.Log.Info($"LocalPackage\t{pack.promotionId}"));
        }

        Engine.Log.Info("<<<<<<<<<<<<<<<<<<<< PromotionPackManager");
    }

    /// <summary>Takes over what was presented to the player before.</summary>
    public void SyncLocalPacks()
    {
        foreach (PromotionPackageData package in DataManager.Shop!.GetAllPromotionPackage())
        {
            // Skips types that name no category and promotions already listed, so repeated calls
            // add nothing twice. An entry that is present is not updated.
            if (packSelections.GetValueOrDefault(package.type!) is { } category
                && category.localPacks.TrueForAll(pack => pack.promotionId != package.promotion_id))
            {
                category.localPacks.Add(new BasePackSelection { offerId = package.offer_id, promotionId = package.promotion_id, interval = package.interval });
            }
        }
    }

    /// <summary>Takes over what the rules offer at the player's level.</summary>
    public void SyncPendingPacks() => OnNewPromotionPacks(DataManager.Shop!.GetAllPendingPackage());

    /// <param name="newPacks">By the category's name.</param>
    public void OnNewPromotionPacks(IReadOnlyDictionary<string, List<BasePackSelection>> newPacks)
    {
        // A category that newPacks doesn't name keeps its packs, while one named with an empty
        // list loses them. Names outside the enum are ignored.
        foreach ((string name, PromotionPackData category) in packSelections)
        {
            if (newPacks.GetValueOrDefault(name) is { } packs)
            {
                // Must compare before packs is replaced. From A and B to A alone is no change, to
                // A and C is one, and from A to nothing is one too. The |= keeps an earlier change
                // that Tick hasn't handled yet.
                category.packChanged |= packs.Count == 0
                    ? category.packs.Count > 0
                    : packs.Exists(pack => category.packs.All(old => old.promotionId != pack.promotionId));
                category.packs = packs;
            }
        }

        facade.SendMessageCommand(NotiConst.PACK_UPDATED);
    }

    /// <summary>Opens the first of a category's packs that a rule wants; null when it wants none.</summary>
    public BasePackSelection? Present(
        PackCategoryNameEnum category, IEnumerable<BasePackSelection?> candidates, Func<BasePackSelection?, bool, bool> rule)
    {
        PromotionPackData data = GetPromotionPackData(category);
        // The flag reaches the rule as its second argument: "is new" for most rules, "has lost"
        // for the loser pack.
        BasePackSelection? wanted = candidates.FirstOrDefault(pack => rule(pack, data.packPopup));
        if (wanted is not null)
        {
            ActivePack(category, wanted);
            // Cleared only when a pack opens. If the rule wants none, for instance because the
            // shop isn't ready, the news waits for the next call.
            data.packPopup = false;
        }

        return wanted;
    }

    /// <summary>Opens a pack for its time.</summary>
    public void ActivePack(PackCategoryNameEnum category, BasePackSelection pack)
    {
        GameActionManager.TryRunAction(new RecordPackageShowed
        {
            promotion_id = pack.promotionId!, offer_id = pack.offerId!, interval = pack.interval, type = category.ToString(),
        });
        // Brings the pack just recorded into localPacks, so it can still be found after the offers
        // change.
        SyncLocalPacks();
    }

    /// <summary>An offer was bought: the packs that sell it close.</summary>
    public void OnOfferPurchased(string offerId)
    {
        foreach (PromotionPackData category in packSelections.Values)
        {
            // Takes the first match in each category, offers before presented packs, and goes on,
            // since several categories may sell the same offer.
            if (category.All.FirstOrDefault(pack => pack.offerId == offerId) is { } bought)
            {
                GameActionManager.TryRunAction(new RecordPackagePurchase { promotion_id = bought.promotionId! });
            }
        }

        SyncLocalPacks();
        facade.SendMessageCommand(NotiConst.PACK_UPDATED);
    }

    private static Dictionary<string, PromotionPackData> NoPacks() =>
        Enum.GetNames<PackCategoryNameEnum>().ToDictionary(static name => name, static _ => new PromotionPackData());

    private BasePackSelection? SelectOf(PackCategoryNameEnum category) =>
        RuleFacade.SelectOnePack(GetPromotionPackData(category).packs, GetPromotionPackData(category).localPacks);

    /// <summary>News waits while the player loads or fights.</summary>
    private void Tick()
    {
        if (SceneSwitchManager.GetCurrentScene() is SceneType.LOADING or SceneType.BATTLE)
        {
            return;
        }

        foreach (PromotionPackData category in packSelections.Values.Where(static category => category.packChanged))
        {
            // An emptied category raises no popup, but it doesn't withdraw one that already waits
            // either.
            category.packPopup |= category.packs.Count > 0;
            category.packChanged = false;
        }
    }

    public sealed class PromotionPackData
    {
        /// <summary>What the rules or the server offer.</summary>
        public List<BasePackSelection> packs { get; internal set; } = [];

        /// <summary>What was presented before.</summary>
        public List<BasePackSelection> localPacks { get; } = [];

        /// <summary>Those on offer come first.</summary>
        public IEnumerable<BasePackSelection> All => packs.Concat(localPacks);

        /// <summary>Something new waits to be presented.</summary>
        public bool packPopup { get; set; }

        /// <summary>
        /// Set by OnNewPromotionPacks and cleared by Tick. Kept apart from packPopup so that news
        /// from a battle or loading isn't presented until it is over.
        /// </summary>
        internal bool packChanged { get; set; }
    }
}

/// <summary>Hands over the packs that the server chooses itself.</summary>
[MessageCommand(NotiConst.NEW_PROMOTION_PACKS)]
[MessageCommand(NotiConst.PROMOTION_PACK_UPDATED)]
public sealed class RefreshPromotionPacksCommand : ControllerCommand
{
    public override void Execute(IMessage message)
    {
        // A message with another kind of body is ignored.
        if (message.Body is not IReadOnlyDictionary<string, List<BasePackSelection>> packs)
        {
            return;
        }

        // Without a sold-out entry the manager gets an empty list, not null.
        Facade.GetManager<IapManager>(ManagerName.Iap)?.SetSoldOut(packs.GetValueOrDefault(DeliverStorePurchase.SoldOut) ?? []);
        // Passes on the loser category alone. The others are then missing from the dictionary,
        // which leaves their packs as they were.
        Facade.GetManager<PromotionPacksManager>(ManagerName.PromotionPacks)?.OnNewPromotionPacks(
            packs.Where(static category => category.Key == nameof(PackCategoryNameEnum.Loser)).ToDictionary());
    }
}
