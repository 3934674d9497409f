namespace ZOLT;

/// <summary>A shark in a battle, as views see it.</summary>
public interface IBattleSharkDataInfo
{
    bool Exist { get; }

    Battle.BattleGroup Group { get; }

    string BattleTag { get; }

    /// <summary>The place in the team, from 0.</summary>
    int Index { get; }

    IUnitFightable StaticData { get; }

    bool IsInBattleField { get; }

    int Life { get; }

    int MaxLife { get; }

    bool IsDead { get; }

    int Attack { get; }

    float FightAnimationSpeed { get; }

    float Speed { get; }

    float Power { get; }

    float SkillPower { get; }

    float DPS { get; }

    float EffectiveLife { get; }

    BattleSharkData.eSharkClass SharkClass { get; }

    IReadOnlyList<IBattleSharkSkillInfo> SkillsInfo { get; }

    /// <summary>The skill that the player fires.</summary>
    BattleSharkSkill? PositiveSkill { get; }

    /// <summary>The skill that works for the whole team while this shark leads it.</summary>
    BattleSharkSkill? LeaderSkill { get; }

    IReadOnlyList<IBattleBuffInfo> BuffsInfo { get; }

    IBattleSharkDataInfo? OpponentInfo { get; }

    string PatchId { get; }
}
