namespace ZOLT;

/// <summary>What a building does; the type column of the building table.</summary>
public enum BuildingType
{
    NULL = 0,
    FACTORY = 10,
    GOLD_MINE = 11,
    TRAINING_FOOD = 20,
    BOOST_FOOD = 21,
    BREEDING_ROOM = 30,
    SOCIAL_TRAINING_ROOM = 31,
    FEEDING_ROOM = 32,
    STORAGE = 40,
    CLAN_BUILDING = 41,
    QUEST_BUILDING = 42,
    FISH_MARKET = 43,
    CLAN_SHOP = 44,
    IAP_SHOP = 45,
    ARENA = 46,
    LIBRARY = 47,
    PARTY_SHIP = 48,
    FISH_SHOP = 49,
    MATERIAL = 50,
    DECORATION = 90,
    PORTAL = 100001,
    REEF_PARTY = 100002,
}
