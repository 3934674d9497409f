namespace Vantor.Desktop;

/// <summary>Where a scene of some size is drawn before its effects are added.</summary>
internal sealed class SceneBuffer(int width, int height, ShaderLibrary shaders, ScreenPass screen, uint grain) : IDisposable
{
    public GpuTarget Target { get; } = new(width, height, withDepth: true);

    public SceneEffects Effects { get; } = new(shaders, screen, grain);

    /// <summary>Number of the last picture that used it.</summary>
    public int LastUse { get; set; }

    public void Dispose()
    {
        Target.Dispose();
        Effects.Dispose();
    }
}
