using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Where a film plays: the waters of a family, past which the camera glides.</summary>
public sealed class FilmPlace : ScenePicture
{
    /// <summary>World units a second.</summary>
    private const float Glide = 0.2f;

    private Transform eye = null!;

    public int Family { get; set; } = 1;

    protected override void OnStart()
    {
        SceneObject scene = Open();
        scene.GetScript<SharkStageBg>()!.Show(Family);
        eye = scene.GetScriptInTree<Camera>()!.Transform;
        eye.LocalPosition -= Vector3.UnitX;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        eye.LocalPosition += Vector3.UnitX * Glide * Engine.Time.FrameTime;
    }
}
