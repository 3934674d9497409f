using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Tessel;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class MilestoneObjectiveProxy : RecordProxy<MilestoneObjective>
{
    public void InitDefaultObjectives(PlayerData playerData) => throw new NotImplementedException();

    public void UnlockLevelObjectives(PlayerData playerData, int level) => throw new NotImplementedException();

    public void ResetObjectiveOnMigration(string profileId, IRandom random, TesselClient? tesselClient) => throw new NotImplementedException();
}
