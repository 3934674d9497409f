using Vantor;

namespace ZOLT;

/// <summary>Points at what a quest has led the player here for. The next touch ends it, wherever that is.</summary>
public sealed class ArenaQuestGoHint : PopupUIPanel
{
    protected override void OnLateUpdate()
    {
        if (Engine.Input.Touches.Any(static touch => touch is { Phase: TouchPhase.Ended, IsWheel: false }))
        {
            CloseSelf();
        }
    }
}
