using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Lets a prop of the ring flash in a colour, which fades: when it appears, and whenever it is told to.</summary>
public sealed class TrainingBall : Script
{
    private float alpha = 1;

    public Vector3 color { get; set; } = Vector3.One;

    /// <summary>Shares of the colour a second.</summary>
    public float fadeSpeed { get; set; } = 0.6f;

    /// <summary>Shows the whole colour again.</summary>
    public void ClearColor() => alpha = 1;

    protected override void OnUpdate()
    {
        if (alpha > 0)
        {
            alpha = MathF.Max(0, alpha - (Engine.Time.FrameTime * fadeSpeed));
            SceneObject.GetScript<MeshRenderer>()!.Overrides.SetVector("veil", new Vector4(color, alpha));
        }
    }
}
