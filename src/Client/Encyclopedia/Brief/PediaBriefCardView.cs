using Vantor;

namespace ZOLT;

/// <summary>A member of a family.</summary>
/// <param name="IsNew">The player has just got it.</param>
public sealed record FamilyFace(Breed Breed, bool IsOwned, bool IsNew);

/// <summary>The face of a species, or its mark in the sand as long as the player has none.</summary>
public sealed class PediaBriefCardView : UIListItemView<FamilyFace>
{
    /// <summary>Seconds that the light takes from one face to the next.</summary>
    private const float LightStep = 0.09f;

    private FamilyFace face = null!;

    public IconView Face { get; set; } = null!;

    public SceneObject Light { get; set; } = null!;

    public override void SetData(FamilyFace item)
    {
        face = item;
        Face.Icon = ItemIcons.OfShark(item.Breed) + (item.IsOwned && !item.IsNew ? "-round" : "-fossil");
        Light.Active = false;
    }

    /// <summary>Lets the newest member take its place.</summary>
    public void ShowNewShark()
    {
        if (face.IsNew)
        {
            Face.Icon = ItemIcons.OfShark(face.Breed) + "-round";
            Face.SceneObject.AddScript<PopUpMotion>();
            Light.Active = true;
        }
    }

    public void ShowSharkCardLight(int place) => StartTimer(nameof(Light), place * LightStep, () => Light.Active = true);
}
