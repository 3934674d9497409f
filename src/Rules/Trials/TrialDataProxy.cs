using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class TrialDataProxy : RecordProxy<TrialData>;
