/*
 * Binds RecordProxy to the DailyLogin record and declares no members itself.
 */
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class DailyLoginProxy : RecordProxy<DailyLogin>;
