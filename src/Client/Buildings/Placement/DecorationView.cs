using System.Numerics;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>The decorations of the village, and those that the player is painting onto its cells.</summary>
public sealed class DecorationView : View
{
    /// <summary>Those that the player's records hold.</summary>
    private readonly Dictionary<GridPos, SceneObject> placed = [];

    /// <summary>Those of the present run; nothing is kept before the player confirms it.</summary>
    private readonly Dictionary<GridPos, SceneObject> painted = [];

    private DecorationBatch batch = null!;

    public override void OnMessage(IMessage message)
    {
        switch (message.Name)
        {
            case NotiConst.INIT_CONSTRUCTED_BUILDING:
                ShowAll();
                break;
            case NotiConst.BEGIN_DECORATE:
                batch.Split();
                painted.Clear();
                facade.SendMessageCommand(NotiConst.UPDATE_DECORATION_COST, 0);
                break;
            case NotiConst.MOVE_DECORATE when PutBuilding?.BuildingConstructInfo is { } info:
                Paint(info.data, info.gridCenter);
                break;
            case NotiConst.CONFIRM_BUILD when PutBuilding is { Decorating: true, BuildingConstructInfo: { } info }:
                Keep(info.data.ConfigId);
                break;
            case NotiConst.CONFIRM_BUILD when PutBuilding?.BuildingConstructInfo is { } info:
                ClearUnder(info);
                break;
            case NotiConst.CANCEL_BUILD when PutBuilding is { Decorating: true }:
                Forget();
                break;
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange(
            [NotiConst.INIT_CONSTRUCTED_BUILDING, NotiConst.BEGIN_DECORATE, NotiConst.MOVE_DECORATE, NotiConst.CONFIRM_BUILD, NotiConst.CANCEL_BUILD]);
        base.OnCreated();
        batch = new DecorationBatch(new SceneObject("Batch", SceneObject));
    }

    private void ShowAll()
    {
        foreach (SceneObject old in placed.Values)
        {
            old.Destroy();
        }

        placed.Clear();
        foreach (DecorationData decoration in DataManager.Buildings?.GetAllDecorations() ?? [])
        {
            if (DataManager.ConfigBuilding.Get(decoration.configId) is { } row && Create(row.GetShopItem().visual_id, decoration.gridPos) is { } shown)
            {
                placed[decoration.gridPos] = shown;
            }
        }

        batch.Combine(placed.Values);
    }

    /// <summary>One touch may cross a cell often; it gets one decoration, in the place of the one that stood there.</summary>
    private void Paint(BuildingData decoration, GridPos cell)
    {
        if (painted.ContainsKey(cell) || LogicTerrainManager?.CanBuild(cell) != true || Create(decoration.VisualId, cell) is not { } shown)
        {
            return;
        }

        if (placed.TryGetValue(cell, out SceneObject? old))
        {
            old.Active = false;
        }

        painted.Add(cell, shown);
        facade.SendMessageCommand(NotiConst.UPDATE_DECORATION_COST, painted.Count);
    }

    private void Keep(string configId)
    {
        DecorateVillage action = new() { configId = configId, cells = [.. painted.Keys.Select(static cell => new BuildingPosition(cell))] };
        if (painted.Count == 0 || !GameActionManager!.TryRunAction(action))
        {
            Forget();
            return;
        }

        foreach ((GridPos cell, SceneObject shown) in painted)
        {
            Remove(cell);
            placed.Add(cell, shown);
        }

        painted.Clear();
        batch.Combine(placed.Values);
    }

    private void Forget()
    {
        foreach ((GridPos cell, SceneObject shown) in painted)
        {
            shown.Destroy();
            if (placed.TryGetValue(cell, out SceneObject? old))
            {
                old.Active = true;
            }
        }

        painted.Clear();
        batch.Combine(placed.Values);
    }

    /// <summary>Where a building stands, decorations go.</summary>
    private void ClearUnder(BuildingConstructInfo building)
    {
        List<GridPos> covered = [.. building.gridpos.Select(static cell => cell.pos).Where(placed.ContainsKey)];
        if (covered.Count > 0
            && GameActionManager!.TryRunAction(new DecorateVillage { cells = covered.ConvertAll(static cell => new BuildingPosition(cell)) }))
        {
            covered.ForEach(Remove);
            batch.Combine(placed.Values);
        }
    }

    private void Remove(GridPos cell)
    {
        if (placed.Remove(cell, out SceneObject? old))
        {
            old.Destroy();
        }
    }

    private SceneObject? Create(string visualId, GridPos cell)
    {
        SceneObject? shown = BuildingViews.CreateLook(visualId, SceneObject);
        if (shown is not null)
        {
            // No two neighbours are alike, and each is the same whenever the player comes back.
            float chance = MathF.Sin((cell.x * 12.9f) + (cell.y * 7.3f));
            float size = 1 + (0.15f * chance);
            shown.Transform.LocalScale = new Vector3(size);
            shown.Transform.Position = LogicTerrainManager.GetViewWorldPositionByGrid(cell)
                + new Vector3(chance * 0.6f, (size - 1) * Art.ReefPlan.CellSize / 2, 2 * MathF.Sin(cell.x * 5.1f));
        }

        return shown;
    }
}
