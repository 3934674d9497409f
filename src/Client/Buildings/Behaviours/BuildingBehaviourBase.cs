namespace ZOLT;

/// <summary>One thing that a building does: on a tap, or when it is upgraded, sold or finished.</summary>
public abstract class BuildingBehaviourBase : View
{
    private bool initialized;

    public BuildingData Data { get; private set; } = null!;

    public string? Id => Data.Id;

    /// <summary>Gives the behaviour its building. Works once.</summary>
    public virtual void Init(BuildingData data)
    {
        if (!initialized)
        {
            (Data, initialized) = (data, true);
        }
    }

    /// <summary>All buildings stand in the village.</summary>
    public virtual void OnVisualCreated()
    {
    }

    /// <summary>The player has tapped the building.</summary>
    /// <returns>True passes the tap on to the building's next behaviour.</returns>
    public virtual bool OnVisualSelected() => true;

    public virtual void OnBuildingUpgrade()
    {
    }

    public virtual void OnBuildingSold()
    {
    }

    public virtual void OnBuildingClaimed()
    {
    }

    /// <summary>Everything that the village has produced is collected at once.</summary>
    public virtual void OnVillageAllFoodCollect()
    {
    }

    public override void OnMessage(IMessage message)
    {
        // Changes of the store bear the same name as the harvest of all factories, but have a body.
        switch (message.Name, message.Body)
        {
            case (NotiConst.MAP_LOADED, _):
                OnVisualCreated();
                break;
            case (PlayerDataUpdateEventConst.VILLAGE_COLLECT_ALL_FOOD_FACTORY, null):
                OnVillageAllFoodCollect();
                break;
            case (PlayerDataUpdateEventConst.BUILDING_UPGRADE_FINISHED, string uid) when uid == Id:
                OnBuildingUpgrade();
                break;
            case (PlayerDataUpdateEventConst.BUILDING_SOLD, string uid) when uid == Id:
                OnBuildingSold();
                break;
            case (PlayerDataUpdateEventConst.BUILDING_CLAIMED, string uid) when uid == Id:
                OnBuildingClaimed();
                break;
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.MAP_LOADED, PlayerDataUpdateEventConst.BUILDING_UPGRADE_FINISHED, PlayerDataUpdateEventConst.BUILDING_SOLD,
            PlayerDataUpdateEventConst.BUILDING_CLAIMED, PlayerDataUpdateEventConst.VILLAGE_COLLECT_ALL_FOOD_FACTORY]);
        base.OnCreated();
    }
}
