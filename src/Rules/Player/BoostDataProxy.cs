using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class BoostDataProxy : RecordProxy<BoostDatas>;
