using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class ProduceOrderDatasProxy : RecordProxy<ProduceOrderDatas>
{
    public void RemoveTrialFarmOrdersOnMigration() => throw new NotImplementedException();
}
