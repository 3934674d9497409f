namespace ZOLT;

/// <summary>Anything that can stand in a team.</summary>
public interface IUnitIdentifiable
{
    string Id { get; }

    string VisualId { get; }

    string Name { get; }

    int Level { get; }

    string BreedId { get; }

    bool EqualTo(IUnitIdentifiable? other);

    bool EqualTo(string otherId);
}

/// <summary>What a battle reads of a unit.</summary>
public interface IUnitFightable : IUnitIdentifiable
{
    int Attack { get; }

    int Life { get; }

    int Speed { get; }

    /// <summary>Milliseconds of one hit.</summary>
    int HitSpeed { get; }

    int DodgeRate { get; }

    int BlockRate { get; }

    int BlockDamage { get; }

    int CriticalRate { get; }

    int CriticalDamage { get; }

    int PropertyPower { get; }

    int MatchmakingPower { get; }

    /// <summary>The unit's class.</summary>
    string BattleTag { get; }

    int Skin { get; }

    int ComputeSkillPower(IReadOnlyList<int> skillLevel);

    /// <summary>One level for each skill slot; 0 is locked.</summary>
    List<int> GetSkillLevel();

    bool CanUseSkill();
}
