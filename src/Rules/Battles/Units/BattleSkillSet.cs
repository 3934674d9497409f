/*
 * Collects species skills first, then the public ones, the additional ones and the patch's. It
 * runs inside the BattleSharkData constructor, when the shark's own Skills are not yet set.
 */
namespace ZOLT;

/// <summary>Puts together the skills that a shark has in one battle.</summary>
internal static class BattleSkillSet
{
    public static List<BattleSharkSkill> Of(BattleSharkData shark, IBattleAssets assets, IReadOnlyList<string> additionalSkillIds)
    {
        List<BattleSharkSkill> skills = [];
        List<List<BattleSharkSkillData>> slots = assets.GetSkillDataList(shark.RawData.VisualId).SkillDataList;
        List<int> levels = shark.RawData.GetSkillLevel();
        for (int i = 0; i < slots.Count; i++)
        {
            // Levels count from 1, so level 3 takes entry 2. Slots without a level are skipped and
            // leave no gap: levels 2, 0, 1 give skills numbered 0 and 1.
            if (i < levels.Count && levels[i] > 0)
            {
                var skill = new BattleSharkSkill(slots[i][levels[i] - 1], shark, levels[i], skills.Count);
                skills.Add(skill);
                if (!shark.Settings.TeamShareSkillCharge)
                {
                    skill.ResetRound(skill.SO.DefaultChargeProgress);
                }
            }
        }

        AddAll(shark.Settings.BattlePublicSkills);
        AddAll(additionalSkillIds.Select(assets.GetSkillData));
        if (shark.Patch is { Skills.Count: > 0 } patch)
        {
            // An empty patch list never gets here, so it can't strip the shark.
            if (patch.SkillMode == BattleSharkPatchData.eSkillMode.OVERRIDE)
            {
                skills.Clear();
            }

            AddAll(patch.Skills);
        }

        return skills;

        // Added skills have level 1 and are numbered onwards from the current count.
        void AddAll(IEnumerable<BattleSharkSkillData> more)
        {
            foreach (BattleSharkSkillData data in more)
            {
                skills.Add(new BattleSharkSkill(data, shark, 1, skills.Count));
            }
        }
    }
}
