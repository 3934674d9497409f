/*
 * Builds the two longer tracker records of a battle, one for a shark at the start and one for a
 * fired skill, and holds the breed and restrain lookups that both share with the tracker service.
 * It keeps no state and sends nothing: the caller gets a filled record and passes it on. Places in
 * the team are counted from 0 in battle data and from 1 in the records.
 */
namespace ZOLT;

/// <summary>The longer records about sharks in battles.</summary>
internal static class BattleSharkTracks
{
    /// <summary>
    /// Length of the level array that PowerOf hands to ComputeSkillPower; the record likewise has
    /// three skill columns.
    /// </summary>
    private const int Slots = 3;

    /// <summary>
    /// Goes from the shark's BreedId through the breed repository to the name, so the records carry
    /// the breed's name and not its id.
    /// </summary>
    public static string BreedOf(IBattleService service, IBattleSharkDataInfo shark) =>
        service.Configs.GetBreedRepository().Get<IBreedIdentifiable>(shark.StaticData.BreedId).Name;

    /// <summary>0 for equal classes, 1 for an advantage, -1 for the rest.</summary>
    public static int CodeOf(string restrain) => restrain switch
    {
        "normal" => 0,
        "effective" => 1,
        _ => -1,
    };

    public static ClientTracker_START_BATTLE_SHARK Start(IBattleService service, BattleSharkData shark, bool isOwn)
    {
        // Fetched once here because PowerOf, called three times below, captures the list.
        List<int> levels = shark.RawData.GetSkillLevel();
        bool isPlayer = shark.Group == Battle.BattleGroup.PLAYER;
        return new ClientTracker_START_BATTLE_SHARK
        {
            battle_start_id = service.Log.Session,
            is_opponent = isPlayer ? 0 : 1,
            is_player = isPlayer ? 1 : 0,
            is_system = isOwn ? 0 : 1,
            breed = BreedOf(service, shark),
            shark_tag = shark.BattleTag,
            shark_uid = shark.Id,
            shark_level = shark.RawData.Level,
            shark_power = (int)shark.Power,
            shark_dps = (int)shark.DPS,
            shark_hp_max = shark.MaxLife,
            shark_criticalrate = shark.RawData.CriticalRate / 100f,
            shark_blockrate = shark.RawData.BlockRate / 100f,
            shark_skill_1_power = PowerOf(0),
            shark_skill_2_power = PowerOf(1),
            shark_skill_3_power = PowerOf(2),
            shark_skill_1_level = LevelOf(0),
            shark_skill_2_level = LevelOf(1),
            shark_skill_3_level = LevelOf(2),
            skill_id = shark.Skills.Count > 0 ? string.Concat(shark.Skills.Select(skill => skill.SO.Name + "/")) : null,
            shark_order = shark.Index + 1,
            patch_id = shark.PatchId,
        };

        // Sharks with fewer than three skills report level 0 in the columns left over.
        int LevelOf(int slot) => slot < shark.Skills.Count ? shark.Skills[slot].Level : 0;

        int PowerOf(int slot)
        {
            // Both lists are indexed below or described by the same record column, so a slot
            // missing from either one yields 0 instead of an exception.
            if (slot >= shark.Skills.Count || slot >= levels.Count)
            {
                return 0;
            }

            // Isolates one skill's share by zeroing the others: with levels 4, 2, 5 and slot 1 the
            // array is 0, 2, 0, and the result is the power of that skill alone.
            int[] alone = new int[Slots];
            alone[slot] = levels[slot];
            return shark.RawData.ComputeSkillPower(alone);
        }
    }

    /// <summary>
    /// Copies a finished skill use into its record. The type column tests the positive skill first,
    /// so a skill that is both positive and a leader's gets 0, a leader's alone 1 and the rest 2.
    /// Teams of fewer than three sharks leave default values in the spare life columns, since
    /// ElementAtOrDefault does not throw past the end.
    /// </summary>
    public static ClientTracker_BATTLE_SKILL_TRIGGER Skill(IBattleService service, BattleSkillTrackerContent use)
    {
        BattleSharkSkillData skill = use.Skill.SO;
        return new ClientTracker_BATTLE_SKILL_TRIGGER
        {
            battle_start_id = service.Log.Session,
            breed = BreedOf(service, use.OwnerShark),
            shark_order = use.OwnerShark.Index + 1,
            trigger_time = use.TriggerTime,
            shark_skill = skill.Name,
            shark_skill_type = skill.IsPositiveSkill() ? 0 : skill.IsLeaderSkill(checkCondition: true) ? 1 : 2,
            shark_skill_level = use.Skill.Level,
            is_auto = use.InOrder ? 1 : 0,
            is_switch = use.IsSwitch ? 1 : 0,
            is_opponent = use.OwnerShark.Group == Battle.BattleGroup.PLAYER ? 0 : 1,
            breed_restrain = CodeOf(use.Restrain),
            shark_1_hp_diff = use.PlayerTeamDeltaLife.ElementAtOrDefault(0),
            shark_2_hp_diff = use.PlayerTeamDeltaLife.ElementAtOrDefault(1),
            shark_3_hp_diff = use.PlayerTeamDeltaLife.ElementAtOrDefault(2),
            opponent_shark_1_hp_diff = use.OpponentTeamDeltaLife.ElementAtOrDefault(0),
            opponent_shark_2_hp_diff = use.OpponentTeamDeltaLife.ElementAtOrDefault(1),
            opponent_shark_3_hp_diff = use.OpponentTeamDeltaLife.ElementAtOrDefault(2),
            shark_breed_off = use.OffSharkBreed,
            shark_uid_off = use.OffSharkUid,
            shark_hp_off = use.OffSharkLife,
        };
    }
}
