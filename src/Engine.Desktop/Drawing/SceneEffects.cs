using System.Numerics;
using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>
/// What happens to a picture after its scene is drawn: halos around the brightest parts, shafts of light, smooth outlines,
/// vignette and colours.
/// </summary>
internal sealed class SceneEffects(ShaderLibrary shaders, ScreenPass screen, uint grain) : IDisposable
{
    private const int HaloShare = 4;
    private GpuTarget? front;
    private GpuTarget? back;

    /// <summary>Draws the finished picture into whatever target <paramref name="useTarget"/> chooses.</summary>
    /// <param name="sameSize">The target is as large as the scene, so that pixels match.</param>
    /// <param name="seeThrough">The scene's alpha is its coverage, and the target keeps it.</param>
    public void Apply(
        GpuTarget scene, LightSetting light, DrawingQuality quality, float time, bool sameSize, bool seeThrough, Action useTarget)
    {
        Rlgl.DisableColorBlend();
        Rlgl.DisableDepthTest();
        if (quality.Glow)
        {
            DrawHalos(scene, light, time);
        }

        useTarget();
        string switches = (quality.Glow ? "GLOW " : "") + (quality.SmoothEdges && sameSize ? "SMOOTH_EDGES " : "")
            + (seeThrough ? "SEE_THROUGH" : "");
        GpuProgram finish = shaders.Get("screen", "finish", switches);
        finish.Use();
        finish.SetTexture("scene", scene.Texture, TextureSlots.Picture);
        if (quality.Glow)
        {
            finish.SetTexture("halos", front!.Texture, TextureSlots.Second);
        }

        finish.Set("pixel", PixelOf(scene));
        finish.Set("exposure", light.Exposure);
        finish.Set("vignette", light.Vignette);
        finish.Set("saturation", light.Saturation);
        screen.Draw(finish);
    }

    public void Dispose()
    {
        front?.Dispose();
        back?.Dispose();
    }

    private static Vector2 PixelOf(GpuTarget target) => new(1f / target.Width, 1f / target.Height);

    private void DrawHalos(GpuTarget scene, LightSetting light, float time)
    {
        (int width, int height) = (Math.Max(1, scene.Width / HaloShare), Math.Max(1, scene.Height / HaloShare));
        if (front is null || front.Width != width || front.Height != height)
        {
            Dispose();
            front = new GpuTarget(width, height, withDepth: false);
            back = new GpuTarget(width, height, withDepth: false);
        }

        GpuProgram bright = shaders.Get("screen", "bright");
        bright.Use();
        bright.Set("pixel", PixelOf(scene));
        bright.Set("strength", light.Bloom);
        Pass(bright, scene);

        GpuProgram blur = shaders.Get("screen", "blur");
        blur.Use();
        Vector2 pixel = PixelOf(front);
        foreach (float reach in (ReadOnlySpan<float>)[1, 2.2f])
        {
            blur.Set("along", new Vector2(pixel.X * reach, 0));
            Pass(blur, front);
            blur.Set("along", new Vector2(0, pixel.Y * reach));
            Pass(blur, front);
        }

        GpuProgram shafts = shaders.Get("screen", "shafts");
        shafts.Use();
        shafts.SetTexture("grain", grain, TextureSlots.Grain);
        shafts.Set("shaftColor", light.Glare * light.Shafts);
        shafts.Set("source", light.GlarePlace + new Vector2(0, 0.12f));
        shafts.Set("time", time);
        Pass(shafts, front);
    }

    /// <summary>Draws into the back picture, which then comes to the front.</summary>
    private void Pass(GpuProgram program, GpuTarget source)
    {
        back!.Use();
        program.SetTexture("scene", source.Texture, TextureSlots.Picture);
        screen.Draw(program);
        (front, back) = (back, front);
    }
}
