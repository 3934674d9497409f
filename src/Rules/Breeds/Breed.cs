/*
 * Combines a species' own row with the shared tables for fight values, growth, breakthroughs and
 * skill power, and answers from them what the species costs, yields and is worth in a fight.
 * ResolveGameConfig must run once before other members are used, because they read the fields it
 * sets. A concrete kind supplies its row through InitBreedConfig and decides on events, PvE and
 * fast unlocking; the rest is computed here. Formulas take a level as an argument, as the object
 * describes the species and not one shark.
 */
using Dorvane.BaseGame.Core.Config;

namespace ZOLT;

/// <summary>One species as the game reckons with it, put together from its tables and never changed afterwards.</summary>
/// <remarks>What a kind of species can do is told by the interfaces that the kind declares.</remarks>
public abstract class Breed : IBreedIdentifiable
{
    public const string ClassAssassin = "Assassin";
    public const string ClassFighter = "Fighter";
    public const string ClassTank = "Tank";

    /// <summary>
    /// HasNewStar divides by this in whole numbers: from 99 to 100 the quotient goes from 0 to 1
    /// and a star is new, while from 100 to 199 it stays 1.
    /// </summary>
    public const int LevelsOfAStar = 100;

    /// <summary>
    /// Multiplies the table's hit speed, so 120 there is 1200 in the game. BossBreed uses it too,
    /// which keeps both kinds comparable.
    /// </summary>
    internal const int HitSpeedUnit = 10;

    private const string HiddenPediaTag = "2";
    private const string ComingSoonPediaTag = "3";
    private const int Thousandths = 1000;

    /// <summary>
    /// Null until ResolveGameConfig has run, hence the null-forgiving initial values.
    /// </summary>
    private BreedFightParaConfigElement fightParaConfig = null!;
    private BreedParaConfigItem paraConfig = null!;
    private BreakThroughConfig breakThroughConfig = null!;
    private FishLevelConfig fishLevelConfig = null!;
    private FishLevelupConfig fishLevelupConfig = null!;
    private ItemFactory itemFactory = null!;

    /// <summary>
    /// Kinds may read the row, but only ResolveGameConfig sets it.
    /// </summary>
    protected BreedConfigItemAvailable Row { get; private set; } = null!;

    public string BreedId { get; private set; } = "";

    public string Id => BreedId;

    public string Name => BreedName;

    public string BreedName => Row.breed_name;

    public string VisualId => Row.mesh_id;

    public BreedSkillConfigItem SkillConfig => Row.skill;

    public SkillPowerConfig SkillPowerConfig { get; private set; } = null!;

    /// <summary>Everybody hears of a newborn.</summary>
    public abstract bool ShouldBroadcastMessage { get; }

    public string PediaTag => Row.pedia_tag;

    public bool IsHidenType => PediaTag == HiddenPediaTag;

    public bool IsComingSoonType => PediaTag == ComingSoonPediaTag;

    public string SharkClass => Row.tag;

    public string BattleTag => Row.tag;

    public int FamilyID => Row.family_id;

    public int Star => Row.star;

    public int StarQuality => Row.star_quality;

    public int Weight => Row.breeding_weight;

    public int BreedingTargetPossibilityInc => Row.breeding_possibility_inc;

    /// <summary>
    /// The table holds minutes: 90 there gives 5400 seconds.
    /// </summary>
    public int BreedTimeS => Row.breeding_time * 60;

    public int Speed => fightParaConfig.move_speed;

    public int MaxSpeed => Speed;

    public int HitSpeed => fightParaConfig.hit_speed * HitSpeedUnit;

    /// <remarks>Sharks do not dodge; the table's column is not in use.</remarks>
    public int DodgeRate => 0;

    public int BlockRate => fightParaConfig.block_rate;

    public int BlockDamage => fightParaConfig.block_damage;

    public int CriticalRate => fightParaConfig.critical_rate;

    public int CriticalDamage => fightParaConfig.critical_damage;

    /// <summary>
    /// Worked out once from star and star quality when the tables are resolved; the Max figures
    /// below all build on it.
    /// </summary>
    public int MaxLevel { get; private set; }

    public int MaxAttack => ComputeAttack(MaxLevel);

    public int MaxLife => ComputeLife(MaxLevel);

    public int MaxPower => ComputePower(MaxLevel);

    /// <summary>
    /// Assumes that each skill slot is at its last level as well.
    /// </summary>
    public int MaxMatchmakingPower => ComputeMatchmakingPower(MaxLevel, GetMaxSkillLevel());

    public int UnlockPlayerLevel => Row.unlock_player_level;

    public int UnlockExplorationId => Row.unlock_exploration_id;

    public abstract int FastUnlockRequiredPlayerLevel { get; }

    /// <summary>The level of a newborn.</summary>
    public int BirthAge => fishLevelupConfig.GetAdultLevel(Star);

    /// <summary>
    /// Read from the species' own row, whereas BirthAge comes from the level-up table by star. A
    /// change to one does not move the other.
    /// </summary>
    public int AdultAge => Row.adult_age;

    public string Food => Row.food;

    public string TrainFood => Row.training_food;

    public abstract bool FastMaxLevelAfterBreedingEnabled { get; }

    /// <summary>Whether another star shines since a shark had the earlier level.</summary>
    public static bool HasNewStar(int earlierLevel, int level) => level / LevelsOfAStar > earlierLevel / LevelsOfAStar;

    /// <summary>
    /// Compares ids only, so the kind of the other species plays no part.
    /// </summary>
    public bool EqualTo(IBreedIdentifiable other) => Id == other.Id;

    public bool EqualTo(string otherId) => Id == otherId;

    /// <exception cref="BreedNotExistException">A table has no row for the species.</exception>
    public void ResolveGameConfig(GameConfigCollection gameConfigCollection, string breedId)
    {
        BreedId = breedId;
        // Has to precede the rest, since Star and StarQuality below are read from this row. A kind
        // returns null to say that it has no such species.
        Row = InitBreedConfig(gameConfigCollection, breedId) ?? throw new BreedNotExistException(breedId);
        SkillPowerConfig = gameConfigCollection.GetSkillPowerConfig();
        // A shark must have its own fight values; there is no fallback such as BossBreed has.
        fightParaConfig = gameConfigCollection.GetBreedFightParaConfig().Get(breedId)
            ?? throw new BreedNotExistException(breedId);
        paraConfig = gameConfigCollection.GetBreedParaConfig().Get(breedId);
        breakThroughConfig = gameConfigCollection.GetBreakThroughConfig();
        // Needs both the row and the breakthrough table, so it can't move above either.
        MaxLevel = breakThroughConfig.GetMaxBreakLevel(Star, StarQuality);
        fishLevelConfig = gameConfigCollection.GetFishLevelConfig();
        fishLevelupConfig = gameConfigCollection.GetFishLevelupConfig();
        itemFactory = gameConfigCollection.GetItemFactory();
    }

    public Item GetIncreasePossibilityCost() => Spawn(ItemTypeConfig.Diamond, Row.breeding_possibility_cost);

    public List<Item> GetRecycleRevenues() => Spawn(Row.recycle_revenues);

    public List<Item> GetRecruitRewards() => Spawn(Row.recruit_rewards);

    public List<Item> GetUnlockReplaceRewards() => Spawn(Row.unlock_replace_rewards);

    public Item GetBreedingCost() => itemFactory.SpawnItem(Row.breeding_cost);

    public Item GetClanBreedingCost() => itemFactory.SpawnItem(Row.clan_breeding_cost);

    public Item GetWorldBreedingCost() => itemFactory.SpawnItem(Row.world_breeding_cost);

    public Item GetBreedingReward(int index) => itemFactory.SpawnItem(Row.breeding_rewards[index]);

    public int ComputeAttack(int level) => paraConfig.GetAttack(level);

    public int ComputeLife(int level) => paraConfig.GetLife(level);

    public int ComputePower(int level) => paraConfig.GetPower(level);

    /// <summary>
    /// Unlike ComputePower, this adds the skills, so two sharks of equal level can be matched
    /// differently.
    /// </summary>
    public int ComputeMatchmakingPower(int level, IReadOnlyList<int> skillLevel) =>
        ComputePower(level) + ComputeSkillPower(skillLevel);

    /// <summary>
    /// Adds up the power of the learned skills. Levels are matched to slots by position, and the
    /// shorter list ends the loop, so surplus slots or levels count nothing.
    /// </summary>
    public int ComputeSkillPower(IReadOnlyList<int> skillLevel)
    {
        List<BreedSkillSlotConfigItem> slots = SkillConfig.slots;
        int power = 0;
        for (int i = 0; i < slots.Count && i < skillLevel.Count; i++)
        {
            // Level 0 means that the slot has no learned skill and adds nothing.
            if (skillLevel[i] > 0)
            {
                // Skill levels count from 1 and the list from 0: level 3 reads skills[2]. A level
                // above the number of skills would throw.
                int powerLevel = slots[i].skills[skillLevel[i] - 1].skill_power_level;
                // A power level below 1 is read as 1, and a level without a row in the table adds
                // 0.
                power += SkillPowerConfig.Get(Math.Max(1, powerLevel))?.power ?? 0;
            }
        }

        return power;
    }

    /// <summary>The number of levels of each skill slot.</summary>
    public List<int> GetMaxSkillLevel() => SkillConfig.slots.ConvertAll(slot => slot.skills.Count);

    /// <summary>1 for each skill slot that has a skill.</summary>
    public List<int> GetMinSkillLevel() => SkillConfig.slots.ConvertAll(slot => Math.Min(1, slot.skills.Count));

    public virtual bool CanUnlockWithPlayerLevelUp() => UnlockPlayerLevel > 0;

    public virtual bool CanUnlockByExploration() => UnlockExplorationId > 0;

    /// <summary>
    /// Chests offer only what can be unlocked by player level and not by exploration. With an
    /// unlock level of 5 and an exploration id of 0 a species qualifies, unless it is hidden. A
    /// kind that overrides either of the two methods changes this answer too.
    /// </summary>
    public virtual bool CanUnlockFromChest() =>
        CanUnlockWithPlayerLevelUp() && !CanUnlockByExploration() && !IsHidenType;

    public abstract bool CanUnlockInEvent();

    public abstract bool CanUnlockInPvE();

    public abstract Item? GetFastPointUnlockCost();

    public abstract Item? GetFastMaxLevelCost();

    /// <summary>
    /// The level table is shared by all species; exp_para adapts it in thousandths, so 2000 with
    /// 1500 gives 3000.
    /// </summary>
    public long GetMaxExpOflevel(int level) =>
        Scale(fishLevelConfig.GetMaxExpOfLevel(level), fightParaConfig.exp_para);

    public long ComputeProduceSpeed(int level) =>
        Scale(fishLevelConfig.GetProduceRate(level), fightParaConfig.produce_para);

    /// <summary>The last growth step that a shark of this level has passed.</summary>
    public int GetLastBreakLevel(int level)
    {
        // The table's answer stands, except that 1 becomes 5 from level 5 on. If the table says 1,
        // level 4 gives 1 and level 7 gives 5.
        int last = breakThroughConfig.GetLastBreakLevel(Star, StarQuality, level);
        return last == 1 && level >= 5 ? 5 : last;
    }

    public List<Item> GetLevelUpRewards(int level) => Spawn(paraConfig.GetLevelUpRewards(level));

    protected abstract BreedConfigItemAvailable? InitBreedConfig(GameConfigCollection gameConfigCollection, string breedId);

    protected Item Spawn(string itemId, long amount) => itemFactory.SpawnItem(itemId, amount);

    /// <summary>
    /// Multiplies before dividing and then cuts off the fraction: 333 with 1500 is 499.5 and gives
    /// 499.
    /// </summary>
    private static long Scale(long value, int thousandths) => (long)((double)(value * thousandths) / Thousandths);

    /// <summary>
    /// Spawns new items on each call, so a caller gets a list of its own.
    /// </summary>
    private List<Item> Spawn(List<ItemDesc> descriptions) => descriptions.ConvertAll(itemFactory.SpawnItem);
}
