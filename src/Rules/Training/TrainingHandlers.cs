/*
 * Handles the four player orders of a training: start, draw the skill again, finish and skip. In
 * each handler, Check throws if the order is not allowed, and PreHandle relies on that when it
 * uses values without testing them for null. The state they share is the room's trainData: the
 * start creates it, TrainingLottery.Roll writes the drawn skill and the duration into it, and
 * TrainingEnd.Finish uses it up. Both checks and changes measure time by context.ActionTime, not
 * by a clock of their own.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.GameAction;

[ActorActionHandleClass(typeof(StartTrainingShark))]
public static class StartTrainingSharkActionHandler
{
    /// <remarks>A second training over a running one would wipe it, and a shark learns in one room at a time.</remarks>
    [ReplayActionCheck]
    public static void Check(HandlerContext context, StartTrainingShark action)
    {
        PlayerData player = context.PlayerData;
        // An unknown building is null and fails the pattern, so it ends in the same exception as a
        // building of another type; IsWorking is asked only after a match.
        if (player.GetBuildings().Get(action.buildingId) is not { Type: (int)BuildingType.SOCIAL_TRAINING_ROOM } room || !room.IsWorking())
        {
            throw new ValidationException($"there is no training room {action.buildingId}");
        }

        if (player.GetTrainingStatuses().Find(action.buildingId)?.IsTraining == true
            || player.GetTrainingStatuses().GetByFishId(action.fishId ?? "") is not null)
        {
            throw new ValidationException("The room or the shark is in training already");
        }

        // These two calls are made for their exceptions and their results are dropped. Roll needs
        // the same skills, table rows and event, and would otherwise fail in PreHandle after the
        // food has been paid.
        TrainingLottery.RequireSkills(context, action.fishId);
        TrainingLottery.GetChanceFactor(context, action.eventID);
        if (!StartTrainingSharkHelper.ResourcesEnough(
            action, context.CreateItemActionContext(nameof(StartTrainingShark)), GetDiscount(context, action)))
        {
            throw new InsufficientResourcesException();
        }
    }

    /// <summary>
    /// Takes the price first, then sets up the training, counts it for quests, records it and draws
    /// the skill. The save comes last and covers all of it.
    /// </summary>
    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, StartTrainingShark action)
    {
        PlayerData player = context.PlayerData;
        ItemActionContext items = context.CreateItemActionContext(nameof(StartTrainingShark));
        // Uses the same discount as Check, so the price tested is the price taken. The cast drops
        // fractions: 255 at 10 percent off is 229.5 and costs 229.
        Item cost = StartTrainingSharkHelper.Cost(action, context.GameConfigCollection, player, GetDiscount(context, action));
        ItemCommandService.Consume(items, cost);
        FishData shark = player.GetFishes().Get(action.fishId)!;
        TrainingStatus room = player.GetTrainingStatuses().Get(action.buildingId!);
        string trainingId = player.GetUidCounter().GenerateNewUid(context.PlayerID, GameDataType.Training);
        // Has to come before Roll, which reads this object and fills in skillData, originDuration
        // and duration.
        room.UpdateTrainData(new FishTrainData { trainingId = trainingId, fishId = shark.Id, startTime = context.ActionTime });
        CountForQuests(player, shark);
        // A shark may have fewer than three skills; ElementAtOrDefault then yields the default
        // element, where an index would throw.
        List<FishSkillStatus> skills = [.. shark.GetSkills(true)];
        context.Tessel.NewSigmaGroupWaveBuilder()
            .AddName("training_start")
            .AddString("entrance_ui", action.entranceUi)
            .AddString("training_start_id", trainingId)
            .AddNumber("building_id", player.GetBuildings().Get(action.buildingId)!.ConfigId)
            .AddString("shark_uid", shark.Id)
            .AddString("breed", shark.BreedName)
            .AddNumber("shark_level", shark.Level)
            .AddNumber("shark_skill_1_level", skills.ElementAtOrDefault(0).skillLevel)
            .AddNumber("shark_skill_2_level", skills.ElementAtOrDefault(1).skillLevel)
            .AddNumber("shark_skill_3_level", skills.ElementAtOrDefault(2).skillLevel)
            .AddPrice(cost, items)
            .AddString("event_id", action.eventID ?? "")
            .Build();
        // Draws one number for the skill and, if it has at least two levels left, a second for the
        // double rise. Moving this call among other uses of context.Random would change the
        // results.
        TrainingLottery.Roll(context, room, action.eventID);
        player.Save();
    }

    private static int GetDiscount(HandlerContext context, StartTrainingShark action) =>
        DailyEventHelper.GetActiveEventParam(context, action.eventID, DailyEventHelper.GetEventCostDiscount);

    /// <summary>
    /// The value passed differs by quest type: a breed id, a QuestSharkEvent with shark and breed,
    /// or the shark's class. A new call has to pass what its quest type expects.
    /// </summary>
    private static void CountForQuests(PlayerData player, FishData shark)
    {
        QuestSharkEvent trained = new(shark.Id, shark.BreedId);
        DailyQuestProxy daily = player.GetDailyQuest();
        MilestoneQuestProxy milestones = player.GetMilestoneQuest();
        daily.UpdateQuestProgress(DailyQuestConfig.Type.TRAIN_SHARK, shark.BreedId);
        milestones.UpdateQuestProgress(MilestoneQuestConfig.Type.TRAIN_SHARK, shark.BreedId);
        if (player.GetTrackerData().TrySet(TrackerData.Flag.FirstTraining))
        {
            player.OnPlayerDataUpdatedWithString(PlayerDataUpdateEventConst.FIRST_TRAINING, "");
        }

        daily.UpdateQuestProgress(DailyQuestConfig.Type.SHARK_TRAINING, trained);
        milestones.UpdateQuestProgress(MilestoneQuestConfig.Type.SHARK_TRAINING, trained);
        milestones.UpdateQuestProgress(MilestoneQuestConfig.Type.TRAIN_SHARK_OF_TYPE, shark.Breed.SharkClass);
    }
}

[ActorActionHandleClass(typeof(GetTrainingSkillIndex))]
public static class GetTrainingSkillIndexActionHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, GetTrainingSkillIndex action)
    {
        // Require guarantees a running training, which is why trainData is taken as not null here.
        FishTrainData training = TrainingEnd.Require(context.PlayerData, action.buildingId).trainData!;
        TrainingLottery.RequireSkills(context, training.fishId);
        TrainingLottery.GetChanceFactor(context, action.eventID);
        if (action.isRetry && !GetTrainingSkillIndexHelper.CanRetry(context.CreateItemActionContext("RetryTraining")))
        {
            throw new InsufficientResourcesException();
        }
    }

    /// <returns>What was drawn.</returns>
    [ReplayActionPreHandle]
    public static object PreHandle(HandlerContext context, GetTrainingSkillIndex action)
    {
        PlayerData player = context.PlayerData;
        TrainingStatus room = player.GetTrainingStatuses().Get(action.buildingId!);
        ItemActionContext items = context.CreateItemActionContext("RetryTraining");
        Item cost = GetTrainingSkillIndexHelper.RetryCost(context.GameConfigCollection);
        if (action.isRetry)
        {
            ItemCommandService.Consume(items, cost);
            // Counted before the record is built, so the first paid retry is sent as retry_index
            // 1. Roll leaves this counter alone.
            room.trainData!.retryTimes++;
        }

        // Replaces the earlier draw and works out the duration again, while startTime stays. For
        // an original 600 in a deluxe room at 80 percent with a deduction of 25, that is 480 - 150
        // = 330: the deduction is taken from the original, not from the 480.
        TrainSkillData drawn = TrainingLottery.Roll(context, room, action.eventID);
        if (action.isRetry)
        {
            FishData shark = player.GetFishes().Get(room.trainData!.fishId)!;
            // The lookup below needs skillIndex to be a position in GetSkills(true), whereas
            // TrainingEnd.RequireSkill compares it with each skill's own field.
            context.Tessel.NewSigmaGroupWaveBuilder()
                .AddName("training_retry")
                .AddString("training_start_id", action.trainingId)
                .AddString("breed", shark.BreedName)
                .AddString("shark_skill", shark.GetSkills(true)[drawn.skillIndex].skillId)
                .AddNumber("level_up_nb", drawn.addLevel)
                .AddNumber("retry_index", room.trainData.retryTimes)
                .AddPrice(cost, items)
                .AddString("event_id", action.eventID ?? "")
                .Build();
        }

        player.Save();
        return drawn;
    }
}

[ActorActionHandleClass(typeof(FinishTrainingShark))]
public static class FinishTrainingSharkActionHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, FinishTrainingShark action)
    {
        TrainingStatus room = TrainingEnd.Require(context.PlayerData, action.buildingId);
        // Called only so that a missing skill is refused here, before Finish starts to change
        // anything.
        TrainingEnd.RequireSkill(context.PlayerData, room);
        if (!room.CanFinishTrain(context.ActionTime))
        {
            throw new ValidationException($"cannot finish train, roomId[{action.buildingId}].");
        }
    }

    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, FinishTrainingShark action)
    {
        // The inner call runs first, so the record is sent only if Finish has succeeded, and
        // Finish has saved the player by then.
        TrainingEnd.Track(context, action.trainingId, TrainingEnd.Finish(context, action.buildingId!, nameof(FinishTrainingShark)));
    }
}

[ActorActionHandleClass(typeof(SkipTrainingShark))]
public static class SkipTrainingSharkActionHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, SkipTrainingShark action)
    {
        // The inner Require runs first, so an empty room is reported as such before its skill is
        // looked up.
        TrainingEnd.RequireSkill(context.PlayerData, TrainingEnd.Require(context.PlayerData, action.buildingId));
        if (!SkipTrainingSharkHelper.CanSkip(action, context.CreateItemActionContext("SkipTraining"), context.ActionTime))
        {
            throw new InsufficientResourcesException();
        }
    }

    /// <remarks>A training that is over already is fetched for nothing.</remarks>
    [ReplayActionPreHandle]
    public static void PreHandle(HandlerContext context, SkipTrainingShark action)
    {
        PlayerData player = context.PlayerData;
        TrainingStatus room = player.GetTrainingStatuses().Get(action.buildingId!);
        // State, time left and cost are all read before Finish, which ends the training they are
        // derived from.
        bool isSkipped = room.GetState(context.ActionTime) == TrainingStatus.eState.TRAINING;
        int leftTime = room.LeftTime(context.ActionTime);
        ItemActionContext items = context.CreateItemActionContext("SkipTraining");
        Item cost = SkipTrainingSharkHelper.GetCost(action, context.GameConfigCollection, player, context.ActionTime);
        if (isSkipped)
        {
            ItemCommandService.Consume(items, cost);
        }

        // Read after the payment but before Finish hands out rewards. With 50 held and a price of
        // 12 the record shows 38, even if the rewards then add more of the same item.
        long holding = ItemQueryService.Holding(items, cost.ItemId);
        // Also saves the payment made above, as Finish ends with player.Save().
        TrainedSkill trained = TrainingEnd.Finish(context, action.buildingId!, "SkipTraining");
        if (isSkipped)
        {
            context.Tessel.NewSigmaGroupWaveBuilder()
                .AddName("training_skip_time")
                .AddString("training_start_id", action.trainingId)
                .AddString("breed", trained.Shark.BreedName)
                .AddString("shark_skill", trained.Before.skillId)
                .AddNumber("skip_time", leftTime)
                .AddPrice(cost, holding)
                .Build();
        }

        // Sent whether or not anything was paid, so a paid skip leaves two records:
        // training_skip_time and training_finish.
        TrainingEnd.Track(context, action.trainingId, trained);
    }
}
