using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class ReefRequestProxy : RecordProxy<ReefRequestDatas>;
