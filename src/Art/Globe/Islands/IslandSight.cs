namespace ZOLT.Art;

/// <summary>What stands in the middle of an island of the arena's globe, and gives it its colours.</summary>
public enum IslandSight
{
    LampPost,
    CoralGarden,
    KelpForest,
    Wreck,
    GiantPearl,
    Volcano,
    SeaStars,
    Crystals,
    Ice,
    Temple,
    Jellyfish,
    Bones,
    Market,
    Spires,
    Maw,
}
