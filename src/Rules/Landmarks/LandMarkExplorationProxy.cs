/*
 * Gives access to a LandMarkExploration record, adding nothing to RecordProxy.
 */
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class LandMarkExplorationProxy : RecordProxy<LandMarkExploration>;
