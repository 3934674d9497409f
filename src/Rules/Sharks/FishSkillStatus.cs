namespace ZOLT;

/// <summary>What a shark can do with one skill slot.</summary>
/// <param name="skillId">The skill's definition at the shark's level.</param>
/// <param name="skillIndex">The slot, counted from 0.</param>
/// <param name="skillLevel">0 while the slot is locked.</param>
public readonly record struct FishSkillStatus(
    string skillId, int skillIndex, int skillLevel, int maxLevel, int skillPower);
