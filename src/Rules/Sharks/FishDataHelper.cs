using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.Log;
using Dorvane.BaseGame.Core.Utils;

namespace ZOLT;

public static class FishDataHelper
{
    /// <summary>How strong a shark counts when opponents and conditions are measured against it.</summary>
    public static int ComputeMatchmakingPower(FishData fish) =>
        fish.Breed.ComputeMatchmakingPower(fish.Level, fish.GetSkillLevel());

    /// <summary>A stand-in for the name of a shark that nobody has named, in the form of shark records.</summary>
    /// <param name="kind">Where the shark is shown.</param>
    public static string GenerateFakeBase64Name(string breedId, string kind, int number) =>
        Base64Util.Encode($"SharkName_{breedId}_{kind}_{number}");

    /// <summary>What the record of a shark says that a cheat has made.</summary>
    public static string CheatName(string breedId) => "name_" + breedId;

    /// <summary>Prepares stored teams for the rules: opponents and copies, never the player's own sharks.</summary>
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
