using Dorvane.BaseGame;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>Tells about a family, and what it brings to have all of it.</summary>
public sealed class SharkPediaFamilyTipsPanel : PopupUIPanel
{
    public ITextWidget titleText { get; set; } = null!;

    public ITextWidget descriptionText { get; set; } = null!;

    public ITextWidget rewards { get; set; } = null!;

    /// <summary>Shows the family in its waters.</summary>
    public ScenePicture CloseUp { get; set; } = null!;

    /// <summary>Takes the family's id.</summary>
    public override void SetArg(object? argObj)
    {
        int family = (argObj as SimpleObject<int>)?.val ?? throw new ArgumentException("The page needs a family", nameof(argObj));
        titleText.SetLocalization(LocalizeKeyEncoder.FamilyName(family));
        descriptionText.SetLocalization(LocalizeKeyEncoder.FamilyDescription(family));
        CloseUp.Open().GetScript<SharkPediaCloseUpFamilyView>()!.Init(family);
        rewards.SetRawText(string.Join("   ", ItemPackService.UnpackItems(
            CollectSharkFamilyRewardHelper.GetRewards(DataManager.GameConfigCollection, family)).Select(ItemIcons.Price)));
    }
}
