using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class PartyStatusProxy : RecordProxy<PartyStatusData>;
