using System.Numerics;

namespace Vantor.Desktop;

/// <summary>Blurs pictures in two buffers of one size, first across, then upwards.</summary>
internal sealed class BlurBuffers(int width, int height, ShaderLibrary shaders, ScreenPass screen) : IDisposable
{
    private GpuTarget front = new(width, height, withDepth: false);
    private GpuTarget back = new(width, height, withDepth: false);

    public int Width => width;

    public int Height => height;

    /// <summary>The picture as it is by now.</summary>
    public GpuTarget Result => front;

    /// <summary>Runs a shader over a source; the outcome becomes the picture.</summary>
    public void Pass(GpuProgram program, uint source)
    {
        back.Use();
        program.Use();
        program.SetTexture("scene", source, TextureSlots.Picture);
        screen.Draw(program);
        (front, back) = (back, front);
    }

    /// <param name="reach">How many pixels the samples lie apart.</param>
    public void Spread(float reach)
    {
        GpuProgram blur = shaders.Get("screen", "blur");
        blur.Use();
        blur.Set("along", new Vector2(reach / width, 0));
        Pass(blur, front.Texture);
        blur.Set("along", new Vector2(0, reach / height));
        Pass(blur, front.Texture);
    }

    public void Dispose()
    {
        front.Dispose();
        back.Dispose();
    }
}
