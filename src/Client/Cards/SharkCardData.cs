namespace ZOLT;

/// <summary>What a list hands to one of its cards: a shark of the player's or a species, and what taps on it do.</summary>
public sealed class SharkCardData
{
    public SharkCardData(string breedId) => this.breedId = breedId;

    public SharkCardData(FishData fishData)
    {
        this.fishData = fishData;
        breedId = fishData.BreedId;
    }

    public string breedId { get; }

    public FishData? fishData { get; }

    /// <summary>Runs on a tap while the card is enabled.</summary>
    public Action<object?>? Callback { get; set; }

    public object? CallbackContext { get; set; }

    /// <summary>Runs on a tap while the card is disabled.</summary>
    public Action<object?>? DisableCallback { get; set; }

    public object? DisableCallbackContext { get; set; }

    /// <summary>Asked at every tap; a card without it is always enabled.</summary>
    public Func<bool>? Enabled { get; set; }

    /// <summary>Whether a tap also shows the card as chosen.</summary>
    public bool AutoClickTrigger { get; set; } = true;

    public bool IsShark() => fishData is not null;

    public FishData? GetShark() => fishData;

    public string GetBreedId() => breedId;

    public void SetCallback(Action<object?> callback, object? context) => (Callback, CallbackContext) = (callback, context);

    public void SetDisableCallback(Action<object?> callback, object? context) => (DisableCallback, DisableCallbackContext) = (callback, context);
}
