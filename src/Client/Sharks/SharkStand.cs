using System.Numerics;
using Vantor;
using ZOLT.Art.Sharks;

namespace ZOLT;

/// <summary>How a model stands before a viewer: centred, and about one unit long. Every shark's model carries one.</summary>
/// <remarks>Species differ tenfold in length. The stand keeps their order of size, but lets the smallest still be seen.</remarks>
public sealed class SharkStand : Script
{
    /// <summary>A shark of this length in the village, or longer, is one unit long on its stand.</summary>
    private const float FullLength = 7;

    /// <summary>1 would keep true proportions, 0 make all alike.</summary>
    private const float Proportion = 0.15f;

    /// <summary>Babies are small beyond what their length says.</summary>
    private const float BabySize = 0.8f;

    public Vector3 Position { get; set; }

    /// <summary>The tip of its nose, on the stand.</summary>
    public Vector3 TrainingAnchorPosition { get; set; }

    public Vector3 Scale { get; set; } = Vector3.One;

    public void Fit(SharkRecipe recipe, bool isBaby)
    {
        float length = recipe.Front + recipe.Back;
        float shown = MathF.Pow(MathF.Min(1, length / FullLength), Proportion) * (isBaby ? BabySize : 1);
        Scale = new Vector3(shown / length);
        Position = new Vector3(0, 0, (recipe.Back - recipe.Front) / 2) * Scale;
        TrainingAnchorPosition = new Vector3(0, 0, shown / 2);
    }
}
