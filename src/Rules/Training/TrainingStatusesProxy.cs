using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class TrainingStatusesProxy : RecordProxy<TrainingStatuses>;
