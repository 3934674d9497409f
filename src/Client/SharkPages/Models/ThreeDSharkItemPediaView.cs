using System.Numerics;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>A species of the book, fully grown. A secret one that is still locked is a nameless shadow.</summary>
public class ThreeDSharkItemPediaView : ThreeDSharkItemView
{
    private static readonly Vector4 Shadow = new(0.02f, 0.035f, 0.08f, 1);

    protected virtual bool IsNew => data.IsNew;

    public override void Init(IUnitDisplayable unit, InfoSharkVisualFactory factory, ThreeDSharkInfoView beside)
    {
        base.Init(unit, factory, beside);
        RefreshCellView();
    }

    public override void RefreshCellView()
    {
        IBreedGettable breed = DataManager.Breeds.Get<IBreedGettable>(data.BreedId);
        lockedVfx.Active = !breed.IsUnlocked(DataManager.PlayerData!);
        bool isSecret = lockedVfx.Active && breed.IsHidenType;
        InitInfo(visible: !isSecret, IsNew);
        foreach (Renderer renderer in breedTarget.GetScriptsInTree<SkinnedMeshRenderer>())
        {
            renderer.Overrides.SetVector("tint", isSecret ? Shadow : Vector4.One);
        }
    }
}

/// <summary>A species that another page has asked about. It is new for as long as the player has no shark of it.</summary>
public sealed class ThreeDSharkItemBreedInfoView : ThreeDSharkItemPediaView
{
    protected override bool IsNew => !DataManager.Fishes!.OwnsBreed(data.BreedId);
}
