using Dorvane.BaseGame.Core.Actions;
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>Begins and ends trainings, and tells village, stage and pages of it.</summary>
[ManagerKey(ManagerName.SocialTrain)]
public sealed class SocialTrainManager : Manager
{
    public static SocialTrainManager Instance => AppFacade.Instance.RequireManager<SocialTrainManager>(ManagerName.SocialTrain);

    /// <summary>The live event that makes training cheaper right now, or null.</summary>
    public static DailyEvent? RunningEvent => DailyEventManager.Running(BaseEventType.HappyTraining);

    /// <summary>Sends a shark out of the village into its room.</summary>
    /// <returns>False when the rules refuse it; then nobody hears of it.</returns>
    public bool StartTrain(StartTrainingShark action)
    {
        if (!GameActionManager.MayRunAction(action))
        {
            return false;
        }

        // The trackers learn from the message where the player came from, so it goes out first.
        facade.SendMessageCommand(NotiConst.SOCIAL_TRAINING_START);
        action.entranceUi = GetEntranceUI();
        GameActionManager.RunAction(action);
        VillageSharkManager?.Remove(action.fishId!);
        facade.SendMessageCommand(NotiConst.SOCIAL_TRAINING_STATUS_CHANGE, action.buildingId);
        return true;
    }

    /// <summary>Pays for the rest of the time, and fetches the shark.</summary>
    public bool SkipTrain(SkipTrainingShark action, bool showResult) => End(action, action.buildingId!, showResult);

    /// <summary>Fetches a shark whose time is over.</summary>
    public bool CollectShark(FinishTrainingShark action, bool showResult) => End(action, action.buildingId!, showResult);

    private static string GetEntranceUI() => TrackingAggregate.Instance?.GetTrackerBranchName(TrackingAggregate.TrainingStart) ?? "";

    private bool End(BaseAction action, string buildingId, bool showResult)
    {
        if (DataManager.TrainingStatuses!.Find(buildingId)?.trainData is not { } training
            || DataManager.Fishes!.Get(training.fishId)?.Clone() is not { } before
            || !GameActionManager.TryRunAction(action))
        {
            return false;
        }

        OnFishTrainingBack(buildingId, training, showResult, before);
        return true;
    }

    private void OnFishTrainingBack(string buildingId, FishTrainData training, bool showResult, FishData before)
    {
        FishData shark = DataManager.Fishes!.Get(training.fishId)!;
        if (showResult)
        {
            PageManager?.PopUpPage(
                PageEnum.SOCIAL_TRAIN_RESULT, PageAnimationType.SHOW_WITHOUT_ANIM, new SocialTrainResult.Data(buildingId, before, shark, training),
                single: true);
        }
        else
        {
            facade.SendMessageCommand(NotiConst.SHOW_TRAINING_BACK, new TrainingRoom.TrainingBackdata(shark, buildingId));
        }

        facade.SendMessageCommand(NotiConst.SOCIAL_TRAINING_END, new SimpleObject<FishData, bool>(shark, showResult));
        facade.SendMessageCommand(NotiConst.SOCIAL_TRAINING_STATUS_CHANGE, buildingId);
    }
}
