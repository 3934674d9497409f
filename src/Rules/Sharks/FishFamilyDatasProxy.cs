using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class FishFamilyDatasProxy : RecordProxy<FishFamilyDatas>;
