/*
 * Holds the camera, time and light of the current picture and hands them to each program at most
 * once. Begin stores the values and raises a number; Tell compares that number with the one noted
 * on the program and returns early when they match. Begin must therefore come before the first
 * Tell of a picture, and new values reach a program only with the Tell that follows.
 */
using System.Numerics;

namespace Vantor.Desktop;

/// <summary>Tells shaders about the camera and the light of one picture; the file "scene.glsl" lists what they read.</summary>
internal sealed class PictureInputs(uint grain)
{
    private long picture;
    private Matrix4x4 worldToPicture;
    private Vector3 eye;
    private Vector3 forward;
    private Vector2 size;
    private LightSetting light = LightSetting.Day;
    private float time;
    private bool alphaIsCoverage;

    /// <summary>Begins a picture: every program used from now on is told its values once.</summary>
    /// <param name="coverage">Alpha tells what is covered, not how clear the water is.</param>
    public void Begin(Camera camera, LightSetting newLight, Vector2 pictureSize, float newTime, bool coverage)
    {
        picture++;
        // System.Numerics multiplies row vectors from the left, so the view comes first and the
        // projection second.
        worldToPicture = camera.View * camera.Projection;
        eye = camera.Transform.Position;
        forward = camera.Transform.Forward;
        size = pictureSize;
        light = newLight;
        time = newTime;
        alphaIsCoverage = coverage;
    }

    public void Tell(GpuProgram program)
    {
        if (program.KnownPicture == picture)
        {
            return;
        }

        // Uniforms belong to a program and last until changed, so the number is noted on the
        // program rather than here.
        program.KnownPicture = picture;
        program.SetTexture("grain", grain, TextureSlots.Grain);
        program.Set("worldToPicture", worldToPicture);
        program.Set("eye", eye);
        program.Set("forward", forward);
        program.Set("pictureSize", size);
        program.Set("time", time);
        program.Set("patternScale", 1 / light.Scale);
        program.Set("alphaIsCoverage", alphaIsCoverage ? 1 : 0);
        TellWater(program);
        TellFog(program, light.Fog);
        TellLight(program);
    }

    /// <summary>
    /// Squaring approximates the step from display colours to linear light: 0.5 becomes 0.25.
    /// </summary>
    private static Vector3 Linear(Vector3 color) => color * color;

    private void TellWater(GpuProgram program)
    {
        program.Set("waterTop", Linear(light.WaterTop));
        program.Set("waterMiddle", Linear(light.WaterMiddle));
        program.Set("waterBottom", Linear(light.WaterBottom));
        program.Set("glare", light.Glare);
        program.Set("glarePlace", light.GlarePlace);
    }

    private static void TellFog(GpuProgram program, FogSetting fog)
    {
        // Turns the fog's length into a factor: from 10 to 30 gives 1 / 20 = 0.05. The floor of
        // 0.001 keeps it finite when start and end coincide, where it is 1000.
        float share = 1 / MathF.Max(fog.End - fog.Start, 0.001f);
        program.Set("fogDistance", new Vector4(fog.Start, fog.Rate, share, fog.On ? 1 : 0));
        program.Set("fogPlaces", new Vector4(fog.BelowHeight, fog.BelowRate, fog.BehindRate, 0));
        program.Set("fogSlope", new Vector2(fog.FrontDistance, fog.FrontSlope));
    }

    private void TellLight(GpuProgram program)
    {
        Vector3 towardsSun = Vector3.Normalize(light.TowardsSun);
        program.Set("sunColor", light.Sun);
        program.Set("towardsSun", towardsSun);
        // The reversed forward direction stands for the way to the eye, so one halfway vector
        // serves the whole picture instead of one for each pixel.
        program.Set("halfwayToSun", Vector3.Normalize(towardsSun - forward));
        program.Set("skyColor", light.Sky);
        program.Set("groundColor", light.Ground);
        program.Set("shadowColor", light.Shadow);
        program.Set("rimColor", light.Rim);
        program.Set("caustics", light.Caustics);
        // The remainder keeps the drift below one whole turn: at time 100 the first part is 1.7 %
        // 1 = 0.7. Small numbers stay precise in a long game.
        program.Set("causticDrift", new Vector2(time * 0.017f % 1, time * 0.009f % 1));
        program.Set("lampStrength", light.Lamps);
        program.Set("windowStrength", light.Windows);
        program.Set("livingGlow", light.LivingGlow);
        program.Set("skinFill", light.SkinFill);
        program.Set("backLightColor", light.BackLight);
        // The fourth part carries the reach squared, which can be compared with a squared distance
        // without a root.
        program.Set("backLightPlace", new Vector4(light.BackLightPosition, light.BackLightReach * light.BackLightReach));
    }
}
