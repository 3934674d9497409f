using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>A species in a few words: its card, its skills, and how many of it the player has.</summary>
public sealed class SharkInfoSpecies : PopupUIPanel
{
    public ITextWidget Title { get; set; } = null!;

    public SharkCardController sharkCard { get; set; } = null!;

    public SharkInfoBattleSkillView skillView { get; set; } = null!;

    public ITextWidget desciptionText { get; set; } = null!;

    public ITextWidget ownedText { get; set; } = null!;

    /// <summary>Takes the species' id.</summary>
    public override void SetArg(object? argObj)
    {
        Breed breed = DataManager.Breeds.Get<Breed>(Need<string>(argObj));
        Title.SetRawText(SharkNames.Of(breed));
        sharkCard.Init(breed.Id);
        skillView.Init(new BreedDisplayWrapper(breed));
        desciptionText.SetLocalization(LocalizeKeyEncoder.BreedDescription(breed));
        ownedText.SetRawText(LumentaLocalization.TryGet("HINT_YOU_HAVE") + Amounts.Write(DataManager.Fishes!.GetAllWithBreedId(breed.Id).Count));
    }
}
