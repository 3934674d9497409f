/*
 * Settles a finished trial battle. Check refuses an unknown section or level and a section that is
 * not open, and PreHandle takes those facts for granted. PreHandle advances quests, then pays
 * through SendRewards: the level's and the section's win rewards after a victory, the section's
 * lose rewards otherwise. One reward map runs through these calls, so it ends as the summary that
 * is returned. A victory is recorded before OpenFarm runs, because OpenFarm reads that record to
 * see whether the section is complete, and the player is saved after both.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;
using ZOLT.GameAction.Battle;

namespace ZOLT.GameAction.Trial;

[ActorActionHandleClass(typeof(FinishTrial))]
public static class FinishTrialActionHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, FinishTrial action)
    {
        // Runs first because it also rejects a null section or level, on which the null-forgiving
        // uses further down depend.
        TrialChecks.RequireLevel(context, action.section, action.level);
        // Open means a battle-mode section whose unlock_player_level the player has reached; a
        // farm section fails here even though it exists in the config.
        if (!context.PlayerData.GetTrial().IsSectionUnlocked(action.section!))
        {
            throw new ValidationException($"trial section {action.section} is not open");
        }
    }

    /// <returns>What the battle has brought: a map from <see cref="ArenaReward.eType"/> to the reward.</returns>
    [ReplayActionPreHandle]
    public static object PreHandle(HandlerContext context, FinishTrial action)
    {
        BattleLog log = BattleLog.OfAction(action.log);
        PlayerData player = context.PlayerData;
        TrialDataProxy trials = player.GetTrial();
        TrialConfigSection section = TrialChecks.RequireSection(context, action.section);
        // A log without a player team counts as an empty team, so the quest helper gets a list and
        // not null.
        StartBattleActionHelper.UpdateBattleQuestsProgress(log.PlayerTeam?.ConvertAll(shark => shark.breedId) ?? [], player);
        FinishBattleHelper.UpdateBattleQuestsProgress(log, player);
        player.GetMilestoneQuest().UpdateQuestProgress(MilestoneQuestConfig.Type.FINISH_TRIAL, 1);
        Dictionary<ArenaReward.eType, ArenaReward> rewards = [];
        if (action.win)
        {
            // The level's rewards and the section's go into the same map, so equal kinds add up in
            // the summary.
            SendRewards(context, trials.GetLevelRewards(section.section_id, action.level!), rewards);
            SendRewards(context, section.win_rewards, rewards);
            // Must come before OpenFarm: the victory that completes a section would otherwise not
            // be counted in this battle.
            trials.FinishTrial(section.section_id, action.level!);
            player.GetMilestoneQuest().UpdateQuestProgress(MilestoneQuestConfig.Type.WIN_TRIAL, 1);
        }
        else
        {
            SendRewards(context, section.lose_rewards, rewards);
        }

        // Runs after a defeat too, so a section completed while the player's level was still too
        // low can open its farm area after any later battle in it.
        OpenFarm(context, section);
        player.Save();
        context.Tessel.NewSigmaGroupWaveBuilder()
            .AddName("battle_pve_finish_tiral")
            .AddString("battle_start_id", action.battle_session)
            .AddFloat("battle_duration", action.battle_duration)
            .AddNumber("battle_result", action.win ? 1 : 0)
            .AddFloat("natural_duration", action.natural_duration)
            .AddNumber("tier_level", player.GetArena().Tier)
            .Build();
        return rewards;
    }

    /// <summary>Gives items and notes food, experience and shark experience, of which every shark of the team gets all.</summary>
    public static void SendRewards(
        HandlerContext context, List<ItemDesc> rewards, Dictionary<ArenaReward.eType, ArenaReward> rewardLog)
    {
        ItemActionContext items = context.CreateItemActionContext("Trial");
        foreach (ItemDesc reward in rewards)
        {
            // An item that the config does not know gives null here and falls to the default case:
            // it is still produced, but not noted in the summary.
            switch ((ItemTypeConfig.Type?)context.GameConfigCollection.GetItemTypeConfig().Get(reward.id)?.type_id)
            {
                case ItemTypeConfig.Type.FOOD:
                    ItemCommandService.Produce(items, reward.id, reward.amount);
                    Note(ArenaReward.eType.FOOD, reward.amount, reward.id);
                    break;
                case ItemTypeConfig.Type.SHARK_EXP:
                    // Each team member gets the full amount, while the summary notes it once: 50
                    // for a team of three produces 50 three times and notes 50.
                    context.PlayerData.GetTrial().BattleFishes.ForEach(
                        sharkId => ItemCommandService.Produce(items, reward.id, reward.amount, sharkId));
                    Note(ArenaReward.eType.SHARK_EXP, reward.amount);
                    break;
                case ItemTypeConfig.Type.EXP:
                    ItemCommandService.Produce(items, reward.id, reward.amount);
                    Note(ArenaReward.eType.PLAYER_EXP, reward.amount);
                    break;
                default:
                    ItemCommandService.Produce(items, reward.id, reward.amount);
                    break;
            }
        }

        // A level and its section may both give the same.
        void Note(ArenaReward.eType kind, long amount, string? foodId = null)
        {
            // The map holds one entry for each kind. 100 and then 50 of the same food give 150;
            // another food id starts from 0 and takes the entry's place.
            long earlier = rewardLog.GetValueOrDefault(kind) is { } noted && noted.Extra == foodId ? noted.Val : 0;
            rewardLog[kind] = new ArenaReward(kind, earlier + amount, foodId);
        }
    }

    /// <summary>A completed section opens its part of the family farm, once.</summary>
    private static void OpenFarm(HandlerContext context, TrialConfigSection section)
    {
        PlayerData player = context.PlayerData;
        FamilyFarmProxy farm = player.GetFamilyFarm();
        string area = context.GameConfigCollection.GetTrialConfig().GetAreaID(section.section_id);
        int unlockLevel = FeatureUnlockSpecification.GetUnlockLevel(
            context.GameConfigCollection, FeatureUnlockConfigItem.eFeature.FamilyFarm);
        // The pattern stops both for an area that does not exist (null) and for one already
        // unlocked, which is what keeps the opening to a single time.
        if (farm.GetArea(area) is not { unlocked: false }
            || player.GetPlayerStatus().Level <= unlockLevel
            || !player.GetTrial().AreAllLevelCompleted(section.section_id))
        {
            return;
        }

        farm.ChangeOutput(
            () =>
            {
                // The land is unlocked before its produce is updated, and the update uses the
                // action's time, not the current clock.
                farm.UnlockLand(area);
                farm.UpdateAreaProduce(area, context.ActionTime);
            },
            context.Tessel, "Complete Section", section.section_id);
    }
}
