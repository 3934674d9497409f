/*
 * Places or clears decorations on many cells with one action. Check accepts the request only as a
 * whole: a single bad cell, or a kind that is no decoration, refuses it before anything changes.
 * PreHandle then goes through the cells in their given order, leaves the bookkeeping to
 * BuildingsProxy, and saves once at the end.
 */
using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction;

/// <summary>Puts decorations onto cells of the village, or clears them.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class DecorateVillage : ReplayAction
{
    /// <summary>The kind of decoration; null clears the cells.</summary>
    [ActionParameter("config_id")]
    public string? configId;

    [ActionParameter("cells")]
    public List<BuildingPosition>? cells;
}

[ActorActionHandleClass(typeof(DecorateVillage))]
public static class DecorateVillageHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, DecorateVillage action)
    {
        // A null entry would fail in ToGridPos below. An empty list passes and changes nothing.
        if (action.cells is null || action.cells.Contains(null!))
        {
            throw new ValidationException("DecorateVillage Error : no cells are named.");
        }

        // Opened cells, each named once: so the reef also limits how much one action can store.
        int opened = context.PlayerData.GetPlayerStatus().UnlockedProgress;
        HashSet<GridPos> named = [];
        foreach (GridPos cell in action.cells.Select(static cell => cell.ToGridPos()))
        {
            // With 2 areas opened, (-3,-5) lies in area 2 and passes, while (3,-5) lies in area 3
            // and is refused. Add returns false for a cell that is already in the set, which
            // catches repeats.
            if (ReefGrid.AreaAt(cell) is not { } area || area > opened || !named.Add(cell))
            {
                throw new ValidationException($"DecorateVillage Error : {cell} is no opened cell, or is named twice.");
            }
        }

        // A kind that the tables lack yields null, which differs from the number of DECORATION, so
        // it is refused too.
        if (action.configId is not null && context.GameConfigCollection.GetBuildingConfig().Get(action.configId)?.type != (int)BuildingType.DECORATION)
        {
            throw new ValidationException($"DecorateVillage Error : {action.configId} is no decoration.");
        }
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, DecorateVillage action)
    {
        BuildingsProxy buildings = context.PlayerData.GetBuildings();
        foreach (GridPos cell in action.cells!.Select(static cell => cell.ToGridPos()))
        {
            if (action.configId is null)
            {
                // A cell without a decoration is left as it is, so clearing bare ground does no
                // harm.
                buildings.RemoveDecoraion(cell);
            }
            else
            {
                buildings.AddDecoration(action.configId, cell);
            }
        }

        buildings.Save();
    }
}
