using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>The player's currencies and coupons. Costs and rewards reach it through item actions only.</summary>
public sealed class WalletProxy : RecordProxy<Wallet>
{
    public int GetCurrency(string itemId) => Record.currencyList.GetValueOrDefault(itemId);

    /// <summary>Adds an amount of either sign. A purse that is full stays full.</summary>
    public void AddCurrency(string itemId, long amount)
    {
        long sum = GetCurrency(itemId) + Math.Clamp(amount, -uint.MaxValue, uint.MaxValue);
        Record.currencyList[itemId] = (int)Math.Clamp(sum, int.MinValue, int.MaxValue);
    }

    public int GetCoins() => GetCurrency(ItemTypeConfig.Coin);

    public int GetDiamonds() => GetCurrency(ItemTypeConfig.Diamond);

    public bool HasPrivilegeItem(string itemId) => Record.privilege_items.Contains(itemId);

    public void AddPrivilegeItem(string itemId) => Record.privilege_items.Add(itemId);

    /// <summary>Takes one coupon, if there is one.</summary>
    public void UsePrivilegeItem(string itemId) => Record.privilege_items.Remove(itemId);
}
