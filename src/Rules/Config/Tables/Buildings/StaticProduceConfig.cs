/*
 * Crosses ten factories with five levels into fifty rows. The factories go through the foods
 * twice, and the second round is the deluxe one, with longer runs and more capacity.
 */
namespace ZOLT;

/// <remarks>
/// The factories 1001 to 1005 make one food each, 1006 to 1010 the same foods in runs longer by a tenth.
/// Patches in content/server/tables change some of its values.
/// </remarks>
public sealed class StaticProduceConfig : ProduceConfig, IBuiltInTable
{
    /// <summary>
    /// Durations here are in milliseconds.
    /// </summary>
    private const int Minute = 60_000;
    private const int Hour = 60 * Minute;

    private static readonly (string Item, string Name)[] Foods =
        [("501011", "ClownFish"), ("501021", "Lobster"), ("501031", "CowFish"), ("501041", "Octopus"), ("501051", "Tuna")];

    /// <summary>
    /// Capacity is what a plain run yields at the rate of 80,000: two hours are 7,200,000, which
    /// gives 90. Hours and capacity therefore change together, and capacity should stay a multiple
    /// of nine, since the deluxe formula divides by nine before it multiplies.
    /// </summary>
    private static readonly (int Hours, int Capacity, int AdsAmount)[] Levels =
        [(2, 90, 45), (3, 135, 50), (4, 180, 60), (6, 270, 75), (8, 360, 100)];

    public StaticProduceConfig()
    {
        for (int factory = 0; factory < 2 * Foods.Length; factory++)
        {
            // Factories 5 to 9 are deluxe: 1006 at level 1 runs 7,920,000 and holds 100.
            bool deluxe = factory >= Foods.Length;
            (string item, string name) = Foods[factory % Foods.Length];
            for (int level = 1; level <= Levels.Length; level++)
            {
                (int hours, int capacity, int adsAmount) = Levels[level - 1];
                elements.Add(new()
                {
                    building_level_id = $"{1001 + factory}{level:00}",
                    order_limit = 1,
                    item_id = item,
                    produce_name = name,
                    generate_rate = 80_000,
                    generate_duration = deluxe ? hours * Hour / 10 * 11 : hours * Hour,
                    uncollectible_duration = Minute,
                    capacity = deluxe ? capacity / 9 * 10 : capacity,
                    ads_extra_amount = adsAmount,
                });
            }
        }

        configKey = nameof(GameConfigKey.Produce);
    }
}
