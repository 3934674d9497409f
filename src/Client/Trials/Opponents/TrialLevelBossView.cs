using Vantor;

namespace ZOLT;

/// <summary>The master of a section, as it waits in the section's last battle.</summary>
public sealed class TrialLevelBossView : View
{
    public SharkCardController sharkCard { get; set; } = null!;

    public Label? sharkName { get; set; }

    /// <summary>The living master, for pages that have room for it.</summary>
    public PageShark? model { get; set; }

    public void Init(string sectionId)
    {
        if (TrialManager.TrialBattleConfiguration.GetSectionConfig(sectionId)?.MasterLevel is { } level
            && TrialOpponentTeamView.TeamOf(level) is [var master, ..])
        {
            sharkCard.Init(master);
            model?.Skin = SharkSkinID.Master.Visual;
            model?.Show(master.Breed);
            sharkName?.SetRawText(TrialTexts.Master(level.Id));
        }
    }
}
