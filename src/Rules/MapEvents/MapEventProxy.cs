using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Tessel;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class MapEventProxy : RecordProxy<MapEvent>
{
    public void OnPlayerProgressionChanged(string profileId, IRandom? random, long actionTime, TesselClient? tessel) => throw new NotImplementedException();
}
