/*
 * Turns the drawn scene into the finished picture by a chain of screen passes. Apply mixes in the
 * trail, blurs the result, derives halos and shafts from it at a smaller size, and joins all in
 * the "finish" shader. ApplyBackdrop is a separate path that calms and softens the scene, then
 * copies it out. The passes in between draw into BlurBuffers, so useTarget is called only just
 * before the last draw. The trail carries over from one picture to the next; the scene target,
 * shaders and screen pass belong to the caller.
 */
using System.Numerics;
using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>
/// What happens to a picture after its scene is drawn: blur and trails where a camera asks for them, halos around the
/// brightest parts, shafts of light, smooth outlines, vignette and colours.
/// </summary>
internal sealed class SceneEffects(GpuTarget scene, ShaderLibrary shaders, ScreenPass screen, uint grain) : IDisposable
{
    /// <summary>
    /// Halos are worked out at a quarter of each side: 1920 by 1080 becomes 480 by 270.
    /// </summary>
    private const int HaloShare = 4;

    /// <summary>So many steps from its middle lie the outermost samples of the blur.</summary>
    private const float BlurReach = 3.29f;

    private readonly BlurBuffers halos = new(Math.Max(1, scene.Width / HaloShare), Math.Max(1, scene.Height / HaloShare), shaders, screen);
    /// <summary>
    /// These three are made on first need. Blur and trail are freed again once no effect asks for
    /// them, while softened stays until Dispose.
    /// </summary>
    private BlurBuffers? blur;
    private BlurBuffers? softened;
    private BlurBuffers? trail;

    /// <summary>Draws the finished picture into whatever target <paramref name="useTarget"/> chooses.</summary>
    /// <param name="seeThrough">The scene's alpha is its coverage, and the target keeps it.</param>
    public void Apply(
        LightSetting light, DrawingQuality quality, float time, IReadOnlyList<CameraEffect> added, bool seeThrough, Action useTarget)
    {
        // Each pass must replace what its target holds, so neither blending nor a depth test may
        // interfere.
        Rlgl.DisableColorBlend();
        Rlgl.DisableDepthTest();
        // The trail comes first, so the blur softens the old pictures along with the new one, and
        // its own result never feeds back into the trail.
        uint picture = Blurred(WithTrail(scene.Texture, added), added);
        if (quality.Glow)
        {
            DrawHalos(picture, light, time, added.OfType<BloomEffect>().LastOrDefault());
        }

        useTarget();
        // Trail and blur return another texture, so outlines are smoothed only when the scene
        // arrives untouched.
        bool smooth = quality.SmoothEdges && picture == scene.Texture;
        string switches = (quality.Glow ? "GLOW " : "") + (smooth ? "SMOOTH_EDGES " : "") + (seeThrough ? "SEE_THROUGH" : "");
        GpuProgram finish = shaders.Get("screen", "finish", switches);
        finish.Use();
        finish.SetTexture("scene", picture, TextureSlots.Picture);
        finish.SetTexture("halos", halos.Result.Texture, TextureSlots.Second);
        finish.Set("pixel", PixelOf(scene));
        finish.Set("exposure", light.Exposure);
        finish.Set("vignette", light.Vignette);
        finish.Set("saturation", light.Saturation);
        screen.Draw(finish);
    }

    /// <summary>Draws the picture as a backdrop into whatever target <paramref name="useTarget"/> chooses.</summary>
    public void ApplyBackdrop(BackdropEffect backdrop, LightSetting light, Action useTarget)
    {
        Rlgl.DisableColorBlend();
        Rlgl.DisableDepthTest();
        softened ??= new BlurBuffers(scene.Width, scene.Height, shaders, screen);
        GpuProgram calm = shaders.Get("screen", "backdrop");
        calm.Use();
        calm.Set("ceiling", backdrop.Ceiling);
        calm.Set("wash", new Vector4(light.WaterMiddle, backdrop.Wash));
        calm.Set("deep", light.WaterBottom);
        calm.Set("foot", new Vector2(backdrop.Foot, backdrop.Foot + backdrop.FootFade));
        softened.Pass(calm, scene.Texture);
        // Softness counts thousandths of the scene's height, so a backdrop looks alike at any
        // size. Dividing by the reach turns the wanted radius into the step between samples.
        softened.Spread(backdrop.Softness / 1000 * scene.Height / BlurReach);

        useTarget();
        GpuProgram copy = shaders.Get("screen", "copy");
        copy.Use();
        copy.SetTexture("scene", softened.Result.Texture, TextureSlots.Picture);
        screen.Draw(copy);
    }

    public void Dispose()
    {
        halos.Dispose();
        blur?.Dispose();
        softened?.Dispose();
        trail?.Dispose();
    }

    private static Vector2 PixelOf(GpuTarget target) => new(1f / target.Width, 1f / target.Height);

    private uint WithTrail(uint picture, IReadOnlyList<CameraEffect> added)
    {
        // Without such an effect the share is 0; with several the largest counts. The limit of
        // 0.95 lets some of the new picture in, so old ones fade.
        float share = added.OfType<MotionBlurEffect>().Select(effect => Math.Clamp(effect.Amount, 0, 0.95f)).DefaultIfEmpty().Max();
        if (share <= 0)
        {
            // Dropping the buffers also drops the old picture, which would otherwise reappear when
            // the effect returns.
            trail?.Dispose();
            trail = null;
            return picture;
        }

        if (trail is null)
        {
            trail = new BlurBuffers(scene.Width, scene.Height, shaders, screen);
            // The first picture is copied in, so that the mix below has something defined to read
            // as the last one.
            trail.Pass(shaders.Get("screen", "copy"), picture);
        }

        GpuProgram mix = shaders.Get("screen", "trail");
        mix.Use();
        mix.Set("share", share);
        mix.SetTexture("last", trail.Result.Texture, TextureSlots.Second);
        trail.Pass(mix, picture);
        return trail.Result.Texture;
    }

    private uint Blurred(uint picture, IReadOnlyList<CameraEffect> added)
    {
        // The last effect that would do something wins; one with no iterations or no size is
        // passed over.
        BlurEffect? wanted = added.OfType<BlurEffect>().LastOrDefault(effect => effect is { Iterations: > 0, Size: > 0 });
        if (wanted is null)
        {
            blur?.Dispose();
            blur = null;
            return picture;
        }

        // Each halving shifts the sides by one bit: 2 turns 1920 by 1080 into 480 by 270. More
        // than 4 counts as 4, a sixteenth.
        int halvings = Math.Clamp(wanted.Downsampling, 0, 4);
        (int width, int height) = (Math.Max(1, scene.Width >> halvings), Math.Max(1, scene.Height >> halvings));
        // When blur is null, its width compares as different, so the height is not read and new
        // buffers are made.
        if (blur?.Width != width || blur.Height != height)
        {
            blur?.Dispose();
            blur = new BlurBuffers(width, height, shaders, screen);
        }

        blur.Pass(shaders.Get("screen", "copy"), picture);
        for (int i = 0; i < wanted.Iterations; i++)
        {
            // The radius grows evenly up to the full size: size 6 in 3 iterations spreads by 2, 4
            // and 6, each divided by the reach.
            blur.Spread(wanted.Size * (i + 1) / wanted.Iterations / BlurReach);
        }

        return blur.Result.Texture;
    }

    private void DrawHalos(uint picture, LightSetting light, float time, BloomEffect? changed)
    {
        GpuProgram bright = shaders.Get("screen", "bright");
        bright.Use();
        bright.Set("pixel", PixelOf(scene));
        // A camera's bloom effect scales the light's own bloom but replaces the threshold, which
        // is 0.8 without one.
        bright.Set("strength", light.Bloom * (changed?.Intensity ?? 1));
        bright.Set("threshold", changed?.Threshold ?? 0.8f);
        halos.Pass(bright, picture);
        halos.Spread(1);
        halos.Spread(2.2f);

        GpuProgram shafts = shaders.Get("screen", "shafts");
        shafts.Use();
        shafts.SetTexture("grain", grain, TextureSlots.Grain);
        shafts.Set("shaftColor", light.Glare * light.Shafts);
        shafts.Set("source", light.GlarePlace + new Vector2(0, 0.12f));
        shafts.Set("time", time);
        // The shafts take the finished halos as input and leave their result in the same buffers,
        // so the finish shader reads both from one texture.
        halos.Pass(shafts, halos.Result.Texture);
    }
}
