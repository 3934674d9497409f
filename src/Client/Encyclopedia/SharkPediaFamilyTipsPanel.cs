using Dorvane.BaseGame;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>Tells about a family, and what it brings to have all of it.</summary>
public sealed class SharkPediaFamilyTipsPanel : PopupUIPanel
{
    public ITextWidget? titleText { get; set; }

    public ITextWidget? descriptionText { get; set; }

    public ITextWidget? rewards { get; set; }

    /// <summary>Takes the family's id.</summary>
    public override void SetArg(object? argObj)
    {
        int family = (argObj as SimpleObject<int>)?.val ?? throw new ArgumentException("The page needs a family", nameof(argObj));
        string tag = DataManager.GameConfigCollection.GetFamilyChestConfig().Get(family)!.family_tag.ToUpperInvariant();
        titleText.SetLocalization("FAMILYNAME_" + tag);
        descriptionText.SetLocalization("PEDIA_FAMILY_REWARD");
        rewards.SetRawText(string.Join("   ", ItemPackService.UnpackItems(
            CollectSharkFamilyRewardHelper.GetRewards(DataManager.GameConfigCollection, family)).Select(ItemIcons.Price)));
    }
}
