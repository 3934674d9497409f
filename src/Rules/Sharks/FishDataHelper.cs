namespace ZOLT;

public static class FishDataHelper
{
    /// <summary>How strong a shark counts when opponents and conditions are measured against it.</summary>
    public static int ComputeMatchmakingPower(FishData fish) =>
        fish.Breed.ComputeMatchmakingPower(fish.Level, fish.GetSkillLevel());
}
