using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>Makes, starts and removes the production orders of buildings.</summary>
public static class CreateProduceOrderHelper
{
    /// <returns>The producer's order; it is idle when it is new.</returns>
    public static ProduceOrderData Create(PlayerData data, string instanceId, string configId, int serialId) =>
        data.GetProduceOrders().Create(instanceId, configId, serialId, orderTime: 0);

    public static void Order(PlayerData data, long time, string instanceId, int serialId, int orderAmount)
    {
        Get(data, instanceId, "start").Order(serialId, orderAmount, time);
        data.GetProduceOrders().Save();
    }

    /// <exception cref="ValidationException">There is no such order.</exception>
    public static void Remove(PlayerData data, string instanceId) =>
        data.GetProduceOrders().Remove(Get(data, instanceId, "remove").id);

    private static ProduceOrderData Get(PlayerData data, string instanceId, string purpose) =>
        data.GetProduceOrders().Get(instanceId)
        ?? throw new ValidationException($"ERROR - CreateProduceOrderHelper : Can not find the order you want to {purpose}");
}
