/*
 * Gives the Trophies record its own proxy type, whose behaviour is inherited from RecordProxy.
 */
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class TrophyProxy : RecordProxy<Trophies>;
