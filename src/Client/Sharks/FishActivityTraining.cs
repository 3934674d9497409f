/*
 * Reports on a shark's training and skips it, working from the training status found by the
 * shark's id. SkipOf builds the request for both the price and the skip itself, so the two name
 * the same building and training.
 */
using Dorvane.BaseGame.Core.Utils;
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>The shark learns a skill in a training room, and stays there until the player fetches it.</summary>
public sealed class FishActivityTraining()
    : FishActivity(new("SHARK_IS_TRAINING", "TRAINING_FINISH", "SHARK_BUSY_TRAINING", "WAITING_TRAIN_START"))
{
    /// <summary>
    /// A status without trainData gives null, just as a missing status does, because the duration
    /// is read from trainData.
    /// </summary>
    public override FishActivityData? GetActivityData(string fishId) =>
        DataManager.TrainingStatuses!.GetByFishId(fishId) is { trainData: { } training } status
            ? new FishActivityData(
                FishData.Activity.TRAIN,
                true,
                GetActivitySkipDescription(),
                () => status.LeftTime(TimeUtil.ServerTime),
                training.duration,
                () => SkipTrainingSharkHelper.GetCost(
                    SkipOf(status), DataManager.GameConfigCollection, DataManager.PlayerData!, TimeUtil.ServerTime))
            : null;

    public override Notification.Type GetNotificationStyle() => Notification.Type.SkipTraining;

    /// <summary>
    /// A missing status compares as null, which is not FINISH, so it gets the clock too.
    /// </summary>
    public override string GetActivityIcon(string fishId) =>
        DataManager.TrainingStatuses!.GetByFishId(fishId)?.GetState(TimeUtil.ServerTime) == TrainingStatus.eState.FINISH ? "tick" : "clock";

    public override bool Skip(string fishId) =>
        DataManager.TrainingStatuses!.GetByFishId(fishId) is { } status && SocialTrainManager.Instance.SkipTrain(SkipOf(status), showResult: false);

    /// <summary>
    /// With no trainData the trainingId is null, while the building is still named.
    /// </summary>
    private static SkipTrainingShark SkipOf(TrainingStatus status) =>
        new() { buildingId = status.buildingId, trainingId = status.trainData?.trainingId };
}
