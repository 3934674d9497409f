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
            case ("MapLoaded", _):
                OnVisualCreated();
                break;
            case ("VillageCollectAllFoodFactory", null):
                OnVillageAllFoodCollect();
                break;
            case ("BuildingUpgradeFinished", string uid) when uid == Id:
                OnBuildingUpgrade();
                break;
            case ("BuildingSold", string uid) when uid == Id:
                OnBuildingSold();
                break;
            case ("BuildingClaimed", string uid) when uid == Id:
                OnBuildingClaimed();
                break;
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange(["MapLoaded", "BuildingUpgradeFinished", "BuildingSold", "BuildingClaimed", "VillageCollectAllFoodFactory"]);
        base.OnCreated();
    }
}
