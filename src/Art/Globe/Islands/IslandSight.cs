namespace ZOLT.Art;

/// <summary>What stands in the middle of an island of a globe, and gives it its colours: first those of the arena, then those of the trials.</summary>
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

    HomeReef,
    PebbleCove,
    KelpArch,
    SunkenLighthouse,
    CoralTheatre,
    WhaleboneHall,
    SmokingChimneys,
    LostGalleon,
    CrystalGrotto,
    FrozenGate,
    VolcanoRim,
    TempleOfTides,
    GreatTrench,
}
