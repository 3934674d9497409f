/*
 * Fills the table of offers with two lists: named packs with a range of player levels, and one
 * level pack for each species on offer. Each entry ties a store offer id to how long the offer
 * lasts.
 */
namespace ZOLT;

public sealed class StaticFeaturePackConfig : FeaturePackConfig, IBuiltInTable
{
    /// <summary>
    /// Durations are in seconds, so a day is 86400 and the seven days of DailyGift are 604800.
    /// </summary>
    private const int Hour = 3600;
    private const int Day = 24 * Hour;

    /// <summary>
    /// Each id also ends the offer id of its pack: 300004 gives
    /// iap_segmental_packt_test_level_300004. The store must know an offer under exactly that name.
    /// </summary>
    private static readonly string[] SpeciesOnOffer =
    [
        "300004", "100004", "200004", "100005", "300005", "200005", "300007", "100008", "200009", "100009", "300009", "200010",
        "300011", "100012", "200013", "100016", "200014", "300015", "100017", "200015", "300016", "100018", "200016", "300017",
        "100019", "200017", "300018", "100023", "200020", "200021", "300019", "200025", "200023", "300023", "100030", "300031",
    ];

    public StaticFeaturePackConfig()
    {
        feature_pack =
        [
            Offer("Starter", "iap_zolt_starterpack_1", 5, 15, Day),
            Offer("SpecialCoin", "iap_zolt_coins_25000", 9, 15, Day),
            Offer("DailyGift", "iap_zolt_giftpack_1", 6, 0, 7 * Day),
        ];
        level_pack = [.. SpeciesOnOffer.Select(breed => new LevelPackConfigElement
        {
            breed_id = breed,
            offer_id = "iap_segmental_packt_test_level_" + breed,
            duration = Hour,
        })];
        configKey = nameof(GameConfigKey.FeaturePack);
    }

    private static FeaturePackConfigElement Offer(string pack, string offer, int from, int to, int duration) => new()
    {
        pack_id = pack,
        offer_id = offer,
        level_min = from,
        level_max = to,
        duration = duration,
        enable = true,
    };
}
