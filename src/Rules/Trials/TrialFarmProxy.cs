/*
 * Declares farm operations over a TrialFarm record; each member throws NotImplementedException
 * when used, so no call reads or changes the record.
 */
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class TrialFarmProxy : RecordProxy<TrialFarm>
{
    public List<LandData> Lands => throw new NotImplementedException();

    public bool IslandProducing(string sectionID) => throw new NotImplementedException();

    public long GetProduceSpeed(string sectionID, int level) => throw new NotImplementedException();

    public void CheckToUnlockFarms() => throw new NotImplementedException();

    public void ResetProgress() => throw new NotImplementedException();
}
