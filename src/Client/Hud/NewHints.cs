using Vantor;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>Keeps "new" marks in the player's record.</summary>
public static class NewHints
{
    /// <summary>Sets a mark in the next frame, so that pages are open before it is sent.</summary>
    public static void Keep(Base script, NewHintType type, bool isNew) => script.StartRoutine(KeepLater(script, type, isNew));

    public static void Send(GameActionManager actions, NewHintType type, bool isNew) =>
        actions.TryRunAction(new NewHint { updates = new() { [type.ToString()] = isNew } });

    private static IEnumerator<Wait?> KeepLater(Base script, NewHintType type, bool isNew)
    {
        yield return null;
        Send(script.GameActionManager, type, isNew);
    }
}
