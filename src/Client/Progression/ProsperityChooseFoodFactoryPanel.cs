/*
 * Offers the production boosts of a prosperity step as choices and previews what the picked one
 * does to its building's rate. The base panel calls GetOptions before UpdateChoosed, so the boosts
 * kept there are in the same order as the shown options and one index serves both.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Which kind of fish farm shall work faster.</summary>
public sealed class ProsperityChooseFoodFactoryPanel : ProsperityChoosePanel
{
    private List<ProduceBoostItem> boosts = [];

    public IconView foodImage { get; set; } = null!;

    public ITextWidget oldBoostText { get; set; } = null!;

    public ITextWidget newBoostText { get; set; } = null!;

    protected override List<ProsperityBoostItemData> GetOptions(int rewardId)
    {
        boosts = ProsperityHelper.GetRewards<ProduceBoostItem>(DataManager.GameConfigCollection, rewardId);
        return boosts.ConvertAll(static boost => new ProsperityBoostItemData(BuildingPictures.Of(FarmOf(boost)), $"+{boost.BoostRate}"));
    }

    protected override void UpdateChoosed(int index)
    {
        base.UpdateChoosed(index);
        ProduceBoostItem chosen = boosts[index];
        // The chosen rate is added to the percentage already running: a building at 20 with a
        // boost of 30 shows +20% and then +50%.
        int before = DataManager.PlayerData!.GetBoostData().GetPercent(BoostData.TargetType.PRODUCTIVITY, chosen.BuildingID);
        oldBoostText.SetRawText($"+{before}% 1H");
        newBoostText.SetRawText($"+{before + chosen.BoostRate}% 1H");
        foodImage.Icon = new FoodProduceVisualHelper(FarmOf(chosen)).Icon;
    }

    protected override void OnSelect() => facade.SendMessageCommand(NotiConst.ON_BUILDING_BOOSTED_WITH_PROSPERITY, boosts[SelectedIndex].BuildingID);

    private static BuildingData FarmOf(ProduceBoostItem boost) => DataManager.Buildings!.NewBuildingIllusion(boost.BuildingID, 1);
}
