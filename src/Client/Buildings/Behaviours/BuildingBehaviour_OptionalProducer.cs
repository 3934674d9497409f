/*
 * Runs the orders of a building that produces on request. Messages from elsewhere start an order
 * or collect a skipped one, while a tap collects an order that is full. Both ways of collecting
 * meet in CollectProduceOrder, which checks the storage first.
 */
using ZOLT.Client;

namespace ZOLT;

/// <summary>A building that makes one batch of what the player chooses, and then waits for the next wish.</summary>
public sealed class BuildingBehaviour_OptionalProducer : BuildingBehaviourBase
{
    private BuildingConditionStorage buildingConditon = null!;

    public override void Init(BuildingData data)
    {
        base.Init(data);
        buildingConditon = SceneObject.AddScript<BuildingConditionStorage>();
    }

    public override bool OnVisualSelected()
    {
        // In any other state the tap goes on to the behaviours after this one.
        if (ProduceManager.GetOrderState(Id!) != ProduceOrderData.eState.FULL)
        {
            return true;
        }

        CollectProduceOrder();
        // The tap counts as handled even if the storage had no room.
        return false;
    }

    public override void OnMessage(IMessage message)
    {
        base.OnMessage(message);
        switch (message.Name, message.Body)
        {
            // A wish for another building, or one that comes while an order exists, is ignored.
            case (NotiConst.MATERIAL_SEARCH_STARTING, SimpleObject<string?, int> wish) when wish.val0 == Id && ProduceManager.GetOrder(Id!) is null:
                ProduceManager.CreateProduceOrder(Id!, wish.val1);
                break;
            case (NotiConst.MATERIAL_SEARCH_SKIP, SimpleObject<string?> skipped) when skipped.val == Id:
                CollectProduceOrder();
                break;
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.MATERIAL_SEARCH_STARTING, NotiConst.MATERIAL_SEARCH_SKIP]);
        base.OnCreated();
    }

    private void CollectProduceOrder()
    {
        // A single item of the ordered kind is made just to ask for room. Without room the order
        // stays as it is and can be collected later.
        if (ProduceManager.GetOrder(Id!) is { } order
            && buildingConditon.HasRoomFor(DataManager.ItemGenerator.SpawnItem(DataManager.ProduceOrders!.GetOrderItemID(order), 1)))
        {
            ProduceManager.CollectLast(Id!);
        }
    }
}
