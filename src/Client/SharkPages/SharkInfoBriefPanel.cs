using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>A species in short: its card, and what a fully grown one can do.</summary>
public sealed class SharkInfoBriefPanel : PopupUIPanel
{
    public ITextWidget Title { get; set; } = null!;

    public SharkCardController sharkCardController { get; set; } = null!;

    public SharkInfoBattleView battleView { get; set; } = null!;

    /// <summary>Takes the species' id.</summary>
    public override void SetArg(object? argObj)
    {
        string breedId = Need<string>(argObj);
        Title.SetRawText(SharkNames.Of(DataManager.Breeds.Get<Breed>(breedId)));
        sharkCardController.Init(breedId);
        battleView.Init(new BreedDisplayWrapper(breedId));
    }
}
