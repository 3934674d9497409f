/*
 * Turns the section id handed to SetArg into the master's figure, card and texts, then claims the
 * section in the same call, so that the button has nothing left to do but close the page.
 */
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.Trial;

namespace ZOLT;

/// <summary>All battles of a section are won: presents its master, and concludes the section.</summary>
public sealed class TrialGetMaskSharkPanel : PopupUIPanel
{
    /// <summary>The living master.</summary>
    public PageShark breedTarget { get; set; } = null!;

    public SharkCardController sharkCardController { get; set; } = null!;

    public Label SharkName { get; set; } = null!;

    public PressWidget claimButton { get; set; } = null!;

    public Label content { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        string section = Need<string>(argObj);
        // The section must be configured with a master level; where no reward species is named,
        // that level's opponent team must also hold at least one shark.
        TrialBattleLevelConfig master = TrialManager.TrialBattleConfiguration.GetSectionConfig(section)!.MasterLevel!;

        // The built-in table names no species for its sections.
        string breedId = DataManager.Trial!.HasSectionReward(section)
            ? DataManager.GameConfigCollection.GetTrialConfig().GetSectionUnlockBreedID(section)
            : master.VirtualData.OpponentTeam[0].BreedId;
        breedTarget.Skin = SharkSkinID.Master.Visual;
        breedTarget.Show(DataManager.Breeds.Get<Breed>(breedId));
        sharkCardController.Init(breedId);
        SharkName.SetRawText(TrialTexts.Master(master.Id));
        content.SetRawText(TrialTexts.Outro(section));
        // TrialLevelEntryPanel may have claimed the section already, so this asks first; the
        // action's result is not looked at.
        if (DataManager.Trial.CanClaimSection(section))
        {
            GameActionManager.TryRunAction(new ClaimTrialSectionReward { section = section });
        }
    }

    protected override void OnStart() => claimButton.AddButtonClickEvent(() => CloseSelf());
}
