using Dorvane.BaseGame.Shop;
using Dorvane.BaseGame.Shop.Shared;

namespace Dorvane.ClientSDK;

/// <summary>Keeps the shop's catalogue and the player's promotion packs fresh.</summary>
public sealed class SharkShopActionClient(RemoteService service) : RemoteActionClient(service)
{
    private static readonly LogHelper Log = new("Shop");

    private readonly PullSchedule shopSchedule = new(900);
    private readonly PullSchedule promotionPackSchedule = new(120);

    /// <summary>Null until the catalogue has arrived. It is replaced as a whole.</summary>
    public SharkShop? Shop { get; private set; }

    public long ShopRev => Shop?.rev ?? 0;

    /// <summary>Whether promotion packs are asked for at all.</summary>
    public bool EnablePromotionPacks { get; set; }

    /// <summary>The packs by the name of their category.</summary>
    public IReadOnlyDictionary<string, List<BasePackSelection>> PromotionPacks2 { get; private set; } =
        new Dictionary<string, List<BasePackSelection>>();

    public void RedeemShopOffer(string offerId) => Run(new SharkShopRedeemAction { offerId = offerId });

    /// <summary>Asks for the promotion packs at the next turn.</summary>
    public void RefreshPromotionPacks() => promotionPackSchedule.Soon();

    protected override void OnConnect(long now)
    {
        shopSchedule.Soon();
        promotionPackSchedule.Soon();
    }

    protected override void OnDisconnect()
    {
        Shop = null;
        shopSchedule.Stop();
        promotionPackSchedule.Stop();
    }

    protected override void OnUpdate(long now)
    {
        if (shopSchedule.TakeTurn(now))
        {
            Run(new SharkShopRefreshAction { rev = ShopRev }, OnShop);
        }

        if (EnablePromotionPacks && promotionPackSchedule.TakeTurn(now))
        {
            Run(new SharkShopRefreshPromotionPacks2Action(), OnPromotionPacks);
        }
    }

    /// <remarks>A revision of 0 says that the catalogue at hand is still the right one.</remarks>
    private void OnShop(NetActionCallbackContext answer)
    {
        if (answer.HasError)
        {
            Log.Error($"RefreshSharkShop return error {answer.ErrorCode}:{answer.DebugErrorMessage}");
        }
        else if (answer.ActionResult is SharkShopRefreshResponse { rev: not 0, shopData: { } data } news)
        {
            Shop = new() { rev = news.rev, data = data };
            Service.SendMessageCommand(RemoteServiceMessageCommandConst.NewShopConfig, "");
        }
    }

    private void OnPromotionPacks(NetActionCallbackContext answer)
    {
        if (answer.HasError)
        {
            Log.Error($"OnRefreshPromotionPacks2 return error {answer.ErrorCode}:{answer.DebugErrorMessage}");
            return;
        }

        if (answer.ActionResult is SharkShopRefreshPromotionPacksResponse2 news)
        {
            Dictionary<string, List<BasePackSelection>> packs = [];
            foreach (SharkShopPromotionPacks category in news.PacksList ?? [])
            {
                if (!packs.TryAdd(category.Type ?? "", category.Packs))
                {
                    Log.Error($"OnRefreshPromotionPacks2 call failed:{category.Type} is listed twice");
                    break;
                }
            }

            PromotionPacks2 = packs;
        }

        Service.SendMessageCommand(RemoteServiceMessageCommandConst.NewPromotionPacks, PromotionPacks2);
    }
}
