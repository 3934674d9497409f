using Vantor;

namespace ZOLT;

/// <summary>Says one thing on a card. It lives beside or below the card's face.</summary>
public abstract class SharkCardComponentController : View
{
    /// <summary>The shark that the card shows; null while it shows a species.</summary>
    [NotAuthored]
    public FishData? fishData { get; private set; }

    [NotAuthored]
    public string breedID { get; private set; } = "";

    protected SharkCardFace Face => SceneObject.GetScriptInParents<SharkCardFace>()!;

    /// <summary>The species if it is in the game; null for one that is only announced.</summary>
    protected Breed? Breed => fishData?.Breed ?? Client.DataManager.Breeds.Find<Breed>(breedID);

    public virtual void Init(FishData fishData)
    {
        (this.fishData, breedID) = (fishData, fishData.BreedId);
        OnInit();
    }

    /// <remarks>A card that is used again must not repaint the shark that it showed before.</remarks>
    public virtual void Init(string breedId, SharkCardControllerExtra? extra = null)
    {
        (fishData, breedID) = (null, breedId);
        OnInit();
    }

    public virtual void Refresh()
    {
    }

    public virtual void RefreshWithAnimation(int power, float duration)
    {
    }

    public virtual void Select()
    {
    }

    public virtual void Unselect()
    {
    }

    /// <summary>The card has been given a shark or a species. For components that do the same with both.</summary>
    protected virtual void OnInit()
    {
    }
}
