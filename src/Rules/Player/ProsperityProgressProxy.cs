/*
 * Ties the ProsperityProgress record to its proxy, which ZOLTPlayerDataFactory registers under
 * GameDataType.ProsperityProgress.
 */
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class ProsperityProgressProxy : RecordProxy<ProsperityProgress>
{
    public int GetCurrentprosperity() => throw new NotImplementedException();

    public void UpdateProgress(int prosperity) => throw new NotImplementedException();
}
