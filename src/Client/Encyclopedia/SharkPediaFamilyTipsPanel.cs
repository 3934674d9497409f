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

    /// <summary>Names who has come and who is missing.</summary>
    public Label Members { get; set; } = null!;

    /// <summary>Takes the family's id.</summary>
    public override void SetArg(object? argObj)
    {
        int family = Need<int>(argObj);
        titleText.SetLocalization(LocalizeKeyEncoder.FamilyName(family));
        descriptionText.SetLocalization(LocalizeKeyEncoder.FamilyDescription(family));
        CloseUp.Open().GetScript<SharkPediaCloseUpFamilyView>()!.Init(family);
        Members.SetRawText(NameMembers(family));
        rewardText.SetLocalization(SharkPediaHelper.IsRewardWaiting(family) ? "PEDIA_FAMILY_REWARD_WAITS"
            : DataManager.FishFamilyDatas!.Get(family)?.rewardState == FishFamilyData.eState.FINISHED ? "PEDIA_FAMILY_REWARD_TAKEN"
            : "PEDIA_FAMILY_REWARD");
        listObject.Fill(ItemPackService.UnpackItems(CollectSharkFamilyRewardHelper.GetRewards(DataManager.GameConfigCollection, family)).Select(Gifts.Of));
    }

    private static string NameMembers(int family)
    {
        ILookup<bool, string> names = SharkPediaCloseUpFamilyView.KnownMembers(family)
            .ToLookup(static breed => DataManager.Fishes!.OwnsBreed(breed.Id), SharkNames.Of);
        List<string> lines = [];
        if (names.Contains(true))
        {
            lines.Add(LumentaLocalization.TryGet("HINT_YOU_HAVE") + string.Join(", ", names[true]));
        }

        if (names.Contains(false))
        {
            lines.Add($"<color=missing>{LumentaLocalization.TryGet("MISSING_ITEMS", ("ITEMS", string.Join(", ", names[false])))}</color>");
        }

        return string.Join('\n', lines);
    }
}
