using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class TrialDataProxy : RecordProxy<TrialData>
{
    public void ResetProgressOnMigration() => throw new NotImplementedException();
}
