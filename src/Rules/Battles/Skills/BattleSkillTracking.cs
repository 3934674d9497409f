/*
 * Measures what a skill changes by reading the lives of both teams twice. Before copies them ahead
 * of the skill's work, along with facts about the shark and its foe; UpdateDeltaLife then
 * overwrites the copies with the differences. It may run only once per record, since a second pass
 * would subtract the differences themselves.
 */
namespace ZOLT;

/// <summary>Writes down what a skill finds and what it changes.</summary>
internal static class BattleSkillTracking
{
    /// <summary>The state of both teams before the skill works.</summary>
    public static BattleSkillTrackerContent Before(BattleSharkSkill skill, IBattleService service, IBattleRound? round)
    {
        BattleSharkData shark = skill.SharkData;
        IBattleSharkDataInfo? foe = round?.MembersInfo.GetInfo(shark.Group.Other());
        IBattleSharkDataInfo? inField = round?.MembersInfo.GetInfo(shark.Group);
        // Without a round, the values of the foe and of the shark in the field are empty or 0.
        // TriggerTime is in seconds: frame 90 at 30 FPS gives 3.
        return new BattleSkillTrackerContent
        {
            Skill = skill,
            OwnerShark = shark,
            Restrain = foe is null ? "" : shark.Settings.DescribeTagEffect(shark, foe),
            SharkDPS = (int)shark.DPS,
            SharkEffectiveLife = (int)shark.EffectiveLife,
            OpponentEffectiveLife = (int)(foe?.EffectiveLife ?? 0),
            OffSharkBreed = inField is null ? ""
                : service.GameplayMode == BattleService.eGameplayMode.RAID ? inField.StaticData.BreedId
                : BattleSharkTracks.BreedOf(service, inField),
            OffSharkUid = inField?.StaticData.Id ?? "",
            OffSharkLife = inField?.Life ?? 0,
            PlayerTeamDeltaLife = [.. service.Data.Members.Players.Select(member => member.Life)],
            OpponentTeamDeltaLife = [.. service.Data.Members.Opponents.Select(member => member.Life)],
            TriggerTime = service.Log.FPS > 0 ? (float)service.Frame / service.Log.FPS : 0,
        };
    }

    /// <summary>Turns the lives from before into changes.</summary>
    public static void UpdateDeltaLife(this BattleSkillTrackerContent tracking, Battle data)
    {
        Subtract(tracking.PlayerTeamDeltaLife, data.Members.Players);
        Subtract(tracking.OpponentTeamDeltaLife, data.Members.Opponents);
    }

    private static void Subtract(List<int> lives, IReadOnlyList<BattleSharkData> team)
    {
        for (int i = 0; i < lives.Count; i++)
        {
            // After minus before: a life that falls from 100 to 80 becomes -20. Members are
            // matched by index, so the team must keep its order and not shrink.
            lives[i] = team[i].Life - lives[i];
        }
    }
}
