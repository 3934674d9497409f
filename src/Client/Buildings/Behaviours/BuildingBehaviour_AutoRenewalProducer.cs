namespace ZOLT;

/// <summary>A building that never stops producing: a tap takes what is there.</summary>
public sealed class BuildingBehaviour_AutoRenewalProducer : BuildingBehaviourBase
{
    private BuildingConditionStorage buildingConditon = null!;

    public override void Init(BuildingData data)
    {
        base.Init(data);
        buildingConditon = SceneObject.AddScript<BuildingConditionStorage>();
    }

    public override bool OnVisualSelected() => CollectOrder(skipStorageCheck: false);

    public override void OnVillageAllFoodCollect() => CollectOrder(skipStorageCheck: true);

    /// <returns>Whether the tap goes on to the next behaviour, because there was nothing to collect.</returns>
    private bool CollectOrder(bool skipStorageCheck)
    {
        if (ProduceManager.GetCollectable(Id!) is not { } item)
        {
            return true;
        }

        if (skipStorageCheck || buildingConditon.HasRoomFor(item))
        {
            ProduceManager.Collect(Id!, skipStorageCheck);
        }

        return false;
    }
}
