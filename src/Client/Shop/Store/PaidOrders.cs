using Newtonsoft.Json;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <param name="Offer">What the player gets.</param>
/// <param name="Product">What the store sold.</param>
/// <param name="Id">The store's own name for the payment.</param>
internal sealed record PaidOrder(string Offer, string? Product, string Id);

/// <summary>What the present player has paid for and not yet received. The device keeps it, so that no lost connection costs money.</summary>
internal sealed class PaidOrders(PlayerPreferences device)
{
    private static string Key => $"IapPaid_{DataManager.ProfileId}";

    public List<PaidOrder> All => JsonConvert.DeserializeObject<List<PaidOrder>>(device.GetText(Key)) ?? [];

    public void Add(PaidOrder order)
    {
        Keep([.. All, order]);
        device.Save();
    }

    public void Remove(PaidOrder order) => Keep(All.FindAll(one => one != order));

    private void Keep(List<PaidOrder> orders)
    {
        if (orders.Count > 0)
        {
            device.SetText(Key, JsonConvert.SerializeObject(orders));
        }
        else
        {
            device.Remove(Key);
        }
    }
}
