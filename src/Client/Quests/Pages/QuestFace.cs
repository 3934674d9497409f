using Vantor;

namespace ZOLT;

/// <summary>What every list and sign shows of a quest: its picture, its words, how far it is and what it brings.</summary>
public sealed class QuestFace : Script
{
    public IconView Icon { get; set; } = null!;

    public Label? Title { get; set; }

    public Label? Hint { get; set; }

    public ProgressBarWithText? Bar { get; set; }

    public Label? Reward { get; set; }

    public void Show(QuestItemViewData quest)
    {
        Set(quest.Icon, quest.Title, quest.Hint);
        Reward?.SetRawText(QuestRewards.Words(quest.Rewards));
        Bar?.SetProgress(quest.Way.Current, quest.Way.Target);
    }

    /// <summary>All quests of the objective are done.</summary>
    public void Show(Client.Quest.Objective objective)
    {
        Set(QuestIcons.Of(objective.Config), objective.Title, LumentaLocalization.TryGet("OBJECTIVE_DONE"));
        Reward?.SetRawText(QuestRewards.Words(objective.GetRewards()));
        Bar?.SetProgress(objective.Progress, objective.Total);
    }

    /// <summary>The quest has been claimed.</summary>
    public void ShowDone(MilestoneQuestConfigElement quest)
    {
        Set(QuestIcons.Of(quest), QuestTextHelper.GetTitle(quest), QuestTextHelper.GetHint(quest));
        Reward?.SetRawText("");
        Bar?.SetProgress(1);
        Bar?.SceneObject.GetScript<WaterBar>()?.SetRawText("");
    }

    private void Set(string icon, string title, string hint)
    {
        Icon.Icon = icon;
        Title?.SetRawText(title);
        Hint?.SetRawText(hint);
    }
}
