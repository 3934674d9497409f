using Dorvane.BaseGame;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>A species in short: its card, and what a fully grown one can do.</summary>
public class SharkInfoBriefPanel : PopupUIPanel
{
    public ITextWidget Title { get; set; } = null!;

    public SharkCardController sharkCardController { get; set; } = null!;

    public ITextWidget desciptionText { get; set; } = null!;

    public ITextWidget ownedText { get; set; } = null!;

    public SharkStrengths battleView { get; set; } = null!;

    /// <summary>Takes the species' id.</summary>
    public override void SetArg(object? argObj)
    {
        string breedId = (argObj as SimpleObject<string?>)?.val ?? throw new ArgumentException("The page needs a species", nameof(argObj));
        sharkCardController.Init(breedId);
        Show(new BreedDisplayWrapper(breedId));
    }

    protected void Show(IUnitDisplayable unit)
    {
        Breed breed = DataManager.Breeds.Get<Breed>(unit.BreedId);
        Title.SetLocalization(LocalizeKeyEncoder.BreedName(breed));
        desciptionText.SetLocalization(LocalizeKeyEncoder.BreedDescription(breed));
        ownedText.SetRawText(LumentaLocalization.TryGet("HINT_YOU_HAVE") + Amounts.Write(DataManager.Fishes!.GetAllWithBreedId(breed.Id).Count));
        battleView.Init(unit);
    }
}
