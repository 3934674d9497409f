namespace ZOLT;

/// <summary>Any species: those that swim, those announced, and bosses.</summary>
public interface IBreedIdentifiable
{
    string Id { get; }

    string VisualId { get; }

    string Name { get; }

    bool EqualTo(IBreedIdentifiable other);

    bool EqualTo(string otherId);
}

/// <summary>A species with a place in the encyclopedia.</summary>
public interface IBreedClassifiable
{
    bool IsHidenType { get; }

    string SharkClass { get; }

    int FamilyID { get; }

    string PediaTag { get; }

    int StarQuality { get; }

    int Star { get; }
}

/// <summary>A species that breeds.</summary>
public interface IBreedFertile
{
    int Weight { get; }

    /// <summary>Percentage points that one paid raise adds to the child's odds.</summary>
    int BreedingTargetPossibilityInc { get; }

    int BreedTimeS { get; }

    Item GetIncreasePossibilityCost();

    List<Item> GetRecycleRevenues();

    List<Item> GetRecruitRewards();
}

/// <summary>A species that fights.</summary>
public interface IBreedFightable
{
    int Speed { get; }

    /// <summary>Milliseconds of one hit.</summary>
    int HitSpeed { get; }

    int DodgeRate { get; }

    int BlockRate { get; }

    int BlockDamage { get; }

    int CriticalRate { get; }

    int CriticalDamage { get; }

    string BattleTag { get; }

    int ComputeAttack(int level);

    int ComputeLife(int level);

    int ComputePower(int level);

    /// <param name="skillLevel">One level for each skill slot; 0 is not learnt.</param>
    int ComputeMatchmakingPower(int level, IReadOnlyList<int> skillLevel);

    /// <inheritdoc cref="ComputeMatchmakingPower"/>
    int ComputeSkillPower(IReadOnlyList<int> skillLevel);
}

/// <summary>A species that a player can come by.</summary>
public interface IBreedGettable
{
    string Id { get; }

    bool IsHidenType { get; }

    int UnlockPlayerLevel { get; }

    int UnlockExplorationId { get; }

    int FastUnlockRequiredPlayerLevel { get; }

    bool CanUnlockWithPlayerLevelUp();

    bool CanUnlockByExploration();

    bool CanUnlockFromChest();

    bool CanUnlockInEvent();

    bool CanUnlockInPvE();

    /// <summary>Social points that unlock the species at once; null when none can.</summary>
    Item? GetFastPointUnlockCost();

    List<Item> GetUnlockReplaceRewards();

    Item GetBreedingCost();

    Item GetClanBreedingCost();

    Item GetWorldBreedingCost();

    Item GetBreedingReward(int index);
}

/// <summary>A species whose sharks grow.</summary>
public interface IBreedGrowable
{
    int MaxLevel { get; }

    int AdultAge { get; }

    /// <summary>The food item that the species eats.</summary>
    string Food { get; }

    bool FastMaxLevelAfterBreedingEnabled { get; }

    long GetMaxExpOflevel(int level);

    int GetLastBreakLevel(int level);

    /// <summary>Diamonds that raise a newborn to the highest level; null when none can.</summary>
    Item? GetFastMaxLevelCost();

    List<Item> GetLevelUpRewards(int level);
}

/// <summary>A species whose sharks can be trained.</summary>
public interface IBreedTrainable
{
    string TrainFood { get; }
}

/// <summary>A species whose sharks produce food.</summary>
public interface IBreedWorkable
{
    /// <summary>Food an hour.</summary>
    long ComputeProduceSpeed(int level);
}
