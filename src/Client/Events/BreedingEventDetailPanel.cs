/*
 * Fills the page from the first recipe of an exclusive breeding event; that event must have at
 * least one recipe, or the index in SetArg throws.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The species that only an event brings, its parents, and how long there is time for it.</summary>
public sealed class BreedingEventDetailPanel : PopupUIPanel
{
    public SharkCardController[] sharks { get; set; } = [];

    public PageShark breedTarget { get; set; } = null!;

    public ITextWidget Words { get; set; } = null!;

    public CooldownTimeBar breedingEventTimeView { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        ExclusiveBreedingEvent e = Need<ExclusiveBreedingEvent>(argObj);
        BreedRecipe recipe = e.GetRecipes()[0];
        // Zip stops at the shorter side: with two cards and one parent, the second card is not
        // initialised here.
        foreach ((SharkCardController card, string parent) in sharks.Zip(recipe.Parents))
        {
            card.Init(parent);
        }

        breedTarget.Show(DataManager.Breeds.Get<Breed>(recipe.Child));
        Words.SetRawText(LumentaLocalization.TryGet("EVENT_BREEDING_TEXT", e.LocParameter));
        breedingEventTimeView.Init(e.GetLeftSeconds);
    }
}
