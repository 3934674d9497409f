using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Shows a stage in the part of the screen that its page leaves free, and hides the scene behind it.</summary>
/// <remarks>The picture slides up as a whole, as through a lens that is moved: nothing is distorted while a page grows.</remarks>
public sealed class StageCamera : Script
{
    private const float Pull = 9;

    private readonly List<Camera> hidden = [];
    private float shift = -1;

    /// <summary>The light of the stage; its places count from the stage's middle.</summary>
    public LightSetting Light { get; set; } = Art.StageLight.SharkPage;

    public Camera Camera => SceneObject.GetScript<Camera>()!;

    /// <summary>Lights the stage in another way.</summary>
    public void Shine(LightSetting light)
    {
        Vector3 middle = SceneObject.Parent?.Transform.Position ?? default;
        Camera.Light = light with { BackLightPosition = light.BackLightPosition + middle };
    }

    protected override void OnCreated() => Shine(Light);

    protected override void OnLateUpdate()
    {
        float wanted = Engine.Part<StageWindow>().CoveredBelow;
        shift = shift < 0 ? wanted : float.Lerp(shift, wanted, 1 - MathF.Exp(-Pull * Engine.Time.RealFrameTime));
        Camera.ResetProjection();
        Camera.Projection *= Matrix4x4.CreateTranslation(0, shift, 0);
        HideOthers();
    }

    protected override void OnDisabled()
    {
        hidden.ForEach(static camera => camera.Covered = false);
        hidden.Clear();
        shift = -1;
    }

    /// <summary>A dialog that closes uncovers all cameras, so this is renewed each frame.</summary>
    private void HideOthers()
    {
        foreach (Camera other in Engine.Part<DrawingWorld>().Cameras)
        {
            if (other != Camera && other is { Target: null, Covered: false } && other.Depth < Camera.Depth)
            {
                other.Covered = true;
                hidden.Add(other);
            }
        }
    }
}
