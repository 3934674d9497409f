using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>Bright water behind the shark of a stage, so that a dark one stands out from dark rocks.</summary>
public sealed class StageHalo : SparkleRenderer
{
    public Vector4 Color { get; set; } = new(0.32f, 0.68f, 0.8f, 0.8f);

    public float Size { get; set; } = 6.5f;

    public override void Collect(List<Sparkle> into, float time) => into.Add(new Sparkle(Transform.Position, Size, Color32.FromVector(Color)));

    protected override void OnCreated()
    {
        SharedMaterial = new Material(Shaders.Sparkle);
        base.OnCreated();
    }
}
