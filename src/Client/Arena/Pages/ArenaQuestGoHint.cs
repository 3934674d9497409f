using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Points at what a quest has led the player here for. The next touch ends it, wherever that is.</summary>
public sealed class ArenaQuestGoHint : PopupUIPanel
{
    /// <remarks>Who has climbed two leagues has won seven duels and knows what the words say: a light and a fin show him the place.</remarks>
    protected override void OnCreated()
    {
        base.OnCreated();
        if (DataManager.Arena!.Tier > 1 && SceneObject.GetScript<TutorialHotArea>() is { Light: { } veil } area)
        {
            veil.SceneObject.Active = false;
            (area.Light, area.Speaker, area.GivesWay) = (null, null, true);
        }
    }

    protected override void OnLateUpdate()
    {
        if (Engine.Input.Touches.Any(static touch => touch is { Phase: TouchPhase.Ended, IsWheel: false }))
        {
            CloseSelf();
        }
    }
}
