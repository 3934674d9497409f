using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The family of a land: its emblem, its picture, and the reward for having all of it.</summary>
public sealed class FarmlandFamilyView : Base
{
    private string areaID = "";
    private int familyID;
    private Action? onRewardClaimed;

    public SharkFamilyIconView icon { get; set; } = null!;

    public FarmlandFamilyPicture picture { get; set; } = null!;

    /// <summary>Tells what a complete family brings.</summary>
    public PressWidget infoButton { get; set; } = null!;

    public PressWidget reward { get; set; } = null!;

    /// <summary>The family is complete, and its reward has not been taken.</summary>
    public bool AreAllCollected => DataManager.FamilyFarm!.HasFamilyReward(areaID);

    public void Init(string area)
    {
        (areaID, familyID) = (area, DataManager.FamilyFarm!.GetFamilyID(area));
        icon.Init(familyID);
        icon.IsGilded = DataManager.FamilyFarm.AreAllSharksCollected(area);
        picture.Show(area);
    }

    /// <param name="receiver">Hears when the reward has been taken.</param>
    public void RefreshFamilyReward(bool show, Action receiver) => (reward.SceneObject.Active, onRewardClaimed) = (show && AreAllCollected, receiver);

    protected override void OnCreated()
    {
        base.OnCreated();
        reward.AddButtonClickEvent(ClaimReward);
        infoButton.AddButtonClickEvent(() => PageManager?.PopUpPage(
            PageEnum.SHARK_PEDIA_FAMILY_TIPS, PageAnimationType.SHOW_FROM_RIGHT, new SimpleObject<int>(familyID), single: true));
    }

    private void ClaimReward()
    {
        if (FamilyTreasure.Collect(this, familyID))
        {
            reward.SceneObject.Active = false;
            onRewardClaimed?.Invoke();
        }
    }
}
