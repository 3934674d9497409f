/*
 * Sells the completion of one milestone quest. SetArg keeps the quest's number, which must have a
 * config, and fills the words and the cost button, whose click runs Confirm.
 */
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>Completes a quest for a price.</summary>
public sealed class SkipQuestPanel : PopupUIPanel
{
    private int quest;

    public CostButtonController CostButton { get; set; } = null!;

    public Label Words { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        quest = Need<int>(argObj);
        Words.SetRawText(QuestTextHelper.GetHint(DataManager.ConfigObjectiveQuest.GetQuestConfig(quest)!));
        // Offers the first cost alone; with no costs the button gets null.
        CostButton.SetData(DataManager.ConfigObjectiveQuest.GetSkipCosts(quest) is [{ } cost, ..] ? DataManager.ItemGenerator.SpawnItem(cost) : null);
        CostButton.OnButtonClick = Confirm;
    }

    private void Confirm()
    {
        // Nobody pays for what has been done meanwhile.
        bool isOpen = DataManager.MilestoneQuest?.GetByID(quest) is { } living && !living.CanClaim();
        // A quest that is gone or already claimable skips the action and just closes the page. If
        // the action returns false, the page stays open.
        if (IsValid && (!isOpen || GameActionManager.TryRunAction(new MarkMilestoneQuestCanClaim { questID = quest })))
        {
            CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
        }
    }
}
