using Vantor;

namespace ZOLT;

/// <summary>The last level of a section in the list: its master stands before the others, under its name.</summary>
public sealed class TrialLevelItemViewBossLevel : TrialLevelItemViewNormalLevel
{
    public Label MasterName { get; set; } = null!;

    protected override void RefreshCustomView() => MasterName.SetRawText(TrialTexts.Master(LevelData.Level.Id));
}
