using System.Numerics;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>A family's portrait: all of its species together in their waters, the noblest in the middle.</summary>
public sealed class SharkPediaCloseUpFamilyView : Script
{
    /// <summary>Up to so many swim in a ring with nobody in its middle.</summary>
    private const int SmallFamily = 4;

    private string? newBreedID;

    public SharkStageBg Waters { get; set; } = null!;

    /// <summary>Carries a <see cref="SharkPediaCloseUpItemView"/>.</summary>
    public Template Item { get; set; } = null!;

    /// <summary>The middle of the family.</summary>
    public SceneObject Members { get; set; } = null!;

    /// <summary>Half the width and the height of the ring in which they swim.</summary>
    public Vector2 Ring { get; set; } = new(3, 1.4f);

    [NotAuthored]
    public IReadOnlyList<SharkPediaCloseUpItemView> itemViews { get; private set; } = [];

    /// <summary>The species of a family that the player may know of, by rising stars: secret ones only when they are owned.</summary>
    public static List<Breed> KnownMembers(int familyID) =>
    [
        .. DataManager.Breeds.GetBreedsWithConditon<Breed>(breed => breed.FamilyID == familyID)
            .Where(static breed => !breed.IsHidenType || DataManager.Fishes!.OwnsBreed(breed.Id))
            .OrderBy(static breed => breed.Star),
    ];

    /// <param name="newBreed">The id of a species that stays a shadow until <see cref="ShowNew"/>.</param>
    public void Init(int familyID, string? newBreed = null)
    {
        newBreedID = newBreed;
        Waters.Show(familyID);
        List<Breed> family = KnownMembers(familyID);
        family.Reverse();
        itemViews = [.. family.Select((breed, place) => Add(breed, place, family.Count))];
        foreach (SharkPediaCloseUpItemView item in itemViews)
        {
            item.UpdateActive(item.breedID != newBreedID);
        }
    }

    public void ShowNew() => itemViews.FirstOrDefault(item => item.breedID == newBreedID)?.ShowNew();

    private SharkPediaCloseUpItemView Add(Breed breed, int place, int count)
    {
        int inMiddle = count is 1 or > SmallFamily ? 1 : 0;
        SceneObject item = Item.Copy(Members);
        float length = count == 1 ? 4.6f : 3.3f;
        Vector3 at = new(0, 0, -0.8f);
        if (place >= inMiddle)
        {
            // Half a step round, so that nobody hides behind the one in the middle or sinks into the sand below it.
            (float sin, float cos) = MathF.SinCos((place - inMiddle + 0.5f) * MathF.Tau / (count - inMiddle));
            at = new Vector3(sin * Ring.X * (count == 2 ? 0.65f : 1), cos * Ring.Y, cos * 0.5f);
            length = inMiddle == 0 ? 3.3f : 2.4f;
        }

        item.Transform.LocalPosition = at;
        item.Transform.LocalRotation = Angles.ToRotation(new Vector3(at.Y * 5, at.X < -0.1f ? 122 : -122, 0));
        SharkPediaCloseUpItemView view = item.GetScript<SharkPediaCloseUpItemView>()!;
        view.Init(breed, length);
        return view;
    }
}
