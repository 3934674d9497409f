using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>What a land's family brings in an hour.</summary>
public sealed class FamilyFarmProduceSpeedView : Script
{
    public ITextWidget speedText { get; set; } = null!;

    public void Init(string areaID) => speedText.SetRawText(FarmLand.PerHour(DataManager.FamilyFarm!.GetProduceSpeed(areaID)));
}

/// <summary>How many species of a land's family the player has.</summary>
public sealed class FamilyFarmSharkCollectionView : Script
{
    public ITextWidget sharkCounterText { get; set; } = null!;

    public void Init(string areaID)
    {
        IReadOnlyList<string> family = DataManager.GameConfigCollection.GetFishFamilyRepository().GetFamilyBreeds(DataManager.FamilyFarm!.GetFamilyID(areaID));
        sharkCounterText.SetRawText($"{family.Count(DataManager.Fishes!.OwnsBreed)}/{family.Count}");
    }
}
