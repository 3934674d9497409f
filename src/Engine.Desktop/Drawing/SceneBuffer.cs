namespace Vantor.Desktop;

/// <summary>Where a scene of some size is drawn before its effects are added.</summary>
internal sealed class SceneBuffer : IDisposable
{
    public SceneBuffer(int width, int height, ShaderLibrary shaders, ScreenPass screen, uint grain)
    {
        Target = new GpuTarget(width, height, withDepth: true);
        Effects = new SceneEffects(Target, shaders, screen, grain);
    }

    public GpuTarget Target { get; }

    public SceneEffects Effects { get; }

    /// <summary>The cameras whose picture it holds, before effects.</summary>
    public IReadOnlyList<Camera> Cameras { get; set; } = [];

    /// <summary>Number of the last picture that used it.</summary>
    public int LastUse { get; set; }

    public void Dispose()
    {
        Effects.Dispose();
        Target.Dispose();
    }
}
