/*
 * Carries changes of "new" marks to the player's NewHintDataProxy. NewHint switches marks from a
 * fixed set of types, NewDailyHint sets marks under free names that last for a day, and each
 * handler saves once after its loop.
 */
using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction;

/// <summary>Sets or clears "new" marks.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class NewHint : ReplayAction
{
    /// <summary>By the name of a <see cref="NewHintType"/>, in any case.</summary>
    [ActionParameter("updates")]
    public Dictionary<string, bool>? updates;
}

/// <summary>Sets marks that last for the day.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class NewDailyHint : ReplayAction
{
    /// <summary>By a name that the page chooses.</summary>
    [ActionParameter("updates")]
    public Dictionary<string, NewDailyHintState>? updates;
}

[ActorActionHandleClass(typeof(NewHint))]
public static class NewHintActionHandler
{
    [ReplayActionPreHandle(IsAlwaysAllowed = true)]
    public static void PreHandle(HandlerContext context, NewHint action)
    {
        // Missing updates count as an empty set, so the loop is skipped and only the save remains.
        foreach ((string name, bool isOn) in action.updates ?? [])
        {
            // Comparing with the declared names skips what Enum.Parse would throw on, such as an
            // unknown name, and also what it would accept, such as the text "13". "map_event"
            // passes.
            if (Enum.GetNames<NewHintType>().Contains(name, StringComparer.OrdinalIgnoreCase))
            {
                context.PlayerData.GetNewHint().Set(Enum.Parse<NewHintType>(name, ignoreCase: true), isOn);
            }
        }

        context.PlayerData.Save();
    }
}

[ActorActionHandleClass(typeof(NewDailyHint))]
public static class NewDailyHintActionHandler
{
    [ReplayActionPreHandle(IsAlwaysAllowed = true)]
    public static void PreHandle(HandlerContext context, NewDailyHint action)
    {
        foreach ((string name, NewDailyHintState state) in action.updates ?? [])
        {
            // The action's time decides whether marks of an earlier day are cleared first.
            context.PlayerData.GetNewHint().SetDaily(name, state, context.ActionTime);
        }

        context.PlayerData.Save();
    }
}
