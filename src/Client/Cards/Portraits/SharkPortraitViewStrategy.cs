namespace ZOLT;

/// <summary>What a portrait tells of a species. This one tells how far the player has come with it.</summary>
public class SharkPortraitViewStrategy(Breed breed, Action<object?>? callback = null, object? callbackContext = null)
{
    public enum SharkCollectionType
    {
        LOCKED,
        UNLOCKED,
        BREEDABLE,
        OWNED,
    }

    public Breed breed { get; } = breed;

    public Action<object?>? Callback { get; set; } = callback;

    public object? CallbackContext { get; set; } = callbackContext;

    public SharkCollectionType CollectionType => SharkPediaInfoRecipeTabView.ComputeStateType(breed.Id) switch
    {
        SharkPediaInfoRecipeTabView.StateType.Own => SharkCollectionType.OWNED,
        SharkPediaInfoRecipeTabView.StateType.Breedable => SharkCollectionType.BREEDABLE,
        SharkPediaInfoRecipeTabView.StateType.Unlock => SharkCollectionType.UNLOCKED,
        _ => SharkCollectionType.LOCKED,
    };

    /// <summary>Whether it matters that the player has the species.</summary>
    public virtual bool ShouldCheckOwned() => true;

    public virtual bool ShouldShowBabyObj() => false;

    public virtual bool IsAdult() => true;

    public virtual bool IsBusy() => false;

    public void OnPointerClick() => Callback?.Invoke(CallbackContext);
}

/// <summary>Only the picture and the name.</summary>
public class SharkPortraitViewWithoutStateStrategy(Breed breed) : SharkPortraitViewStrategy(breed)
{
    public override bool ShouldCheckOwned() => false;
}

/// <summary>A shark that may become a parent.</summary>
public sealed class SharkPortraitViewBreedingStrategy(FishData fishData) : SharkPortraitViewWithoutStateStrategy(fishData.Breed)
{
    public override bool IsAdult() => fishData.IsAdult;

    public override bool IsBusy() => fishData.IsBusy();
}

/// <summary>A shark that may be fed.</summary>
public sealed class SharkPortraitViewFeedingStrategy(FishData fishData) : SharkPortraitViewWithoutStateStrategy(fishData.Breed)
{
    public override bool IsAdult() => fishData.IsAdult;
}

/// <summary>A parent of a recipe, and the player's shark that would stand for it.</summary>
public sealed class SharkPortraitViewPediaRecipeStrategy(Breed breed, FishData? fishData, Action<object?>? callback, object? callbackContext)
    : SharkPortraitViewStrategy(breed, callback, callbackContext)
{
    public override bool ShouldShowBabyObj() => fishData is { IsAdult: false };

    public override bool IsBusy() => fishData is not null && fishData.IsBusy();
}

/// <summary>One of the player's sharks of a species.</summary>
public sealed class SharkPortraitViewPediaRosterStrategy(Breed breed, FishData fishData, Action<object?>? callback, object? callbackContext)
    : SharkPortraitViewStrategy(breed, callback, callbackContext)
{
    public override bool IsAdult() => fishData.IsAdult;
}
