/*
 * Binds RecordProxy to the PeriodicEventData record and declares no members itself.
 */
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class PeriodicEventProxy : RecordProxy<PeriodicEventData>;
