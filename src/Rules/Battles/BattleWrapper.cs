namespace ZOLT;

/// <summary>A shark or a boss as a battle sees it.</summary>
/// <remarks>Attack and life are taken when the wrapper is made; all else is read from the unit when it is asked for.</remarks>
public abstract class BattleWrapper(IBreedFightable breed, int level) : IUnitFightable
{
    /// <summary>The stats that decide a fight.</summary>
    public enum eStatus
    {
        Attack = 0,
        Speed = 1,

        /// <summary>The maximum of it.</summary>
        Life = 2,
        HitSpeed = 3,
        DodgeRate = 4,
        BlockRate = 5,
        BlockDamage = 6,
        CriticalRate = 7,
        CriticalDamage = 8,
    }

    public abstract string Id { get; }

    public abstract string VisualId { get; }

    public abstract string Name { get; }

    public abstract int Level { get; }

    public abstract string BreedId { get; }

    public virtual int Skin => 0;

    public int Attack { get; } = breed.ComputeAttack(level);

    public int Life { get; } = breed.ComputeLife(level);

    public int Speed => breed.Speed;

    public int HitSpeed => breed.HitSpeed;

    public int DodgeRate => breed.DodgeRate;

    public int BlockRate => breed.BlockRate;

    public int BlockDamage => breed.BlockDamage;

    public int CriticalRate => breed.CriticalRate;

    public int CriticalDamage => breed.CriticalDamage;

    public int PropertyPower => breed.ComputePower(Level);

    public int MatchmakingPower => breed.ComputeMatchmakingPower(Level, GetSkillLevel());

    public string BattleTag => breed.BattleTag;

    /// <summary>A stat at a level, for units whose table has one row for all levels: attack and life grow by 4 % a level.</summary>
    public static int GetLevelBonus(eStatus status, int value, int level) =>
        status is eStatus.Attack or eStatus.Life ? (int)((((level - 1) * 0.04f) + 1) * value) : value;

    public int ComputeSkillPower(IReadOnlyList<int> skillLevel) => breed.ComputeSkillPower(skillLevel);

    public abstract List<int> GetSkillLevel();

    public virtual bool CanUseSkill() => true;

    public bool EqualTo(IUnitIdentifiable? other) => Id == other?.Id;

    public bool EqualTo(string otherId) => Id == otherId;
}

/// <summary>A shark in a battle. Only adults use their skills.</summary>
public sealed class FishDataBattleWrapper(FishData fishData) : BattleWrapper((IBreedFightable)fishData.Breed, fishData.Level)
{
    public override string Id => fishData.Id;

    public override string VisualId => fishData.VisualId;

    public override string Name => fishData.Name;

    public override int Level => fishData.Level;

    public override string BreedId => fishData.BreedId;

    public override int Skin => fishData.Skin;

    public override List<int> GetSkillLevel() => fishData.GetSkillLevel();

    public override bool CanUseSkill() => fishData.IsAdult;
}

public sealed class BossDataBattleWrapper(BossBreed breed, string uid, int level, List<int> skillLevel)
    : BattleWrapper(breed, level)
{
    public override string Id => uid;

    public override string VisualId => breed.VisualId;

    public override string Name => breed.Name;

    public override int Level { get; } = level;

    public override string BreedId => breed.Id;

    public override List<int> GetSkillLevel() => skillLevel;
}

/// <summary>A fully grown and trained shark of a species, to be shown.</summary>
public sealed class BreedBattleWrapper(Breed breed) : BattleWrapper((IBreedFightable)breed, breed.MaxLevel)
{
    private readonly List<int> skillLevel = breed.GetMaxSkillLevel();

    public override string Id => breed.Id;

    public override string VisualId => breed.VisualId;

    public override string Name => breed.Name;

    public override int Level => breed.MaxLevel;

    public override string BreedId => breed.Id;

    public override List<int> GetSkillLevel() => skillLevel;
}
