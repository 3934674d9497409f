using System.Numerics;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Vantor;
using ZOLT.OTA;

namespace ZOLT;

/// <summary>For those who light a stage: writes the fog and the ambient light of the camera beside it into a file when it starts.</summary>
public sealed class SharkStageBackgroundRenderSetting : Script
{
    private const int ThreeColours = 1;
    private const int ProbeSize = 27;

    /// <summary>The file's place in the data folder.</summary>
    public static string PathOf(string sceneName) => Path.Combine("BundleAssets", "Art", "Prefabs", "FeedSceneRenderSetting", sceneName + ".json");

    /// <remarks>Our light has no flares, halos or probe: they are written as nothing.</remarks>
    public static JObject Describe(LightSetting light) => new()
    {
        ["fogColor"] = Colour(light.WaterMiddle),
        ["fogMode"] = light.Fog.Curve switch { FogCurve.Linear => 1, FogCurve.Exponential => 2, _ => 3 },
        ["fogStartDistance"] = light.Fog.Start,
        ["fogEndDistance"] = light.Fog.End,
        ["fogDensity"] = light.Fog.Rate,
        ["flareFadeSpeed"] = 0,
        ["haloStrength"] = 0,
        ["flareStrength"] = 0,
        ["fog"] = light.Fog.On,
        ["cameraFOV"] = 0,
        ["ambientEquatorColor"] = Colour((light.Sky + light.Ground) / 2),
        ["ambientGroundColor"] = Colour(light.Ground),
        ["ambientIntensity"] = light.Exposure,
        ["ambientLight"] = Colour(light.Sky),
        ["ambientMode"] = ThreeColours,
        ["ambientProbe"] = new JObject { ["coefficients"] = new JArray(new float[ProbeSize]) },
        ["ambientSkyColor"] = Colour(light.Sky),
    };

    protected override void OnStart() => FileManager.WriteAllText(
        Path.Combine(Engine.Platform.Directories.Persistent, PathOf(Engine.Scenes.Current)),
        Describe(SceneObject.GetScript<Camera>()?.Light ?? Art.StageLight.SharkPage).ToString(Formatting.Indented));

    private static JObject Colour(Vector3 colour) => new() { ["r"] = colour.X, ["g"] = colour.Y, ["b"] = colour.Z, ["a"] = 1 };
}
