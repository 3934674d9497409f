using Vantor;

namespace ZOLT;

/// <summary>What a place on a farm asks of the shark that is to take it. 0 and an empty class ask nothing.</summary>
public interface IGoDeeperRequirement
{
    int GetLevel();

    int GetStar();

    int GetQuality();

    string GetClass();
}

/// <summary>Shows what a place on a farm asks for: a level, stars of some quality, a class. Each shows only when it is asked for.</summary>
public sealed class GoDeeperRequirementController : Base
{
    public Label levelGroup { get; set; } = null!;

    public Label starGroup { get; set; } = null!;

    public IconView typeGroup { get; set; } = null!;

    public Label? debugText { get; set; }

    public void Refresh(IGoDeeperRequirement requirement)
    {
        (int level, int stars, int quality, string sharkClass) =
            (requirement.GetLevel(), requirement.GetStar(), requirement.GetQuality(), requirement.GetClass());
        levelGroup.SceneObject.Active = level > 0;
        starGroup.SceneObject.Active = stars > 0;
        typeGroup.SceneObject.Active = sharkClass.Length > 0;
        SceneObject.Active = level > 0 || stars > 0 || sharkClass.Length > 0;
        levelGroup.SetRawText(WantedFarmer.WriteLevel(level));
        starGroup.SetRawText(WantedFarmer.WriteStars(stars, quality));
        typeGroup.Icon = sharkClass.Length > 0 ? SharkPictures.ClassIcon(sharkClass) : "";
        debugText?.SetRawText($"Level: {level}\nStar: {stars}\nQuality: {quality}\nClass: {sharkClass}");
    }
}
