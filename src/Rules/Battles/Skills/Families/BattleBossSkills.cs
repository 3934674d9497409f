using Dorvane.BaseGame;

namespace ZOLT;

/// <summary>The skills of a boss. Each stands in a slot of its own and has one level.</summary>
public sealed class BattleBossSkills : DataAsset
{
    private const int PowerLevel = 5;

    public List<BattleSkillFamily> Skills = [];

    public BattleSharkSkillDataList ToList() => new()
    {
        Name = Name,
        slotsWithSkillUnlockLevel = Skills.ConvertAll(family => new BattleSharkSkillSlotExtraConfig
        {
            SkillConfig = [new BattleSharkSkillSlotSkillSOConfig { SkillData = family.Make(family.Name, level: 1, PowerLevel) }],
        }),
    };
}
