using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>What a bubble about a chest tells.</summary>
/// <param name="possibleRewards">What the chest may give, unpacked.</param>
/// <param name="position">Pixels of the screen from the lower left.</param>
public sealed record ChestInfoPanelParam(List<Item> possibleRewards, Vector2 position);

/// <summary>Shows what may be in a chest: goods added up by kind, and whether a shark may come.</summary>
public sealed class ChestInfoPanel : PopUpHintPanel
{
    private ChestInfoPanelParam param = null!;

    public InfoBubble content { get; set; } = null!;

    public UIList rewardList { get; set; } = null!;

    public SceneObject possibleUnlockSharkObj { get; set; } = null!;

    public StarRow star { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        param = Need<ChestInfoPanelParam>(argObj);
        rewardList.Fill(Gifts.Of(param.possibleRewards.Where(static item => item is Currency or ExpItem or StorageItem)));
        int[] stars = [.. param.possibleRewards.OfType<BreedItem>().Select(static item => item.GetBreedStar())];
        possibleUnlockSharkObj.Active = stars.Length > 0;
        star.Count = star.Of = stars.DefaultIfEmpty().Max();
    }

    protected override void OnStart()
    {
        base.OnStart();
        content.PointAt(param.position);
    }
}
