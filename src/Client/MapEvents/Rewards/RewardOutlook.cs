/*
 * Splits rewards into what is certain and what depends on luck. The constructor runs Sort once to
 * fill both lists. Sure and Chances build their gift cards from these lists anew at each read.
 */
using Vantor;

namespace ZOLT;

/// <summary>What unopened rewards will bring for certain, and what only with luck.</summary>
public sealed class RewardOutlook
{
    private readonly List<Item> sure = [];
    private readonly List<Item> chances = [];

    public RewardOutlook(IEnumerable<Item> rewards) => Sort(rewards);

    public List<Gift> Sure => Gifts.Of(sure);

    /// <summary>The most that luck can add. All species share one card.</summary>
    public List<Gift> Chances =>
    [
        .. Gifts.Of(chances.Where(static item => item is not BreedItem)),
        .. chances.OfType<BreedItem>().Take(1).Select(static _ => new Gift("egg", LumentaLocalization.TryGet("EVENT_REWARD_SPECIES"), Skin.Violet)),
    ];

    /// <summary>
    /// True if opening the pack must yield all its sub-items. With 3 sub-items, a WeightPackItem
    /// needs at least 3 as its minimum; a PossibilityPackItem needs a maximum of at least 3 and 100
    /// percent on each.
    /// </summary>
    private static bool GivesAll(PackItem pack) => pack switch
    {
        WeightPackItem drawn => drawn.GetMinItems() >= drawn.SubItemsCount,
        PossibilityPackItem tried => tried.GetMaxItems() >= tried.SubItemsCount && tried.GetPossibilities().TrueForAll(static percent => percent >= 100),
        _ => pack is NormalPackItem,
    };

    private void Sort(IEnumerable<Item> rewards)
    {
        foreach (Item reward in rewards)
        {
            if (reward is not PackItem pack)
            {
                sure.Add(reward);
            }
            else if (GivesAll(pack))
            {
                // Contents are judged one by one, so a lucky pack inside a certain one still lands
                // in chances.
                Sort(pack.GetSubItems());
            }
            else
            {
                chances.AddRange(ItemPackService.UnpackItems([pack]));
            }
        }
    }
}
