using ZOLT.Client;

namespace ZOLT;

/// <summary>Brings first the sharks that can train now, and among them those that are best worth it.</summary>
public sealed class TrainingComparer : IComparer<FishData>
{
    public static bool CanTrain(FishData fish) => TrainingHelper.CanTrain(DataManager.GameConfigCollection, DataManager.PlayerData!, fish);

    public int Compare(FishData? x, FishData? y) => x is null || y is null ? (x is null).CompareTo(y is null) : SharkOrder.First(
        [CanTrain(y).CompareTo(CanTrain(x)), x.IsBusy().CompareTo(y.IsBusy()), new SharkComparer().Compare(x, y)]);
}
