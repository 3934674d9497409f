/*
 * Opens the Trinkets scene through MovementEntry and adds two small scripts. Strewer and Encore
 * both work through another script on their own scene object, which has to be there.
 */
using Vantor;

namespace ZOLT.Gallery.Movement;

public sealed class TrinketsEntry : MovementEntry
{
    public override string Name => "trinkets";

    public override string Summary => "small scripts for scenes: a sequence, things that spin, face and scatter, a background that pans, fewer pixels";

    protected override string Scene => "Trinkets";
}

/// <summary>Strews copies of a template around its object.</summary>
public sealed class Strewer : Script
{
    public Template Strewn { get; set; } = null!;

    public int Count { get; set; }

    protected override void OnStart()
    {
        for (int i = 0; i < Count; i++)
        {
            SceneObject arm = new("Arm", SceneObject);
            // Spreads the arms evenly round the circle: with a Count of 4 they stand at 0, 90, 180
            // and 270 degrees. A Count of 0 makes none.
            arm.Transform.LocalAngles = new(0, 360f * i / Count, 0);
            SceneObject.GetScript<RandomDeco>()!.RandomTransform(Strewn.Copy(arm));
        }
    }
}

/// <summary>Runs the sequence beside it again and again.</summary>
public sealed class Encore : Script
{
    protected override void OnUpdate() => SceneObject.GetScript<AnimationSequence>()!.Run();
}
