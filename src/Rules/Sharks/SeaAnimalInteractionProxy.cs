using Dorvane.BaseGame.Tessel;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class SeaAnimalInteractionProxy : RecordProxy<SeaAnimalInteractionData>
{
    public void OnAnimalCreated(string animalId, long actionTime, TesselClient? tessel) => throw new NotImplementedException();
}
