using ZOLT.Client;

namespace ZOLT;

/// <summary>A species twice: as it is born, and in the gold of a master.</summary>
public sealed class SharkMasterPanel : PopupUIPanel
{
    public PageShark normalBreedTarget { get; set; } = null!;

    public PageShark masterBreedTarget { get; set; } = null!;

    public SharkCardController normalSharkCardController { get; set; } = null!;

    public SharkCardController masterSharkCardController { get; set; } = null!;

    /// <summary>Takes the species' id.</summary>
    public override void SetArg(object? argObj)
    {
        Breed breed = DataManager.Breeds.Get<Breed>(Need<string>(argObj));
        normalBreedTarget.Show(breed);
        masterBreedTarget.Skin = SharkSkinID.Master.Visual;
        masterBreedTarget.Show(breed);
        normalSharkCardController.Init(breed.Id);
        masterSharkCardController.Init(breed.Id, new SharkCardControllerExtra(SharkSkinID.Master.Visual));
    }
}
