namespace ZOLT;

/// <summary>The kinds of sections in the shop.</summary>
public enum IapShopViewCatagory
{
    NULL = 0,
    LOSER_PACK = 4,
    LEVEL_PACK = 5,
    STARTER_PACK = 6,
    SPECIAL_COIN_PACK = 7,
    DAILY_GIFT_PACK = 8,
    DIAMOND = 9,
    COIN = 10,
    MONDAY_LUCKY_DRAW = 12,
}
