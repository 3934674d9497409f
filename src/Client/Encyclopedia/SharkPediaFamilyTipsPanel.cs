using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>Tells about a family, and what it brings to have all of it.</summary>
public sealed class SharkPediaFamilyTipsPanel : PopupUIPanel
{
    public ITextWidget titleText { get; set; } = null!;

    public ITextWidget descriptionText { get; set; } = null!;

    /// <summary>Says how the player stands to the rewards.</summary>
    public ITextWidget rewardText { get; set; } = null!;

    public UIList listObject { get; set; } = null!;

    /// <summary>Shows the family in its waters.</summary>
    public ScenePicture CloseUp { get; set; } = null!;

    /// <summary>Takes the family's id.</summary>
    public override void SetArg(object? argObj)
    {
        int family = Need<int>(argObj);
        titleText.SetLocalization(LocalizeKeyEncoder.FamilyName(family));
        descriptionText.SetLocalization(LocalizeKeyEncoder.FamilyDescription(family));
        CloseUp.Open().GetScript<SharkPediaCloseUpFamilyView>()!.Init(family);
        rewardText.SetLocalization(SharkPediaHelper.IsRewardWaiting(family) ? "PEDIA_FAMILY_REWARD_WAITS"
            : DataManager.FishFamilyDatas!.Get(family)?.rewardState == FishFamilyData.eState.FINISHED ? "PEDIA_FAMILY_REWARD_TAKEN"
            : "PEDIA_FAMILY_REWARD");
        listObject.Fill(ItemPackService.UnpackItems(CollectSharkFamilyRewardHelper.GetRewards(DataManager.GameConfigCollection, family)).Select(Gifts.Of));
    }
}
