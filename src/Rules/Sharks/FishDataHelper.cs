using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.Log;

namespace ZOLT;

public static class FishDataHelper
{
    /// <summary>How strong a shark counts when opponents and conditions are measured against it.</summary>
    public static int ComputeMatchmakingPower(FishData fish) =>
        fish.Breed.ComputeMatchmakingPower(fish.Level, fish.GetSkillLevel());

    /// <summary>Prepares stored sharks for the rules.</summary>
    /// <remarks>No rule can be asked of a shark whose species the tables lack, so one of them would stop them all.</remarks>
    public static void BindToTables(List<FishData> fishes, GameConfigCollection gameConfigCollection)
    {
        BreedRepository breeds = gameConfigCollection.GetBreedRepository();
        foreach (FishData unknown in fishes.FindAll(fish => breeds.Find<Breed>(fish.BreedId) is null))
        {
            ShareLog.Instance.Warn($"Shark {unknown.Id} dropped: there is no breed {unknown.BreedId}");
            fishes.Remove(unknown);
        }

        fishes.ForEach(fish => fish.Init(gameConfigCollection));
    }
}
