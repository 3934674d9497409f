/*
 * Holds the steps shared by the handlers that finish or skip a training. Require and RequireSkill
 * throw while nothing has changed yet; Finish then pays the rewards, raises the skill, frees the
 * room and saves. Track reports the TrainedSkill that Finish returns, because the room no longer
 * serves as a source by then.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.GameAction;

/// <summary>Gives a shark what it has learned, and frees its room.</summary>
internal static class TrainingEnd
{
    /// <exception cref="ValidationException">Nobody trains in the room.</exception>
    public static TrainingStatus Require(PlayerData player, string? buildingId) =>
        player.GetTrainingStatuses().Find(buildingId) is { IsTraining: true } room
            ? room
            : throw new ValidationException("Training state error, status[NULL].");

    /// <summary>The skill that a room trains, as it is before.</summary>
    /// <exception cref="ValidationException">The shark has no such skill.</exception>
    public static (FishData Shark, FishSkillStatus Skill) RequireSkill(PlayerData player, TrainingStatus room)
    {
        // Stays null if no skill was drawn; null equals no skillIndex, so the loop finds nothing
        // and the method throws.
        int? index = room.trainData!.skillData?.skillIndex;
        if (player.GetFishes().Get(room.trainData.fishId) is { } shark)
        {
            foreach (FishSkillStatus skill in shark.GetSkills(false))
            {
                if (skill.skillIndex == index)
                {
                    return (shark, skill);
                }
            }
        }

        throw new ValidationException($"cannot train skill[{index}].");
    }

    public static TrainedSkill Finish(HandlerContext context, string buildingId, string reason)
    {
        PlayerData player = context.PlayerData;
        TrainingStatus room = player.GetTrainingStatuses().Get(buildingId);
        (FishData shark, FishSkillStatus skill) = RequireSkill(player, room);
        int added = room.trainData!.skillData!.addLevel;
        // Has to run before UpgradeSkill, because the reward row depends on the skill levels.
        // Levels 3, 1 and 2 give progress 1 + 2 + 0 + 1 = 4; two levels more would pick the row
        // for 6.
        ItemCommandService.Produce(
            context.CreateItemActionContext(reason),
            TrainingHelper.GetCostConfigItem(context.GameConfigCollection, player, shark.Id).rewards);
        shark.UpgradeSkill(skill.skillIndex, added);
        // Reports each level reached, so that a quest for the middle one is not passed over: from
        // level 4 with 2 added, it sends 5 and 6. This counts on skill still holding the level
        // before the upgrade.
        for (int level = 1; level <= added; level++)
        {
            player.GetMilestoneQuest().UpdateQuestProgress(
                MilestoneQuestConfig.Type.TRAIN_SKILL_TO_LEVEL, new QuestLevelReachedEvent(shark.BreedId, skill.skillLevel + level));
        }

        room.FinishTraining();
        player.Save();
        return new TrainedSkill(shark, skill, added);
    }

    /// <summary>
    /// The level sent is the one after the training, for example 4 + 2 = 6.
    /// </summary>
    public static void Track(HandlerContext context, string? trainingId, TrainedSkill trained) =>
        context.Tessel.NewSigmaGroupWaveBuilder()
            .AddName("training_finish")
            .AddString("training_start_id", trainingId)
            .AddString("breed", trained.Shark.BreedName)
            .AddString("shark_skill", trained.Before.skillId)
            .AddNumber("skill_level", trained.Before.skillLevel + trained.Added)
            .AddNumber("level_up_nb", trained.Added)
            .Build();
}

/// <summary>A skill as it was before a training, and the levels that it has gained.</summary>
internal readonly record struct TrainedSkill(FishData Shark, FishSkillStatus Before, int Added);
