using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>
/// Clouds over a part of a globe that nobody has seen yet. They turn slowly, and part for good when told. Stands like a
/// <see cref="LandmarkModel"/>.
/// </summary>
public sealed class MistBank : Script
{
    private const float PartingSeconds = 1.6f;

    private static readonly Lazy<MeshData> Drawn = new(Draw);

    private float parted;
    private bool isParting;

    /// <summary>Degrees a second.</summary>
    public float Speed { get; set; } = 5;

    /// <summary>The clouds drift apart and are gone a moment later.</summary>
    public void Part() => isParting = true;

    protected override void OnCreated() => SceneObject.AddScript<MeshRenderer>(static renderer =>
        (renderer.Mesh, renderer.SharedMaterial) = (new Mesh(Drawn.Value), new Material(Shaders.Reef)));

    protected override void OnUpdate()
    {
        Transform.LocalRotation *= Angles.ToRotation(0, 0, Speed * Engine.Time.FrameTime);
        if (!isParting)
        {
            return;
        }

        parted += Engine.Time.FrameTime / PartingSeconds;
        float left = 1 - Easing.CubicIn.At(MathF.Min(parted, 1));
        Transform.LocalScale = new Vector3(1 + (0.9f * (1 - left)), 1 + (0.9f * (1 - left)), left);
        if (parted >= 1)
        {
            SceneObject.Active = false;
        }
    }

    private static MeshData Draw()
    {
        ShapePen pen = new(17);
        using (pen.With(gloss: 0, glow: 0.1f))
        {
            for (int i = 0; i < 26; i++)
            {
                float reach = 2.5f * MathF.Sqrt(i / 25f);
                (float sin, float cos) = MathF.SinCos(i * 2.4f);
                float size = 0.92f - (0.13f * reach) + pen.Between(-0.08f, 0.1f);
                pen.Color = Tone.Mix(Tone.Hex("dfe4ff"), Tone.Hex("6f7fd0"), (reach / 2.6f) + pen.Between(-0.12f, 0.12f));
                using (pen.At(sin * reach, cos * reach, 0.5f - (0.11f * reach * reach)))
                using (pen.Stretched(1, 1, 0.7f))
                {
                    pen.Ball(size, 10, 7);
                }
            }
        }

        return pen.Done();
    }
}
