using Vantor;

namespace ZOLT;

/// <summary>Puts a shark's icon together: its portrait, the badge of its class and stars of its quality.</summary>
public sealed class SharkIconCompiler : Script
{
    public IconView? SharkPetrait { get; set; }

    /// <summary>A badge for each class of sharks.</summary>
    public List<SceneObject> Types { get; } = [];

    public List<SceneObject> GoldenStars { get; } = [];

    public List<SceneObject> SilverStars { get; } = [];

    public List<SceneObject> CopperStars { get; } = [];

    /// <param name="type">Number of the badge.</param>
    /// <param name="stars">How many stars show.</param>
    /// <param name="quality">1 copper, 2 silver, 3 golden; any other shows no star.</param>
    public void SetSharkIconElements(int type, int stars, int quality)
    {
        Show(Types, at => at == type);
        Show(CopperStars, at => quality == 1 && at < stars);
        Show(SilverStars, at => quality == 2 && at < stars);
        Show(GoldenStars, at => quality == 3 && at < stars);
        if (quality is < 1 or > 3)
        {
            Engine.Log.Error("_error : The Star Quality is in Error!");
        }
    }

    public void DisableAllTypeElements() => Show(Types, static _ => false);

    private static void Show(List<SceneObject> elements, Predicate<int> isShown)
    {
        for (int i = 0; i < elements.Count; i++)
        {
            elements[i].Active = isShown(i);
        }
    }
}
