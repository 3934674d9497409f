using Vantor;

namespace ZOLT;

/// <summary>Saves an upright picture of the village, without the menu, among the player's files when "ShotVillage" asks for one.</summary>
public sealed class CameraShot : View
{
    public const int Width = 900;
    public const int Height = 1600;

    /// <summary>The picture shows what this one sees.</summary>
    public Camera targetCamera { get; set; } = null!;

    public override void OnMessage(IMessage message) => StartRoutine(Shoot(message.Body as int? ?? 0));

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.SHOT_VILLAGE);
        base.OnCreated();
    }

    private IEnumerator<Wait?> Shoot(int number)
    {
        // Whenever the message came, a whole picture is drawn after this.
        yield return Wait.NextFrame;
        RenderTexture picture = new(Width, Height);
        Camera camera = new SceneObject("Shot", targetCamera.SceneObject).AddScript<Camera>(own =>
            (own.Target, own.FieldOfView, own.Far, own.LayerMask) = (picture, targetCamera.FieldOfView, targetCamera.Far, targetCamera.LayerMask));
        yield return Wait.EndOfFrame;
        camera.SceneObject.Destroy();
        string path = VillageShotManager.GetSnapShotPath(number);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        PngFile.Save(Engine.Renderer.Read(picture), path);
        Engine.Log.Info($"Took village shot to: {path}");
    }
}
