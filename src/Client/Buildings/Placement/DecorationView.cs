/*
 * Shows the stored decorations and previews a run of painting until the player confirms or cancels
 * it. Between runs a batch draws the stored ones as combined meshes; BEGIN_DECORATE splits it so
 * that single decorations can be hidden. Each MOVE_DECORATE may then paint a cell and hide what
 * stood there. Confirming runs the game action and moves the painted objects among the placed
 * ones, while cancelling or a failed action destroys them and shows the hidden ones again.
 * Confirming an ordinary building clears the decorations under it.
 */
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

    /// <summary>The cells of placed ones that the present run has taken away.</summary>
    private readonly HashSet<GridPos> toDeleteDecorations = [];

    /// <summary>
    /// The batch holds copies of the decorations' meshes, so a change to placed doesn't show in it
    /// until Combine runs again.
    /// </summary>
    private DecorationBatch batch = null!;

    /// <summary>Keeps neighbours from looking alike.</summary>
    public RandomDeco m_randomDeco { get; set; } = null!;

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
            // This case has to stand before the next one, which would match a decorating run as
            // well. Decorating is still true here because PutBuilding resets its state after
            // sending the message.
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
            // A decoration without a config row or a look is skipped and gets no entry in placed.
            if (DataManager.ConfigBuilding.Get(decoration.configId) is { } row && Create(row.GetShopItem().visual_id, decoration.gridPos) is { } shown)
            {
                Adopt(decoration.gridPos, shown);
            }
        }

        batch.Combine(placed.Values);
    }

    /// <summary>One touch may cross a cell often; it gets one decoration, in the place of the one that stood there.</summary>
    private void Paint(BuildingData decoration, GridPos cell)
    {
        // Create comes last because it already puts an object into the scene; a refusal after it
        // would leave that object behind. The first test also keeps a cell from being counted
        // twice in the cost.
        if (painted.ContainsKey(cell) || LogicTerrainManager?.CanBuild(cell) != true || Create(decoration.VisualId, cell) is not { } shown)
        {
            return;
        }

        // Besides the cell itself, confirmed decorations that the pointer's ray meets are
        // replaced, even from neighbouring cells. They are only hidden and noted, so that Forget
        // can bring them back.
        foreach (GridPos replaced in UnderFinger().Append(cell).Where(placed.ContainsKey))
        {
            placed[replaced].Active = false;
            toDeleteDecorations.Add(replaced);
        }

        painted.Add(cell, shown);
        facade.SendMessageCommand(NotiConst.UPDATE_DECORATION_COST, painted.Count);
    }

    /// <summary>The cells of placed decorations that the finger touches: they may lean over from a neighbouring cell.</summary>
    private List<GridPos> UnderFinger() => CameraManager?.VillageCamera is not { } camera || Engine.Input.Touches.Count == 0 ? [] :
    [
        .. from hit in Engine.Part<ColliderWorld>().Meet(camera.ScreenRay(Engine.Input.Pointer))
           where hit.SceneObject.Tag == Decoraion.Tag
           let decoration = hit.SceneObject.GetScript<Decoraion>()
           where decoration is { confirmed: true }
           select decoration.pos,
    ];

    private void Keep(string configId)
    {
        DecorateVillage action = new() { configId = configId, cells = [.. painted.Keys.Select(static cell => new BuildingPosition(cell))] };
        // An empty run never reaches the game action. If the action fails, nothing has been
        // removed yet and Forget can restore everything.
        if (painted.Count == 0 || !GameActionManager.TryRunAction(action))
        {
            Forget();
            return;
        }

        // Only cells that were emptied but not painted need an action of their own. With A and B
        // painted and B and C hidden, this clears C, and the loop below replaces B.
        Clear([.. toDeleteDecorations.Except(painted.Keys)]);
        foreach ((GridPos cell, SceneObject shown) in painted)
        {
            // Adopt merely overwrites the entry, so the hidden old object must be destroyed first
            // or it would stay in the scene.
            Remove(cell);
            Adopt(cell, shown);
        }

        EndRun();
    }

    private void Forget()
    {
        foreach (SceneObject shown in painted.Values)
        {
            shown.Destroy();
        }

        // The indexer throws for a missing cell, so these cells must still be in placed; Keep
        // therefore calls Forget only before it removes any.
        foreach (GridPos cell in toDeleteDecorations)
        {
            placed[cell].Active = true;
        }

        EndRun();
    }

    /// <summary>
    /// The painted objects must have been destroyed or adopted by now, since clearing the map drops
    /// the references to them.
    /// </summary>
    private void EndRun()
    {
        painted.Clear();
        toDeleteDecorations.Clear();
        batch.Combine(placed.Values);
    }

    private void ClearUnder(BuildingConstructInfo building)
    {
        // Only covered cells that hold a decoration go into the action: a footprint of (2, 0) and
        // (3, 0) with one at (3, 0) sends one cell.
        Clear([.. building.gridpos.Select(static cell => cell.pos).Where(placed.ContainsKey)]);
        batch.Combine(placed.Values);
    }

    /// <summary>
    /// Runs the decorating action without a config id, and removes the objects only once it has
    /// succeeded. An empty list runs nothing.
    /// </summary>
    private void Clear(List<GridPos> cells)
    {
        if (cells.Count > 0 && GameActionManager.TryRunAction(new DecorateVillage { cells = cells.ConvertAll(static cell => new BuildingPosition(cell)) }))
        {
            cells.ForEach(Remove);
        }
    }

    private void Adopt(GridPos cell, SceneObject shown)
    {
        placed[cell] = shown;
        // From here on UnderFinger finds it; painted ones are passed over until then, so a run
        // doesn't replace its own work.
        shown.GetScript<Decoraion>()!.confirmed = true;
    }

    /// <summary>
    /// A cell without an entry is left alone, so Keep can call this for each painted cell.
    /// </summary>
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
            shown.Transform.Position = LogicTerrainManager.GetViewWorldPositionByGrid(cell);
            // This must come before the lift below, which reads the scale it leaves: 1.2 raises
            // the decoration by 0.1 of a cell, 0.8 lowers it by as much.
            m_randomDeco.RandomTransform(shown);

            // It grows round the middle of its cell, but its foot has to stay on the sand.
            shown.Transform.Position += Vector3.UnitY * (shown.Transform.LocalScale.Y - 1) * Art.ReefPlan.CellSize / 2;
            shown.AddScript<Decoraion>(decoration => decoration.pos = cell);
        }

        return shown;
    }
}
