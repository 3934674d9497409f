using Dorvane.BaseGame.Tessel;
using Newtonsoft.Json.Linq;

namespace ZOLT;

/// <summary>Shows developers what the rules tell about each action. The server tells the game's makers.</summary>
internal sealed class ClientWaveGenerator : JsonWaveGenerator
{
    public override void Conjure()
    {
        if (!ClientTracker.IsTrackerLogEnabled)
        {
            return;
        }

        singleJsonWaveItems.ForEach(static wave => ClientTracker.Echo(wave.Name, wave.Content));
        foreach (JsonWaveItem wave in complexJsonWaveItems)
        {
            // What a wave says itself holds, then what the first common one says.
            foreach (JProperty shared in commonJsonWaveItems.SelectMany(static common => common.Content.Properties()))
            {
                wave.Content.TryAdd(shared.Name, shared.Value.DeepClone());
            }

            ClientTracker.Echo(wave.Name, wave.Content);
        }
    }
}
