namespace Vantor;

/// <summary>Draws nothing, but finds out what every camera would see. Pictures read back from it are opaque and dark.</summary>
public sealed class HeadlessRenderer : IRenderer
{
    private readonly DrawList list = new();
    private GameEngine? drawn;

    public void Render(GameEngine engine)
    {
        drawn = engine;
        DrawingWorld world = engine.Part<DrawingWorld>();
        world.TakeGrabs();
        foreach (Camera camera in world.TakeCameras())
        {
            list.Fill(camera, world.Renderers);
        }
    }

    public void Present()
    {
    }

    public Picture Read(RenderTexture? source)
    {
        IWindow? window = drawn?.Platform.Window;
        Picture picture = new(source?.Width ?? window?.Width ?? 1, source?.Height ?? window?.Height ?? 1);
        Array.Fill(picture.Pixels, new Color32(0, 0, 0));
        return picture;
    }
}
