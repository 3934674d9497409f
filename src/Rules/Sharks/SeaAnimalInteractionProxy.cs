using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Tessel;

namespace ZOLT;

/// <summary>Which sea animals ask for the player's attention.</summary>
public sealed class SeaAnimalInteractionProxy : RecordProxy<SeaAnimalInteractionData>
{
    private SeaAnimalInteractionSetting Settings => GameConfigCollection.GetSeaAnimalInteractionConfig().Settings;

    public List<string> GetAll() => Record.animals;

    public bool ContainsAnimal(string animalId) => Record.animals.Contains(animalId);

    /// <summary>A new request may appear.</summary>
    public bool CanRefresh(long actionTime) =>
        IsOpen() && DataOwner!.GetFishes().GetAllSeaAnimals().Count > 0 && actionTime >= Record.nextRefreshTime;

    /// <summary>Fewer animals ask than may ask at once.</summary>
    public bool HasRoom() => Record.animals.Count < Settings.concurrent_request_max;

    public void Add(string animalId, long actionTime)
    {
        if (!ContainsAnimal(animalId))
        {
            Record.animals.Add(animalId);
        }

        if (Record.nextRefreshTime == 0)
        {
            UpdateNextRefreshTime(actionTime);
        }
    }

    public void UpdateNextRefreshTime(long now) => Record.nextRefreshTime = now + Settings.cd_time;

    public void Remove(string animalId) => Record.animals.RemoveAll(other => other == animalId);

    /// <summary>A new animal asks at once, in the place of the one that has asked longest if there are too many.</summary>
    public void OnAnimalCreated(string animalId, long actionTime, TesselClient? tessel)
    {
        if (!IsOpen())
        {
            return;
        }

        if (Record.animals.Count > 0 && !HasRoom())
        {
            Record.animals.RemoveAt(0);
        }

        Add(animalId, actionTime);
        tessel?.NewSigmaGroupWaveBuilder().AddName("sea_animal_interaction").AddString("reason", "NewSeaAnimal").Build();
    }

    private bool IsOpen() => FeatureUnlockSpecification.SatisfyBy(
        GameConfigCollection, DataOwner!, FeatureUnlockConfigItem.eFeature.SeaAnimalInteraction);
}
