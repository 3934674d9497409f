/*
 * Pairs a farm place with what a tap on it does, and draws that place as a card. SetData stores
 * the place and calls Refresh, which draws the assigned shark's own card or else a print of the
 * breed or class that is wanted. Refresh may be called alone when the farmer has changed, but only
 * after SetData.
 */
using Vantor;

namespace ZOLT;

/// <summary>A place for a farmer.</summary>
/// <param name="Touched">Leads to those who can take it.</param>
public sealed record FarmerPlace(Farmer Farmer, Action Touched);

/// <summary>The card of a place: who was chosen, or who is wanted. Sits beside a <see cref="SharkCardFace"/>.</summary>
public sealed class SharkCardFarmerView : UIListItemView<FarmerPlace>
{
    private FarmerPlace? place;

    public GoDeeperRequirementController requirement { get; set; } = null!;

    private SharkCardFace Face => SceneObject.GetScript<SharkCardFace>()!;

    public override void SetData(FarmerPlace item)
    {
        // Only the first item adds the handler; one more for each new item would call Touched
        // several times for a tap. The handler reads the field when tapped, so it follows the
        // latest place.
        if (place is null)
        {
            Face.AddButtonClickEvent(() => place!.Touched());
        }

        place = item;
        Refresh();
    }

    public void Refresh()
    {
        Farmer farmer = place!.Farmer;
        Farmer.Status status = farmer.ComputeStatus();
        SharkCardFace face = Face;
        requirement.Refresh(farmer);
        // An assigned id whose fish is not found goes on to the print below, with no tag and no
        // shaking.
        if (status == Farmer.Status.Assigned && Client.DataManager.Fishes!.Get(farmer.AssignedFishID) is { } shark)
        {
            SceneObject.GetScript<SharkCardController>()!.Init(shark);
            (face.Tag, face.IsShaking) = ("", false);
            return;
        }

        // From here each part of the face is set anew, as the same card may have shown a shark
        // before.
        TrialFarmConfigElementSlot slot = farmer.Slot;
        (face.IsPrint, face.Portrait, face.Level, face.ClassIcon) = (true, IconOf(slot), "", "");
        face.Title = TitleOf(slot);
        (face.Stars, face.LitStars) = (0, 0);
        face.IsShaking = status == Farmer.Status.Assignable;
        face.Tag = status switch
        {
            Farmer.Status.Assignable => LumentaLocalization.TryGet("FARM_PLACE_FREE"),
            Farmer.Status.LowLevel => LumentaLocalization.TryGet("FARM_PLACE_YOUNG"),
            Farmer.Status.Breedable => LumentaLocalization.TryGet("FARM_PLACE_BREED"),
            _ => "",
        };
    }

    /// <summary>
    /// A breed goes before a class, and a class before any shark. A breed id that is not found
    /// falls back to the class: a breed_type of "reef" gives the key SHARK_CLASS_REEF, an empty one
    /// FARM_ANY_SHARK.
    /// </summary>
    public static string TitleOf(TrialFarmConfigElementSlot slot) =>
        !string.IsNullOrEmpty(slot.breed_id) && Client.DataManager.Breeds.Find<Breed>(slot.breed_id) is { } breed
            ? LumentaLocalization.TryGet(LocalizeKeyEncoder.BreedName(breed))
            : LumentaLocalization.TryGet(string.IsNullOrEmpty(slot.breed_type) ? "FARM_ANY_SHARK" : "SHARK_CLASS_" + slot.breed_type.ToUpperInvariant());

    /// <summary>
    /// Chooses in the same order as TitleOf, so that picture and title speak of the same shark;
    /// change both together.
    /// </summary>
    private static string IconOf(TrialFarmConfigElementSlot slot) =>
        !string.IsNullOrEmpty(slot.breed_id) && Client.DataManager.Breeds.Find<Breed>(slot.breed_id) is { } breed
            ? SharkPictures.PrintOf(breed)
            : string.IsNullOrEmpty(slot.breed_type) ? "shark-ComingSoon-print" : SharkPictures.ClassIcon(slot.breed_type);
}
