/*
 * Copies the running action's player, tables, random source, time and tracking client into an
 * ItemActionContext, so item changes made by a handler share them; only the reason comes from the
 * caller.
 */
using Dorvane.BaseGame.Core.Actions;

namespace ZOLT;

public static class HandlerContextExtension
{
    /// <summary>Moves items in the name of the running action.</summary>
    public static ItemActionContext CreateItemActionContext(this HandlerContext handlerContext, string? reason) => new()
    {
        Random = handlerContext.Random,
        ProfileId = handlerContext.PlayerID,
        Reason = reason,
        PlayerData = handlerContext.PlayerData,
        GameConfigCollection = handlerContext.GameConfigCollection,
        ActionTime = handlerContext.ActionTime,
        Tessel = handlerContext.Tessel,
    };
}
