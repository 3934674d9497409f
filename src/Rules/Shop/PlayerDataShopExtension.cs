/*
 * Gives typed access to the player's shop data, stored under GameDataType.Shop.
 */
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public static class PlayerDataShopExtension
{
    public static ShopProxy GetShop(this PlayerData playerData) => playerData.GetDataProxy<ShopProxy>(GameDataType.Shop)!;
}
