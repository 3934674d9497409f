/*
 * Covers a land with the player level it needs while its family's area is locked, and greets the
 * player once it is open. Init and every level-up message run the same CheckLock, so a land that
 * opens while the view is up loses its cover without a new Init.
 */
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.FamilyFarm;

namespace ZOLT;

/// <summary>Says from which level on a family works on a land, and greets the player at the first sight of one that is open.</summary>
public sealed class TrialFarmlandLockView : View
{
    private string sectionID = "";

    /// <summary>Shows while the family's area is locked.</summary>
    public SceneObject lockGroup { get; set; } = null!;

    public ITextWidget tUnlockLevel { get; set; } = null!;

    public void Init(string section)
    {
        sectionID = section;
        CheckLock();
    }

    public override void OnMessage(IMessage message) => CheckLock();

    protected override void OnCreated()
    {
        MessageList.Add(PlayerDataUpdateEventConst.PLAYER_LEVEL_UP);
        base.OnCreated();
    }

    private void CheckLock()
    {
        // An unknown section hides the cover and ends here, since AreaOf would throw for it.
        if (DataManager.GameConfigCollection.GetTrialConfig().GetSection(sectionID) is not { } section)
        {
            lockGroup.Active = false;
            return;
        }

        string area = FarmLand.AreaOf(sectionID);
        lockGroup.Active = !DataManager.FamilyFarm!.IsLandUnlocked(area);
        if (lockGroup.Active)
        {
            tUnlockLevel.SetRawText(LumentaLocalization.TryGet("FARM_OPENS_AT", ("NUM", section.unlock_player_level)));
        }
        else if (!DataManager.FamilyFarm.IsAreaViewed(area))
        {
            if (DataManager.IsOpen(FeatureUnlockConfigItem.eFeature.LandmarkOccupiedPoP))
            {
                PageManager?.PopUpPage(PopUpLayer.NORMAL_HIGH, PageEnum.TRIAL_LANDMARK_UNLOCK, PageAnimationType.SHOW_WITHOUT_ANIM, sectionID, single: true);
            }

            // Runs whether or not the popup was allowed. Once the area counts as viewed, this
            // branch is not entered again.
            GameActionManager.TryRunAction(new ViewFamilyFarmAction { area_id = area });
        }
    }
}
