/*
 * Draws one place of a land's next level from its Farmer, which SetData stores and Refresh reads
 * anew each time. Refresh asks the farmer for its status and then takes one of two ways: a chosen
 * shark is handed to the SharkCardController on the same object, while a free place is drawn as a
 * print of what it wants, with a tag for the status. Since the farmer is shared and changes
 * elsewhere, its owner has to call Refresh after a change.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The card of a place: who was chosen, or who is wanted. Sits beside a <see cref="SharkCardFace"/>.</summary>
public sealed class SharkCardFarmerView : UIListItemView<SharkCardFarmerView.DTO>
{
    private DTO? dto;

    public GoDeeperRequirementController requirementController { get; set; } = null!;

    /// <summary>The sign of the class that a free place asks for.</summary>
    public IconView classSign { get; set; } = null!;

    private SharkCardFace Face => SceneObject.GetScript<SharkCardFace>()!;

    public override void SetData(DTO item)
    {
        // The click handler is added only with the first item, or one tap would call select
        // several times. It reads the field when tapped, so it follows the latest item.
        if (dto is null)
        {
            Face.AddButtonClickEvent(() => dto!.select(dto.farmer.SlotIndex));
        }

        dto = item;
        Refresh();
    }

    public void Refresh()
    {
        Farmer farmer = dto!.farmer;
        Farmer.Status status = farmer.ComputeStatus();
        SharkCardFace face = Face;
        requirementController.Refresh(farmer);
        // An assigned id that finds no shark falls through to the print below, where the tag
        // becomes FARM_PLACE_NOBODY.
        if (status == Farmer.Status.Assigned && DataManager.Fishes!.Get(farmer.AssignedFishID) is { } shark)
        {
            SceneObject.GetScript<SharkCardController>()!.Init(shark);
            face.Tag = "";
            face.IsShaking = false;
            classSign.Icon = "";
            return;
        }

        TrialFarmConfigElementSlot slot = farmer.Slot;
        Breed? wanted = WantedFarmer.BreedOf(slot);
        bool asksForClass = wanted is null && !string.IsNullOrEmpty(slot.breed_type);
        classSign.Icon = asksForClass ? SharkPictures.ClassIcon(slot.breed_type!) : "";
        face.Portrait = asksForClass ? "" : wanted is not null ? SharkPictures.PrintOf(wanted) : "shark-ComingSoon-print";
        face.IsPrint = true;
        face.Title = WantedFarmer.TitleOf(slot);
        face.Level = "";
        face.ClassIcon = "";
        face.Stars = 0;
        face.LitStars = 0;
        face.IsShaking = status == Farmer.Status.Assignable;
        face.Tag = LumentaLocalization.TryGet(status switch
        {
            Farmer.Status.Assignable => "FARM_PLACE_FREE",
            Farmer.Status.LowLevel => "FARM_PLACE_YOUNG",
            Farmer.Status.Breedable => "FARM_PLACE_BREED",
            _ => "FARM_PLACE_NOBODY",
        });
    }

    /// <param name="select">Leads to those who can take the place with that index.</param>
    public sealed record DTO(Farmer farmer, Action<int> select);
}
