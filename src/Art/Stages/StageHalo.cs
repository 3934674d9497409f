using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>Bright water behind the shark of a stage, so that a dark one stands out from dark rocks.</summary>
public sealed class StageHalo : SparkleRenderer
{
    public Vector4 Color { get; set; } = new(0.15f, 0.55f, 0.85f, 0.5f);

    public float Size { get; set; } = 4;

    public override void Collect(List<Sparkle> into, float time) => into.Add(new Sparkle(Transform.Position, Size, Color32.FromVector(Color)));

    protected override void OnCreated()
    {
        SharedMaterial = new Material(Shaders.Sparkle);
        base.OnCreated();
    }
}
