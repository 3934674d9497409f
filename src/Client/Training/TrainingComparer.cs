using ZOLT.Client;

namespace ZOLT;

/// <summary>Brings first the sharks that can train now, and among them those that are best worth it.</summary>
public sealed class TrainingComparer : IComparer<FishData>
{
    public static bool CanTrain(FishData fish) => TrainingHelper.CanTrain(DataManager.GameConfigCollection, DataManager.PlayerData!, fish);

    /// <summary>A shark that learns in another hall stays there.</summary>
    public static bool IsFree(FishData fish) => !fish.IsBusy() && DataManager.TrainingStatuses!.GetByFishId(fish.Id) is null;

    public int Compare(FishData? x, FishData? y) => x is null || y is null ? (x is null).CompareTo(y is null) : SharkOrder.First(
        [CanTrain(y).CompareTo(CanTrain(x)), IsFree(y).CompareTo(IsFree(x)), new SharkComparer().Compare(x, y)]);
}
