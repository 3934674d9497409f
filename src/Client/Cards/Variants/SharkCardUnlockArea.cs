namespace ZOLT;

/// <summary>The card of a species in a list that knows nothing but its id.</summary>
public sealed class SharkCardUnlockArea : UIListItemView<string>
{
    public SharkCardController cardController { get; set; } = null!;

    public override void SetData(string breedID) => cardController.Init(breedID);
}
