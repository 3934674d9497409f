using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction.MapEvent;

internal static class MapEventLookup
{
    /// <summary>The player's event of that id, if it is one of the kind.</summary>
    /// <exception cref="ValidationException">There is none; the message is the given one.</exception>
    public static TInstance GetMapEvent<TInstance>(this HandlerContext context, string? instanceId, string otherwise)
        where TInstance : MapEventInstance =>
        context.PlayerData.GetMapEvent().GetByInstanceId(instanceId) as TInstance ?? throw new ValidationException(otherwise);
}
