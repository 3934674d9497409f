using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT;

/// <summary>The world above the village, seen at the beginning of the dive. The camera's way down ends it.</summary>
public sealed class SeascapeClass : Base
{
    private const float SplashDistance = 14;

    private DayAndNightManager? day;
    private bool isAbove;

    /// <summary>The scene's camera. It is above while it is higher than the water.</summary>
    public Camera? Viewer { get; set; }

    /// <summary>The light above the surface by day.</summary>
    public LightSetting DayLook { get; set; } = new();

    public LightSetting NightLook { get; set; } = new();

    private VillageLighting Lighting => Engine.Part<VillageLighting>();

    public override void ManageLateUpdate()
    {
        if (CameraManager.IntroFinish)
        {
            // Nobody comes up again before the next start of the game.
            SceneObject.Destroy();
            return;
        }

        bool above = Viewer.OrNull()?.Transform.Position.Y > Transform.Position.Y;
        if (above || isAbove)
        {
            // Anew in every frame, for day may be breaking.
            Lighting.Above = above ? Look() : null;
        }

        if (isAbove && !above)
        {
            Splash();
            SceneObject.GetScript<SeaSurface>()!.Hide();
        }

        isAbove = above;
    }

    protected override void OnCreated()
    {
        day = DayAndNightManager.Instance;
        SceneObject.AddScript<SeaSurface>();
        isAbove = true;
        Lighting.Above = Look();
    }

    protected override void OnStart() => RegisterLateUpdateScript();

    protected override void OnDestroyed() => Lighting.Above = null;

    /// <summary>The colours of the hour, as the sky has them.</summary>
    private LightSetting Look()
    {
        DaySlotData hour = day?.Look ?? new DaySlotData();
        LightSetting light = LightSetting.Blend(DayLook, NightLook, day is { m_DebugMode: false } ? day.Emissive : hour.m_EmissiveMask);
        return light with
        {
            Sun = light.Sun * hour.SunTint,
            WaterMiddle = Vector3.Min(light.WaterMiddle * Vector3.Lerp(Vector3.One, hour.WaterMiddleTint, 0.35f), Vector3.One),
            WaterBottom = Vector3.Min(light.WaterBottom * Vector3.Lerp(Vector3.One, hour.GlareTint, 0.5f), Vector3.One),
        };
    }

    private void Splash()
    {
        Camera viewer = Viewer!;
        Engine.Assets.Load<Template>("village/effects/Splash")
            ?.Copy(viewer.SceneObject, viewer.Transform.Position + (viewer.Transform.Forward * SplashDistance), viewer.Transform.Rotation).Destroy(3);
    }
}
