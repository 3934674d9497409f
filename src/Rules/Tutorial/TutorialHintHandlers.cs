/*
 * Adds and removes the tutorial's building hints, gameplay marks and page hints in the player's
 * tutorial status, then saves the player. Each action carries a mode: REMOVE takes the entry away
 * and any other value adds it. Marks and page hints go through TutorialChecks first, because their
 * names are passed on as non-null; building hints have no such check.
 */
using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction.Tutorial;

[ActorActionHandleClass(typeof(TutorialBuildingHint))]
public static class TutorialBuildingHintHandler
{
    [ReplayActionPreHandle(IsAlwaysAllowed = true)]
    public static void PreHandle(HandlerContext context, TutorialBuildingHint action)
    {
        TutorialStatusProxy tutorial = context.PlayerData.GetTutorialStatus();
        // An action without a config id goes on with an empty text, so the calls below never pass
        // null.
        string configId = action.buildingConfigId ?? "";
        if (action.mode == TutorialBuildingHint.eMode.REMOVE)
        {
            // One action covers two hints, one by building type and one by config id. Removal
            // takes both away without asking whether they are active.
            tutorial.RemoveBuildingHint(action.buildingType);
            tutorial.RemoveBuildingHint(configId);
        }
        else if (!tutorial.IsBuildingHintActive(action.buildingType) && !tutorial.IsBuildingHintActive(configId))
        {
            // Reached only when neither hint is active. If the type already has one, the config id
            // is not added either, so the two are added together or not at all.
            tutorial.AddBuildingHint(action.buildingType);
            tutorial.AddBuildingHint(configId);
        }

        context.PlayerData.Save();
    }
}

[ActorActionHandleClass(typeof(TutorialGameplayMark))]
public static class TutorialGameplayMarkHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, TutorialGameplayMark action) =>
        TutorialChecks.RequireName(nameof(TutorialGameplayMark), action.id);

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, TutorialGameplayMark action)
    {
        TutorialStatusProxy tutorial = context.PlayerData.GetTutorialStatus();
        if (action.mode == TutorialGameplayMark.eMode.REMOVE)
        {
            tutorial.RemoveGameplayMark(action.id!);
        }
        else
        {
            // A mark is stored with the action's time, unlike a page hint, which has only its
            // name.
            tutorial.AddGameplayMark(action.id!, context.ActionTime);
        }

        context.PlayerData.Save();
    }
}

[ActorActionHandleClass(typeof(TutorialUIHint))]
public static class TutorialUIHintHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, TutorialUIHint action) =>
        TutorialChecks.RequireName(nameof(TutorialUIHint), action.ui);

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, TutorialUIHint action)
    {
        TutorialStatusProxy tutorial = context.PlayerData.GetTutorialStatus();
        if (action.mode == TutorialUIHint.eMode.REMOVE)
        {
            tutorial.RemoveUIHint(action.ui!);
        }
        else
        {
            tutorial.AddUIHint(action.ui!);
        }

        context.PlayerData.Save();
    }
}

/// <summary>
/// Also used by the handler that finishes tutorials; the action's name only serves the message.
/// </summary>
internal static class TutorialChecks
{
    /// <exception cref="ValidationException">The action names nothing.</exception>
    public static void RequireName(string action, string? name)
    {
        // Null and empty names are refused; a name of blanks passes.
        if (string.IsNullOrEmpty(name))
        {
            throw new ValidationException($"{action} Error : no name");
        }
    }
}
