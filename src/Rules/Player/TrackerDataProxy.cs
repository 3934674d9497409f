using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class TrackerDataProxy : RecordProxy<TrackerData>;
