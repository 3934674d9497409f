/*
 * Checks where and whether a building may be placed before the game's own action goes on. The
 * effects for buying, moving, decorating and gifts share the two tests in BuildingBounds, which
 * throw a ValidationException on refusal and return nothing otherwise. Gifts also use the table
 * building_gift: CheckOffer looks for a row there, and Run adds it.
 */
using Dorvane.BaseGame.Core.Config;
using ZOLT.GameAction;

namespace ZOLT.Server;

/// <summary>What the shop and the village's pages see to before they let a building be placed.</summary>
internal static class BuildingBounds
{
    public const string Schema =
        "CREATE TABLE IF NOT EXISTS building_gift (profile_id TEXT NOT NULL, kind TEXT NOT NULL, PRIMARY KEY (profile_id, kind)) WITHOUT ROWID;";

    // The outline of the terraces is the client's art; the server knows a box that holds all of them.
    private const int HalfWidth = 40;
    private const int RowsPerArea = 10;

    /// <summary>
    /// The depth grows with the number of configured areas. With 5 areas, y may go from -50 to 10
    /// and x from -40 to 40, both ends included. A null cell passes.
    /// </summary>
    public static void RequireOnReef(ActionTurn turn, BuildingPosition? cell)
    {
        int depth = RowsPerArea * turn.World.ConfigCollection.GetAreaConfig().Elements.Count;
        if (cell is not null && (cell.x is < -HalfWidth or > HalfWidth || cell.y > RowsPerArea || cell.y < -depth))
        {
            throw new ValidationException($"{cell.ToGridPos()} is not on the reef");
        }
    }

    /// <summary>
    /// Refuses an unknown kind as well as one of which the player can have no more.
    /// </summary>
    public static void RequireRoomFor(ActionTurn turn, string? kind)
    {
        GameConfigCollection tables = turn.World.ConfigCollection;
        if (tables.GetBuildingConfig().Get(kind) is not { } row || !new BuildingShopRules(tables, turn.World.Player).CanHaveMore(row))
        {
            throw new ValidationException($"The player's level allows no further building {kind}");
        }
    }
}

internal sealed class BuyBuildingEffect : OfferedActionEffect<BuyBuilding>
{
    protected override void CheckOffer(ActionTurn turn, BuyBuilding action)
    {
        // An unknown building passes this test, but RequireRoomFor below refuses it.
        if (turn.World.ConfigCollection.GetBuildingConfig().Get(action.buildingConfigId) is { } row
            && !new BuildingShopRules(turn.World.ConfigCollection, turn.World.Player).IsOffered(row))
        {
            throw new ValidationException($"The shop does not sell building {action.buildingConfigId} to the player");
        }

        BuildingBounds.RequireOnReef(turn, action.position);
        BuildingBounds.RequireRoomFor(turn, action.buildingConfigId);
    }
}

internal sealed class MoveBuildingEffect : OfferedActionEffect<MoveBuilding>
{
    protected override void CheckOffer(ActionTurn turn, MoveBuilding action) => BuildingBounds.RequireOnReef(turn, action.position);
}

internal sealed class DecorateVillageEffect : OfferedActionEffect<DecorateVillage>
{
    /// <summary>
    /// The first cell outside the box refuses the whole action; a null list has nothing to check.
    /// </summary>
    protected override void CheckOffer(ActionTurn turn, DecorateVillage action) =>
        action.cells?.ForEach(cell => BuildingBounds.RequireOnReef(turn, cell));
}

/// <remarks>Each kind is given once: a gift that is sold and given again would be a mint.</remarks>
internal sealed class SendRewardBuildingEffect : OfferedActionEffect<SendRewardBuilding>
{
    /// <summary>
    /// CheckOffer reads building_gift and Run writes it, so a second gift of the same kind checked
    /// between the two would still find no row.
    /// </summary>
    public override bool RunsAlone => true;

    protected override void CheckOffer(ActionTurn turn, SendRewardBuilding action)
    {
        BuildingBounds.RequireOnReef(turn, action.position);
        BuildingBounds.RequireRoomFor(turn, action.buildingConfigId);
        // The query yields one element for a row that exists, so anything but an empty list means
        // that the gift was given.
        if (turn.Services.Database.Query(
            "SELECT 1 FROM building_gift WHERE profile_id = $1 AND kind = $2", static _ => true, turn.Player.ProfileId, action.buildingConfigId) is not [])
        {
            throw new ValidationException($"The player has had the gift of building {action.buildingConfigId}");
        }
    }

    protected override object? Run(ActionTurn turn, SendRewardBuilding action)
    {
        // The primary key covers player and kind, so a repeated insert leaves the first row in
        // place without an error.
        turn.Write("INSERT OR IGNORE INTO building_gift VALUES ($1, $2)", turn.Player.ProfileId, action.buildingConfigId);
        return null;
    }
}
