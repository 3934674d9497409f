using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class ClubStatusProxy : RecordProxy<ClubStatus>;
