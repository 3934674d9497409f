/*
 * Holds one carrier object per building, under the building's id, and routes taps to the scripts
 * on it. Carriers are made on demand by GetBehaviour, which UpdateBehaviourList calls for all
 * known buildings at the start and after each confirmed build. A tap walks through the scripts
 * until one of them handles it, and a sale destroys the carrier.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Keeps the behaviours of every building and offers them what happens to it.</summary>
[ManagerKey(ManagerName.BuildingBehaviour)]
public sealed class BuildingBehaviourManager : Manager, IView
{
    private static readonly string[] MessageList = [NotiConst.ON_START_UP_DONE, NotiConst.CONFIRM_BUILD, NotiConst.BUILDING_SELECTED,
        PlayerDataUpdateEventConst.BUILDING_SOLD];

    private readonly Dictionary<string, SceneObject> carriers = [];
    private SceneObject? holder;

    public void OnMessage(IMessage message)
    {
        switch (message.Name)
        {
            case NotiConst.ON_START_UP_DONE or NotiConst.CONFIRM_BUILD:
                // May run repeatedly: buildings that have a carrier keep it, and only new ones get
                // one.
                UpdateBehaviourList();
                break;
            case NotiConst.BUILDING_SELECTED when message.Body is string uid:
                OnBuildingSelected(uid);
                break;
            case PlayerDataUpdateEventConst.BUILDING_SOLD when message.Body is string uid:
                OnBuildingSold(uid);
                break;
        }
    }

    /// <summary>In the order in which they are offered a tap.</summary>
    public List<BuildingBehaviourBase> GetBehaviour(BuildingData buildingData)
    {
        // The id is the key, so a building must have one before it comes here.
        if (!carriers.TryGetValue(buildingData.Id!, out SceneObject? carrier))
        {
            // The common parent is made with the first carrier.
            holder ??= new SceneObject("BuildingBehaviourHolder");
            carriers.Add(buildingData.Id!, carrier = BuildingBehaviourInjectLib.CreateBuildingBehaviour(buildingData, holder));
        }

        return carrier.GetScriptsInTree<BuildingBehaviourBase>();
    }

    /// <summary>Gives every building that has none its behaviours.</summary>
    public void UpdateBehaviourList() => DataManager.Buildings?.GetAll().ForEach(building => GetBehaviour(building));

    protected override void OnCreated() => RegisterMessage(this, MessageList);

    protected override void OnStart() => UpdateBehaviourList();

    protected override void OnDestroyed() => RemoveMessage(this, MessageList);

    private void OnBuildingSelected(string instanceId)
    {
        if (DataManager.Buildings?.Get(instanceId) is { } building)
        {
            // TrueForAll stops at the first behaviour that returns false, which is how a handled
            // tap stays hidden from the later ones. The total result has no use here.
            _ = GetBehaviour(building).TrueForAll(static behaviour => behaviour.OnVisualSelected());
        }
    }

    private void OnBuildingSold(string instanceId)
    {
        // Takes the entry out as well, so that no later lookup returns a destroyed carrier.
        if (carriers.Remove(instanceId, out SceneObject? carrier))
        {
            carrier.Destroy();
        }
    }
}
