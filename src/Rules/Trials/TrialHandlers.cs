/*
 * Handles the player's trial actions other than the battle's end: seeing or starting a section,
 * setting the team, and claiming a level's species or a whole section. Each handler pairs a Check,
 * which throws ValidationException and changes nothing, with a PreHandle, which changes the trial
 * record through TrialDataProxy and then saves the player. PreHandle relies on Check for ids that
 * exist and claims that are allowed. TrialChecks holds the config lookups they share, which the
 * handler of FinishTrial uses as well.
 */
using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction.Trial;

[ActorActionHandleClass(typeof(ViewTrialSection))]
public static class ViewTrialSectionActionHandler
{
    /// <summary>
    /// The section row that is found is dropped; only the exception for an unknown id matters here.
    /// </summary>
    [ReplayActionCheck]
    public static void Check(HandlerContext context, ViewTrialSection action) => TrialChecks.RequireSection(context, action.section);

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, ViewTrialSection action)
    {
        // The id stored is the config row's own, which spares a null test on the action's field.
        // Seeing a section again leaves the list as it is.
        context.PlayerData.GetTrial().ViewTrialSection(TrialChecks.RequireSection(context, action.section).section_id);
        context.PlayerData.Save();
    }
}

[ActorActionHandleClass(typeof(StartTrialSection))]
public static class StartTrialSectionActionHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, StartTrialSection action) => TrialChecks.RequireSection(context, action.section);

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, StartTrialSection action)
    {
        // Like a view, a start is kept once for each section, so repeating the action adds no
        // second entry.
        context.PlayerData.GetTrial().StartTrialSection(TrialChecks.RequireSection(context, action.section).section_id);
        context.PlayerData.Save();
    }
}

[ActorActionHandleClass(typeof(SetTrialTeam))]
public static class SetTrialTeamActionHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, SetTrialTeam action)
    {
        // The helper hands back the offending uid, or null when there is none, so the message can
        // name the shark.
        if (SharkTeam.FindUnknown(context.PlayerData, action.fishes) is { } unknown)
        {
            throw new ValidationException($"set unknown shark to trial team, sharkid = {unknown}");
        }
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, SetTrialTeam action)
    {
        // The proxy keeps the very list it is given, so a copy is passed; otherwise the record and
        // the action would share one list.
        context.PlayerData.GetTrial().AssignBattleFishes([.. action.fishes]);
        // Only a team picked by the player counts for the quest; an automatic choice changes the
        // team alone.
        if (!action.isAutoSet)
        {
            context.PlayerData.GetMilestoneQuest().UpdateQuestProgress(MilestoneQuestConfig.Type.CHANGE_BATTLE_TEAM, null);
        }

        context.PlayerData.Save();
    }
}

[ActorActionHandleClass(typeof(ClaimTrialLevelBreedReward))]
public static class ClaimTrialLevelBreedRewardActionHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, ClaimTrialLevelBreedReward action)
    {
        // Must precede the reward lookup below, which throws KeyNotFoundException for a level that
        // the section does not have.
        TrialChecks.RequireLevel(context, action.section, action.level);
        TrialDataProxy trials = context.PlayerData.GetTrial();
        // A claimed level is refused in every case. An unclaimed one passes when it is won, or
        // when its list of breed rewards is empty, in which case there is nothing to hand out.
        if (trials.IsLevelClaimed(action.level!)
            || (!trials.IsCompleted(action.section!, action.level!)
                && trials.GetLevelBreedRewards(action.section!, action.level!).Count > 0))
        {
            throw new ValidationException($"cannot claim breed rewards of: {action.level}");
        }
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, ClaimTrialLevelBreedReward action)
    {
        TrialDataProxy trials = context.PlayerData.GetTrial();
        // This mark makes Check refuse the next claim. ResetProgress leaves it in place, so
        // winning the level again after a reset does not pay the species twice.
        trials.ClaimLevel(action.level!);
        RewardsProduceHelper.UnPackRewards(
            context.CreateItemActionContext(nameof(ClaimTrialLevelBreedReward)), trials.GetLevelBreedRewards(action.section!, action.level!));
        context.PlayerData.Save();
    }
}

[ActorActionHandleClass(typeof(ClaimTrialSectionReward))]
public static class ClaimTrialSectionRewardActionHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, ClaimTrialSectionReward action)
    {
        // Needs an unclaimed section with a recorded victory for each of its levels: for section
        // "a" with levels 1 and 2, the entries "a:a_1" and "a:a_2".
        if (!context.PlayerData.GetTrial().CanClaimSection(TrialChecks.RequireSection(context, action.section).section_id))
        {
            throw new ValidationException($"cannot claim trial section {action.section}");
        }
    }

    /// <remarks>The section's species is unlocked by its levels and shown by pages.</remarks>
    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, ClaimTrialSectionReward action)
    {
        // Only the claim is recorded and no item is produced. ResetProgress clears this list, so
        // the section can be claimed again once its levels are won anew.
        context.PlayerData.GetTrial().ClaimSection(action.section!);
        context.PlayerData.Save();
    }
}

internal static class TrialChecks
{
    /// <exception cref="ValidationException">There is no such section.</exception>
    public static TrialConfigSection RequireSection(HandlerContext context, string? section) =>
        context.GameConfigCollection.GetTrialConfig().GetSection(section)
        ?? throw new ValidationException($"there is no trial section {section}");

    /// <exception cref="ValidationException">The section has no such level.</exception>
    public static void RequireLevel(HandlerContext context, string? section, string? level)
    {
        TrialConfigSection row = RequireSection(context, section);
        // Level ids are compared as full texts: level 3 of section "a" matches "a_3", not "3". A
        // null level matches nothing and is refused.
        if (!row.levels.Exists(other => TrialDataProxy.BuildLevelId(row.section_id, other.section_level) == level))
        {
            throw new ValidationException($"cannot find rewards of: {level}");
        }
    }
}
