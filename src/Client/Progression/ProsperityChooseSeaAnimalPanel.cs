/*
 * Turns a step's sea animals into options with an icon and an empty text; OnSelect runs after the
 * claim message and asks the village to update its animals.
 */
using ZOLT.Client;

namespace ZOLT;

/// <summary>Which sea animal shall settle in the village.</summary>
public sealed class ProsperityChooseSeaAnimalPanel : ProsperityChoosePanel
{
    protected override List<ProsperityBoostItemData> GetOptions(int rewardId) =>
        ProsperityHelper.GetRewards<SeaAnimalItem>(DataManager.GameConfigCollection, rewardId)
            .ConvertAll(static animal => new ProsperityBoostItemData(ItemIcons.Of(animal), ""));

    protected override void OnSelect() => FrogmanAndSharkManager.Instance?.SeaAnimals.UpdateSeaAnimalsAfterUiClear();
}
