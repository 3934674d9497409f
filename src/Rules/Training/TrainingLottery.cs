using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction;

/// <summary>Draws which skill a training raises, and how far.</summary>
internal static class TrainingLottery
{
    private const int DoubleChance = 10;

    /// <summary>What could be drawn for a shark.</summary>
    /// <exception cref="ValidationException">Nothing.</exception>
    public static List<FishSkillStatus> RequireSkills(HandlerContext context, string? fishId)
    {
        List<FishSkillStatus> skills = context.PlayerData.GetFishes().GetTrainableSkills(fishId ?? "");
        if (skills.Count == 0)
        {
            throw new ValidationException("no available skill to train.");
        }

        foreach (FishSkillStatus skill in skills)
        {
            RequireRow(context, skill);
        }

        return skills;
    }

    /// <summary>Tenths of the chance for two levels that an event leaves or raises.</summary>
    /// <exception cref="ValidationException">The event is of another kind.</exception>
    public static int GetChanceFactor(HandlerContext context, string? eventId) =>
        DailyEventHelper.GetActiveEventParam(context, eventId, DailyEventHelper.GetEventTimes, otherwise: 1);

    /// <remarks>The second number is drawn only for a skill that can rise twice: client and server count the draws.</remarks>
    public static TrainSkillData Roll(HandlerContext context, TrainingStatus room, string? eventId)
    {
        FishTrainData training = room.trainData!;
        List<FishSkillStatus> skills = RequireSkills(context, training.fishId);
        FishSkillStatus skill = skills[context.Random.Next(0, skills.Count)];
        bool isDouble = skill.maxLevel - skill.skillLevel >= 2
            && context.Random.Next(0, 100) < GetChanceFactor(context, eventId) * DoubleChance;
        training.skillData = new TrainSkillData { skillIndex = skill.skillIndex, addLevel = isDouble ? 2 : 1 };
        training.originDuration = RequireRow(context, skill).duration;
        training.duration = GetDuration(context, room.buildingId, training.originDuration);
        return training.skillData;
    }

    private static TrainTypeConfigItem RequireRow(HandlerContext context, FishSkillStatus skill) =>
        context.GameConfigCollection.GetTrainConfig().GetWithSkillLevel(skill.skillLevel)
        ?? throw new ValidationException($"no available training skill level config for skill Lv. {skill.skillLevel}");

    private static int GetDuration(HandlerContext context, string buildingId, int original)
    {
        TrainSettingsConfig settings = context.GameConfigCollection.GetTrainSettingsConfig();
        int needed = TrainingHelper.IsDeluxeRoom(context.PlayerData, buildingId)
            ? original * settings.GetDurationPercent() / 100
            : original;
        int deduction = (int)MathF.Round(settings.TrainingDeduction / 100f * original, MidpointRounding.ToEven);
        return Math.Max(0, needed - deduction);
    }
}
