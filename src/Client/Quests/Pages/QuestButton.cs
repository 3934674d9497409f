using Vantor;

namespace ZOLT;

/// <summary>The one button of a quest.</summary>
public static class QuestButton
{
    /// <summary>It claims, or leads the way; it is grey while nothing can be done there, and absent for quests without a way.</summary>
    /// <param name="isLocked">Other quests come first. The button says so, also for a quest without a way.</param>
    public static void ShowAction(this Button button, bool canClaim, Behaviour? way, bool isLocked = false)
    {
        (string text, Skin skin) = canClaim ? ("QUEST_CLAIM", Skin.Kelp)
            : isLocked ? ("QUEST_GO", Skin.Grey)
            : way?.IsPossible == true ? ("QUEST_GO", Skin.Lagoon)
            : ("QUEST_NOT_POSSIBLE_YET", Skin.Grey);
        button.SceneObject.Active = canClaim || isLocked || way is not null;
        button.SetLocalization(text);
        (button.Skin, button.Icon) = (skin, isLocked && !canClaim ? "lock" : "");
    }
}
