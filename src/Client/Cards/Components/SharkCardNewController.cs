using ZOLT.Client;

namespace ZOLT;

/// <summary>A tag on a shark that the player has not looked at, or on a species that the player lacks.</summary>
public sealed class SharkCardNewController : SharkCardComponentController
{
    public override void Refresh() => Face.Tag =
        fishData?.IsNew ?? !DataManager.Fishes!.OwnsBreed(breedID) ? LumentaLocalization.TryGet("CARD_NEW") : "";

    protected override void OnInit() => Refresh();
}
