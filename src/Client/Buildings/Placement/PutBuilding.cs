using System.Numerics;
using ZOLT.Art;
using ZOLT.Client;
using ZOLT.GameAction;
using static ZOLT.GameplayBusGameplayState_BuildingEdit;
using static ZOLT.GameplayBusMVCCommand_Trigger;

namespace ZOLT;

/// <summary>Lets the player put up a new building, move one that stands, or sell it.</summary>
/// <remarks>It draws nothing: views hear of each step by message, before the next one is done.</remarks>
[ManagerKey(ManagerName.PutBuilding)]
public sealed class PutBuilding : Manager
{
    private BuildingConstructInfo? savedbuildingConstructInfo;
    private Vector2 mouseOffset;

    /// <summary>The village is being rearranged.</summary>
    public bool Editing
    {
        get;
        private set
        {
            if (field != value)
            {
                field = value;
                facade.SendMessageCommand(value ? NotiConst.EDIT_MODE_START : NotiConst.EDIT_MODE_END);
            }
        }
    }

    /// <summary>A finger is on the building that is put somewhere.</summary>
    public bool Dragging { get; set; }

    /// <summary>A building that stood already is being moved.</summary>
    public bool Modifying { get; private set; }

    /// <summary>Decorations are being painted onto the cells that the finger touches.</summary>
    public bool Decorating { get; private set; }

    /// <summary>The building has come to another cell since it was taken up.</summary>
    public bool GridMoved { get; private set; }

    /// <summary>The building that is put somewhere, or was last.</summary>
    public BuildingConstructInfo? BuildingConstructInfo { get; private set; }

    /// <summary>The world's place of the building that a finger has brought to another cell; null while there is none.</summary>
    public Vector3? DraggedPlace =>
        GridMoved && BuildingConstructInfo?.buildingObj.OrNull() is { } building ? building.Transform.Position : null;

    /// <summary>Takes a building into hand that the player wants to buy.</summary>
    /// <param name="building">It has no id yet.</param>
    public void StartBuild(BuildingData building)
    {
        BuildingConstructInfo = new BuildingConstructInfo(building);
        facade.SendMessageCommand(NotiConst.BEGIN_BUILD);
        MoveBuildingToGrid(LogicTerrainManager!.GetGridByScreenPos(CameraManager!.VillageCamera!.PixelSize / 2));
        Editing = true;
        TellEditState(BuildingEditState.EDITING);
    }

    /// <summary>Lets the player paint decorations of a kind.</summary>
    public void StartDecorate(BuildingData decoration)
    {
        BuildingConstructInfo = new BuildingConstructInfo(decoration);
        facade.SendMessageCommand(NotiConst.BEGIN_DECORATE);
        Decorating = true;
        Editing = true;
        facade.SendMessageCommand(NotiConst.BUILDING_COLLISION_STATE_UPDATE, false);
    }

    /// <summary>Takes a building up that stands in the village.</summary>
    public void StartModify(BuildingBase building)
    {
        Modifying = true;
        building.StartEdit();
        BuildingConstructInfo = building.ConstructInfo!;
        BuildingConstructInfo.buildingObj = building.SceneObject;
        savedbuildingConstructInfo = BuildingConstructInfo.Clone();
        Editing = true;
        LogicTerrainManager!.RemoveBuilding(BuildingConstructInfo.data);
        facade.SendMessageCommand(NotiConst.MODIFY_BUILD, building.SceneObject);
        facade.SendMessageCommand(NotiConst.END_HOLD);
        TellEditState(BuildingEditState.EDITING);
    }

    /// <param name="offset">From the building on the screen to the finger.</param>
    public void SetMouseOffset(Vector2 offset) => mouseOffset = offset;

    /// <summary>Brings the building to a cell. It stands on the sand, whatever height of the terrace is meant.</summary>
    public void MoveBuildingToGrid(GridPos grid)
    {
        if (grid == GridPos.NullValue || BuildingConstructInfo is not { } building)
        {
            return;
        }

        grid = OnSand(grid);
        if (grid == building.gridCenter)
        {
            return;
        }

        building.gridCenter = grid;
        if (Decorating)
        {
            facade.SendMessageCommand(NotiConst.MOVE_DECORATE);
            return;
        }

        SetGridInfo(building);
        GridMoved = true;
        facade.SendMessageCommand(NotiConst.MOVE_BUILD);
        facade.SendMessageCommand(NotiConst.BUILDING_GRID_CHANGE);
    }

    /// <summary>Puts the building down: buys a new one, or keeps the new place of one that stood already.</summary>
    /// <returns>False when that is not possible; the building stays in hand.</returns>
    public bool ConfirmBuild()
    {
        if (!Editing || BuildingConstructInfo is not { } building)
        {
            return false;
        }

        if (building.collisionAll)
        {
            Engine.Log.Info("cannot build here!");
            facade.ShowHint("REEF_BUILDING_PLACE_HINT");
            facade.SendMessageCommand(NotiConst.BUILDING_COLLISION);
            return false;
        }

        if (Decorating)
        {
            facade.SendMessageCommand(NotiConst.CONFIRM_BUILD);
            ResetState();
            return true;
        }

        Engine.Log.Info($"Building position:{building.gridCenter}");
        BuildingPosition position = new(building.gridCenter);
        if (!Modifying)
        {
            return ConfirmNewBuilding(building, position);
        }

        if (!GameActionManager.TryRunAction(new MoveBuilding { buildingId = building.data.Id, position = position }))
        {
            return false;
        }

        ConfirmSavedBuilding(building);
        return true;
    }

    /// <summary>Gives up a new building.</summary>
    public void CancelBuild()
    {
        if (Editing)
        {
            facade.SendMessageCommand(NotiConst.CANCEL_BUILD);
        }

        ResetState();
    }

    /// <summary>Puts a building back where it was.</summary>
    public void CancelModify()
    {
        if (!Modifying || savedbuildingConstructInfo is not { } before)
        {
            return;
        }

        BuildingConstructInfo = before;
        LogicTerrainManager!.AddBuilding(before.data, before.buildingObj!);
        facade.SendMessageCommand(NotiConst.MOVE_BUILD);
        facade.SendMessageCommand(NotiConst.CONFIRM_BUILD);
        ResetState();
    }

    /// <summary>Leaves the village as it was before the player took something in hand.</summary>
    /// <returns>False when there is nothing in hand.</returns>
    public bool GiveUp()
    {
        if (!Editing)
        {
            return false;
        }

        if (Modifying)
        {
            CancelModify();
        }
        else
        {
            CancelBuild();
        }

        return true;
    }

    /// <summary>Sells the building that is being moved.</summary>
    /// <returns>Whether it was sold.</returns>
    public bool SellBuild()
    {
        if (!Modifying || BuildingConstructInfo is not { } building
            || !GameActionManager.TryRunAction(new SellBuilding { buildingId = building.data.Id }))
        {
            return false;
        }

        building.BuildingScript?.OnBuildingSold();
        facade.SendMessageCommand(NotiConst.SELL_BUILD);
        ResetState();
        return true;
    }

    public override void ManageLateUpdate()
    {
        if (!Editing || Engine.Input.IsOverUi || Engine.Input.Touches is not [{ } touch])
        {
            return;
        }

        if (Decorating)
        {
            // The sand of a terrace reaches below its lowest cells.
            GridPos grid = LogicTerrainManager!.GetGridByScreenPos(touch.Position);
            MoveBuildingToGrid(grid with { y = grid.y + 1 });
        }
        else if (Dragging)
        {
            MoveBuildingToGrid(LogicTerrainManager!.GetGridByScreenPos(Engine.Input.Pointer - mouseOffset));
        }
    }

    protected override void OnStart() => RegisterLateUpdateScript();

    private static GridPos OnSand(GridPos grid)
    {
        int row = Math.Clamp((int)Math.Floor((ReefPlan.RowHeight - 1 - grid.y) / (float)ReefPlan.RowHeight), 0, ReefPlan.RowCount - 1);
        return grid with { y = -row * ReefPlan.RowHeight };
    }

    private bool ConfirmNewBuilding(BuildingConstructInfo building, BuildingPosition position)
    {
        ProduceManager.SyncProduce();
        BuyBuilding action = new() { buildingConfigId = building.data.ConfigId, position = position };
        ItemActionContext items = ItemService.CreateItemActionContext();
        if (!BuyBuildingHelper.CanBuy(action, DataManager.GameConfigCollection, items))
        {
            List<Item> missing = [
                .. BuyBuildingHelper.Missing(action, DataManager.GameConfigCollection, items).OfType<Item>().Where(static item => item.Amount > 0)];
            facade.SendMessageCommand(NotiConst.ON_MISSING_ITEM, new MissingUIViewParam(missing, () => Buy(building, action)));
            facade.SendMessageCommand(NotiConst.BUILDING_COLLISION);
            return false;
        }

        return Buy(building, action);
    }

    private bool Buy(BuildingConstructInfo building, BuyBuilding action)
    {
        // The player may have given it up while choosing how to pay.
        if (!Editing || BuildingConstructInfo != building
            || !GameActionManager.TryRunAction(action, out BuildingData? bought) || bought is null)
        {
            return false;
        }

        building.data = bought;
        ConfirmSavedBuilding(building);
        return true;
    }

    private void ConfirmSavedBuilding(BuildingConstructInfo building)
    {
        LogicTerrainManager!.AddBuilding(building.data, building.buildingObj!);
        facade.SendMessageCommand(NotiConst.CONFIRM_BUILD);
        ResetState();
    }

    private void ResetState()
    {
        Dragging = false;
        Editing = false;
        Modifying = false;
        Decorating = false;
        GridMoved = false;
        TellEditState(BuildingEditState.IDLE);
    }

    private void SetGridInfo(BuildingConstructInfo building)
    {
        HashSet<GridPos> own = Modifying ? [.. savedbuildingConstructInfo!.gridpos.Select(static cell => cell.pos)] : [];
        building.gridpos =
        [
            .. from offset in BuildingManager!.FootprintOf(building.data)
               let cell = building.gridCenter + offset
               select new MoveGridInfo(cell, !own.Contains(cell) && !LogicTerrainManager!.CanBuild(cell)),
        ];
        building.collisionAll = building.gridpos.Any(static cell => cell.collision);
        facade.SendMessageCommand(NotiConst.BUILDING_COLLISION_STATE_UPDATE, building.collisionAll);
    }

    private void TellEditState(BuildingEditState state) =>
        facade.TellBus(eTriggerType.BUILDING_EDIT_STATE_UPDATE, new GameplayBusTriggerBuildingEditStateParam { state = state });
}
