/*
 * Keeps one scene object for each building of the player's records that can be drawn, and keeps
 * the terrain's grid and the reef's light in step with them. Messages drive it: the whole set is
 * built at once, and later messages add a reward, take over an object that was put down, or
 * replace one after an upgrade. All of these meet in a map from building id to object, which
 * GetBuildingObject also reads. An upgrade that can't be shown yet waits as an id and is tried
 * again when editing ends or the view is enabled.
 */
using Vantor;
using ZOLT.Art;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Everything that the player has built, below one object.</summary>
public sealed class BuiltView : View
{
    private readonly Dictionary<string, SceneObject> buildingObjects = [];

    /// <summary>Buildings that rose to another level while they were in the player's hand, or the village was hidden.</summary>
    private readonly HashSet<string> outdated = [];

    /// <summary>Its reef is lit by the buildings' lamps.</summary>
    public VillageSceneInit Village { get; set; } = null!;

    /// <summary>The buildings of the player's records stand.</summary>
    public bool ConstructedBuildingInit { get; private set; }

    /// <summary>Where buildings light the reef.</summary>
    public static IEnumerable<BuildingSpot> SpotsOf(IEnumerable<BuildingData> buildings) =>
        from data in buildings
        where !data.IsLocked() && BuildingCatalog.Find(data.VisualId) is not null
        select new BuildingSpot(data.VisualId, data.Position.x, data.Position.y);

    /// <summary>
    /// A message whose body has another type than its case asks for matches nothing and is ignored.
    /// </summary>
    public override void OnMessage(IMessage message)
    {
        switch (message.Name)
        {
            case NotiConst.INIT_CONSTRUCTED_BUILDING when message.Body is BuildingsProxy buildings:
                BuildAll(buildings);
                break;
            case NotiConst.FIX_BUILD_OBJECT when message.Body is SceneObject building:
                TakeOver(building);
                break;
            case NotiConst.RECEIVE_REWARD_BUILDING when message.Body is BuildingData reward:
                Build(reward);
                LightReef();
                break;
            case PlayerDataUpdateEventConst.BUILDING_UPGRADE_FINISHED when message.Body is string uid:
                Rebuild(uid);
                break;
            // PutBuilding sets Editing and Modifying before it sends MODIFY_BUILD, so IsInHand
            // already holds and the lifted building's lamp goes out.
            case PlayerDataUpdateEventConst.BUILDING_CLAIMED or PlayerDataUpdateEventConst.BUILDING_SOLD or NotiConst.MODIFY_BUILD:
                LightReef();
                break;
            case NotiConst.EDIT_MODE_END:
                RebuildOutdated();
                LightReef();
                break;
        }
    }

    /// <summary>The object of a building, to look at or point at.</summary>
    public bool GetBuildingObject(string uid, out SceneObject? building)
    {
        // An unknown uid gives null here, so the result is false exactly when the out value is
        // null.
        building = buildingObjects.GetValueOrDefault(uid).OrNull();
        return building is not null;
    }

    protected override void OnCreated()
    {
        // These are the names that OnMessage handles; a new case there needs its name here too.
        MessageList.AddRange(
        [
            NotiConst.INIT_CONSTRUCTED_BUILDING, NotiConst.FIX_BUILD_OBJECT, NotiConst.RECEIVE_REWARD_BUILDING,
            PlayerDataUpdateEventConst.BUILDING_UPGRADE_FINISHED, PlayerDataUpdateEventConst.BUILDING_CLAIMED, PlayerDataUpdateEventConst.BUILDING_SOLD,
            NotiConst.MODIFY_BUILD, NotiConst.EDIT_MODE_END,
        ]);
        base.OnCreated();
    }

    protected override void OnEnabled() => StartRoutine(DelayFunc(0, RebuildOutdated));

    private void RebuildOutdated()
    {
        // Copying and clearing come before the loop because Rebuild puts an id back when its
        // building still has to wait. Clearing afterwards would lose it.
        string[] waiting = [.. outdated];
        outdated.Clear();
        Array.ForEach(waiting, Rebuild);
    }

    private void BuildAll(BuildingsProxy buildings)
    {
        BasicFunc.ClearChildren(SceneObject);

        buildingObjects.Clear();
        // Build leaves the light alone, so the reef is lit once after the loop and not once for
        // each building.
        buildings.GetAll().ForEach(Build);
        LightReef();
        ConstructedBuildingInit = true;
    }

    private void Build(BuildingData data)
    {
        // Without a view the building enters neither the map nor the terrain from here, and
        // GetBuildingObject finds nothing for it.
        if (BuildingViews.Create(data, SceneObject) is not { } view)
        {
            return;
        }

        GridPos own = data.Position.ToGridPos();
        // StartModify later takes this info from the view and clones it, so it has to be complete.
        // The footprint's offsets are added to the building's own cell: (3, -4) with offset (1, 0)
        // covers (4, -4).
        BuildingConstructInfo info = new(data)
        {
            gridCenter = own,
            gridpos = [.. BuildingManager!.FootprintOf(data).Select(offset => new MoveGridInfo(own + offset, collision: false))],
            buildingObj = view.SceneObject,
        };
        view.Transform.Position = LogicTerrainManager.GetBuildingViewPosition(own, info.gridpos);
        view.EndEdit();
        view.Constructed = true;
        view.ConstructInfo = info;
        buildingObjects[data.Id!] = view.SceneObject;
        LogicTerrainManager!.AddBuilding(data, view.SceneObject);
    }

    /// <summary>A building has been put down, which was new or stood elsewhere.</summary>
    private void TakeOver(SceneObject building)
    {
        if (PutBuilding is not { BuildingConstructInfo: { } info } placement || building.GetScript<BuildingBase>() is not { } view)
        {
            return;
        }

        building.SetParent(SceneObject, keepWorldPose: true);
        // Buy puts the bought record into info.data before it confirms. The record that StartBuild
        // received has no id and could not serve as a key.
        buildingObjects[info.data.Id!] = building;
        view.ConstructInfo = info;
        // PutBuilding resets Modifying only after its confirming messages, so it still tells a
        // moved building, which just leaves editing, from a new one, whose construction starts.
        if (placement.Modifying)
        {
            view.EndEdit();
        }
        else
        {
            view.StartConstruct();
        }
    }

    /// <summary>The next level of a building takes the place of its object.</summary>
    private void Rebuild(string uid)
    {
        if (!GetBuildingObject(uid, out SceneObject? old) || DataManager.Buildings?.Get(uid) is not { } data)
        {
            return;
        }

        // Replacing a held building would destroy the object that PutBuilding is still moving, so
        // only its id is noted.
        if (!IsRunning || IsInHand(data))
        {
            outdated.Add(uid);
            return;
        }

        // The old object leaves the terrain and hears of the upgrade before it is destroyed. Its
        // map entry goes too, since Build writes a new one only if it can make a view.
        LogicTerrainManager!.RemoveBuilding(old!);
        old!.GetScript<BuildingBase>()?.OnBuildingUpgrade();
        old.Destroy();
        buildingObjects.Remove(uid);
        Build(data);
        LightReef();
    }

    /// <summary>
    /// Both flags are needed: EDIT_MODE_END is sent when Editing has just turned false but
    /// Modifying is still true, and by then the building must count as put down.
    /// </summary>
    private bool IsInHand(BuildingData building) =>
        PutBuilding is { Editing: true, Modifying: true } placement && placement.BuildingConstructInfo?.data == building;

    /// <summary>Lamps of buildings shine on the sand, and their shadows fall there.</summary>
    private void LightReef() => Village.Reef.SetBuildings(SpotsOf((DataManager.Buildings?.GetAll() ?? []).Where(data => !IsInHand(data))));
}
