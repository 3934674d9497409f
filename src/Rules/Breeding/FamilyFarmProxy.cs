/*
 * Ties the FamilyFarm record to RecordProxy; its own methods throw NotImplementedException, so
 * calling one neither reads nor changes the areas.
 */
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class FamilyFarmProxy : RecordProxy<FamilyFarm>
{
    public long GetTotalProduceSpeed() => throw new NotImplementedException();

    public void UpdateOrderConfigWithBreed(string breedId, long serverTime) => throw new NotImplementedException();

    public void CheckToUnlockFarms(long serverTime) => throw new NotImplementedException();

    public void ResetProgress() => throw new NotImplementedException();
}
