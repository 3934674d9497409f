/*
 * Fills a list with one item for each row of the clan shop's config and shows the player's social
 * points above all that a price is paid from. The list is filled on creation only, while the
 * points are written again whenever a currency changes.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Sells giant foods for social points.</summary>
public sealed class ClanShopPanel : PopupUIPanel
{
    public UIList ClanShopItemList { get; set; } = null!;

    public ITextWidget Purse { get; set; } = null!;

    public override void OnMessage(IMessage message) => ShowPurse();

    protected override void OnCreated()
    {
        MessageList.Add(PlayerDataUpdateEventConst.CURRENCY_CHANGE);
        base.OnCreated();
        ClanShopItemList.Fill(
            DataManager.GameConfigCollection.GetClanShopConfig().GetAll().Select(static row => DataManager.ItemGenerator.SpawnItem(row.item_id, 1)));
        ShowPurse();
    }

    /// <summary>
    /// A player who owns no social points may have no such item, so one with the amount 0 takes its
    /// place.
    /// </summary>
    private void ShowPurse() => Purse.SetRawText(LumentaLocalization.TryGet(
        "CLAN_SHOP_TEXT",
        ("PRICE", ItemIcons.Price(ItemService.Own(ItemTypeConfig.SocialPoint) ?? DataManager.ItemGenerator.SpawnItem(ItemTypeConfig.SocialPoint, 0)))));
}
