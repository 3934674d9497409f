using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Tells how many players own a species. What few have shines.</summary>
public sealed class BreedHoldingRateView : Base
{
    /// <summary>Percent by stars, for as long as the server has told nothing; a negative one shows none.</summary>
    public List<float> defaultHoldingRates { get; } = [];

    /// <summary>Below this share the words are golden.</summary>
    public float RareBelow { get; set; } = 10;

    public Label text { get; set; } = null!;

    public void Init(Breed breed)
    {
        float usual = breed.Star >= 1 && breed.Star <= defaultHoldingRates.Count ? defaultHoldingRates[breed.Star - 1] : -1;
        float rate = usual >= 0 && DataManager.BreedHoldingRateData is { } known && known.Exist(breed.Id) ? known.Get(breed.Id) : usual;
        SceneObject.Active = rate is >= 0 and <= 100;
        text.SetRawText(LumentaLocalization.TryGet("PEDIA_HOLDING_RATE", ("NUMBER", Math.Max(1, (int)rate))));
        text.Color = rate < RareBelow ? Rgba.Hex(0xFFD04A) : Rgba.Hex(0xBFE6F5);
    }
}
