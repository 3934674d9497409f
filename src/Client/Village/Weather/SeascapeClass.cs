using Vantor;
using ZOLT.Art;

namespace ZOLT;

/// <summary>The world above the village, seen at the beginning of the dive. The camera's way down ends it.</summary>
public sealed class SeascapeClass : Base
{
    private const float SplashDistance = 14;

    private LightSetting look = new();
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
            Lighting.Above = above ? look : null;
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
        SceneObject.AddScript<SeaSurface>();
        isAbove = true;
        look = DayLook;
        if (DayAndNightManager.Instance is { } day)
        {
            look = ToLight(day.LookBefore);
            StartRoutine(LerpColorToSeascape(look, ToLight(day.Look), day.TIMELENGTH));
        }

        Lighting.Above = look;
    }

    protected override void OnStart() => RegisterLateUpdateScript();

    protected override void OnDestroyed() => Lighting.Above = null;

    private IEnumerator<Wait?> LerpColorToSeascape(LightSetting from, LightSetting to, float length)
    {
        yield return Wait.Over(length, Easing.Linear, share => look = LightSetting.Blend(from, to, share));
    }

    /// <summary>The colours of an hour, as the sky has them.</summary>
    private LightSetting ToLight(DaySlotData hour)
    {
        LightSetting light = LightSetting.Blend(DayLook, NightLook, hour.m_EmissiveMask);
        return light with { Sun = light.Sun * hour.SunTint };
    }

    private void Splash()
    {
        Camera viewer = Viewer!;
        Engine.Assets.Load<Template>("village/effects/Splash")
            ?.Copy(viewer.SceneObject, viewer.Transform.Position + (viewer.Transform.Forward * SplashDistance), viewer.Transform.Rotation).Destroy(3);
    }
}
