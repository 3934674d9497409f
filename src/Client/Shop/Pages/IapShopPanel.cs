/*
 * Keeps the page in step with what can be bought. FindSections works out the sections that apply
 * now, and Refresh compares them with those in shown, rebuilding the views only when the two
 * differ. OnStart does this once and then scrolls to the section named in SetArg, so SetArg has to
 * come first. Later messages reach Refresh through a timer. The order on the page comes from the
 * keys of Sections, not from FindSections.
 */
using Dorvane.BaseGame.Shop;
using Dorvane.BaseGame.Shop.Shared;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;
using static ZOLT.MondayLuckyDrawDataProxy;

namespace ZOLT;

/// <summary>The shop: a section for each promotion that is open to the player, for each currency, and for the lucky draw.</summary>
public sealed class IapShopPanel : PopupUIPanel
{
    public const string CoinCategory = "coin";
    public const string DiamondCategory = "iap";

    /// <summary>Sharks that a server shows to its testers, without any rule.</summary>
    private const string TestCategory = "sharktest";

    /// <summary>
    /// In page order; the next Refresh compares its sections with these.
    /// </summary>
    private readonly List<(Section Section, SceneObject View)> shown = [];
    private IapShopViewCatagory defaultCatagory;

    /// <summary>The template of each kind of section, from the top of the page down.</summary>
    public Dictionary<IapShopViewCatagory, Template> Sections { get; set; } = [];

    /// <summary>Says that there is nothing to buy yet.</summary>
    public SceneObject Empty { get; set; } = null!;

    public ScrollArea Area { get; set; } = null!;

    public IEnumerable<IapShopViewCatagory> ShownCategories => shown.Select(static one => one.Section.Kind);

    /// <summary>Takes the section to begin with.</summary>
    public override void SetArg(object? argObj) => defaultCatagory = argObj is IapShopViewCatagory category ? category : IapShopViewCatagory.NULL;

    /// <remarks>The sender may be a section that is about to go.</remarks>
    public override void OnMessage(IMessage message) => StartTimer(nameof(Refresh), 0, Refresh);

    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        // Once the panel is no longer valid, a further call sends neither message.
        if (IsValid)
        {
            facade.SendMessageCommand(NotiConst.IAP_UI_CLOSED);
            facade.SendMessageCommand(NotiConst.VILLAGE_CAMERA_RELEASE);
            base.CloseSelf(animType);
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.PACK_UPDATED, NotiConst.NEW_SHOP_CONFIG, NotiConst.IAP_SHOP_REFRESH]);
        base.OnCreated();
    }

    protected override void OnStart()
    {
        base.OnStart();
        Refresh();
        JumpTo(defaultCatagory);
        const PlayerStatus.ePlayerFlag informed = PlayerStatus.ePlayerFlag.HasShowEconomyChange;
        // The notice opens only if the flag was missing and the action that adds it succeeded.
        if (!DataManager.PlayerStatus!.HasFlag(informed) && GameActionManager.TryRunAction(new AddPlayerFlag { flag = (int)informed }))
        {
            PageManager!.PopUpPage(PopUpLayer.ECONOMY, PageEnum.IAP_ECONOMY_DESIGN_MODIFY, PageAnimationType.SHOW_WITHOUT_ANIM);
        }

        if (!IapManager.Inited)
        {
            IapManager.ShowError(LumentaLocalization.TryGet("ERROR_IAP_INITIALIZE"));
        }
    }

    private void JumpTo(IapShopViewCatagory category)
    {
        // Index 0 is the top section already and -1 means that the section is not shown; both
        // leave the scroll alone.
        if (shown.FindIndex(one => one.Section.Kind == category) is > 0 and var index)
        {
            // With tops at 20 and 820 the offset would be 800; if Area.Most is 600, it stops at
            // 600.
            Area.Offset = Math.Min(Area.Most, TopOf(index) - TopOf(0));
        }

        float TopOf(int index) => shown[index].View.GetScript<Placement>()!.Area.Top;
    }

    /// <summary>Builds the sections anew when they are no longer the same.</summary>
    private void Refresh()
    {
        List<IapShopViewCatagory> order = [.. Sections.Keys];
        // OrderBy is stable, so sections of one kind keep the order in which FindSections yields
        // them.
        List<Section> sections = IsValid ? [.. FindSections().OrderBy(section => order.IndexOf(section.Kind))] : [];
        Empty.Active = IsValid && sections.Count == 0;
        // Section is a record, so two are equal when all their members are; an unchanged list
        // keeps its views.
        if (!IsValid || sections.SequenceEqual(shown.Select(static one => one.Section)))
        {
            return;
        }

        // Read before the views are destroyed and put back at the end, so that a rebuild keeps the
        // player's place.
        float place = Area.Position;
        shown.ForEach(static one => one.View.Destroy());
        shown.Clear();
        foreach (Section section in sections)
        {
            SceneObject view = Sections[section.Kind].Copy(Area.Content!.SceneObject);
            shown.Add((section, view));
            // A template need not carry all three scripts; the calls on those it lacks are
            // skipped.
            view.GetScript<IapCurrencyCatagoryView>()?.SetData(section.Slots!);
            // A test section has no pack, so it gets a bare one with just the offer's id, marked
            // as debug.
            view.GetScript<IapPackView>()?.Init(section.Kind, section.Pack ?? new() { offerId = section.TestOffer }, debug: section.Pack is null);
            view.GetScript<MondayLuckyDrawView>()?.Hide = () => facade.SendMessageCommand(NotiConst.IAP_SHOP_REFRESH);
        }

        Area.Position = place;
    }

    private IEnumerable<Section> FindSections()
    {
        // This comes before the catalogue is checked, so the lucky draw can show without one.
        if (DataManager.IsOpen(FeatureUnlockConfigItem.eFeature.MondayLuckyChest)
            && MondayLuckyDrawManager.GetState() is eState.WARM_UP_NOT_JOIN or eState.WARM_UP_JOINED
                or eState.ON_GOING_CAN_CLAIM)
        {
            yield return new(IapShopViewCatagory.MONDAY_LUCKY_DRAW);
        }

        if (DataManager.SharkShopConfig is not { } shop)
        {
            Engine.Log.Error("Iap shop config is null!");
            yield break;
        }

        foreach ((IapShopViewCatagory kind, string name) in ((IapShopViewCatagory, string)[])[(IapShopViewCatagory.COIN, CoinCategory),
            (IapShopViewCatagory.DIAMOND, DiamondCategory)])
        {
            // A running promotion's slots count instead of the category's own: if it has 0 and the
            // category 6, the section is left out.
            if (shop.GetCategory(name) is { } slots && ShopPromotionManager.PromotionOf(slots) is var promotion && (promotion?.slots ?? slots.slots).Count > 0)
            {
                yield return new(kind, Slots: slots, Promotion: promotion);
            }
        }

        foreach ((IapShopViewCatagory kind, BasePackSelection pack) in PromotionPacksManager.GetPacksOnSale())
        {
            yield return new(kind, Pack: pack);
        }

        foreach (SharkShopSlot slot in shop.GetCategory(TestCategory)?.slots.Values.ToList() ?? [])
        {
            if (shop.GetOffer(slot.offerId)?.Shark() is null)
            {
                Engine.Log.Error("Cannot find offer " + slot.offerId);
                continue;
            }

            yield return new(IapShopViewCatagory.LOSER_PACK, TestOffer: slot.offerId);
        }
    }

    /// <summary>
    /// Promotion is there for the comparison in Refresh: when one starts or ends, the section
    /// differs even if Slots is the same, and the page is rebuilt.
    /// </summary>
    private sealed record Section(
        IapShopViewCatagory Kind, SharkShopCategory? Slots = null, SharkShopPromotionEvent? Promotion = null, BasePackSelection? Pack = null,
        string? TestOffer = null);
}
