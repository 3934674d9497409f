using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class FishDatasProxy : RecordProxy<FishDatas>;
