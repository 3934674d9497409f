using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class BuildingsProxy : RecordProxy<BuildingDatas>;
