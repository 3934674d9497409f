using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Tells how many players own a species, in a look that says how rare that is.</summary>
public sealed class BreedHoldingRateView : Script
{
    /// <summary>Percent by stars, for as long as the server has told nothing; a negative one shows none.</summary>
    public List<float> defaultHoldingRates { get; } = [];

    public List<BreedHoldingRateField> groups { get; } = [];

    public void Init(string breedID)
    {
        int star = DataManager.Breeds.Get<Breed>(breedID).Star;
        float usual = star >= 1 && star <= defaultHoldingRates.Count ? defaultHoldingRates[star - 1] : -1;
        Show(usual >= 0 && DataManager.BreedHoldingRateData is { } known && known.Exist(breedID) ? known.Get(breedID) : usual);
    }

    /// <param name="rate">Percent; what is no share shows nothing.</param>
    public void Show(float rate)
    {
        groups.ForEach(static group => group.field.Active = false);
        if (rate is >= 0 and <= 100)
        {
            BreedHoldingRateField look = groups.Where(group => group.start < rate).MaxBy(static group => group.start) ?? groups[0];
            look.field.Active = true;
            look.text.Text = Amounts.Write(Math.Max(1, (int)rate)) + "%";
        }
    }
}

/// <summary>One look of the rate.</summary>
[Authored]
public sealed class BreedHoldingRateField
{
    public SceneObject field { get; set; } = null!;

    public Label text { get; set; } = null!;

    /// <summary>It is for rates above this one.</summary>
    public int start { get; set; }
}
