using Vantor;

namespace ZOLT;

/// <summary>Lets sun and storm take turns above the village; below, that is light, gloom and distant lightning.</summary>
/// <remarks>On an object of its own: where the village is not seen, no thunder is heard.</remarks>
public sealed class WeatherSystem : Base
{
    private const float ChangeSeconds = 5;
    private const float FlashLoss = 5;

    private readonly SceneRandom random = new();
    private float timeNow;
    private float gloom;
    private float flash;
    private float nextFlash;

    /// <summary>Seconds between two changes.</summary>
    public float m_timeStep { get; set; } = 30;

    /// <summary>How dark a storm makes the village, from 0 to 1.</summary>
    public float StormGloom { get; set; } = 0.8f;

    public bool IsSunny { get; private set; } = true;

    protected override void OnUpdate()
    {
        float seconds = Engine.Time.FrameTime;
        timeNow += seconds;
        if (timeNow > m_timeStep)
        {
            timeNow = 0;
            IsSunny = !IsSunny;
        }

        gloom = Blend.Towards(gloom, IsSunny ? 0 : StormGloom, seconds / ChangeSeconds);
        flash = Blend.Towards(flash, 0, seconds * FlashLoss * 0.5f);
        Thunder(seconds);
        Engine.Part<VillageLighting>().SetWeather(gloom, flash);
    }

    protected override void OnStart()
    {
        random.Seed(Engine.Random.Range(0, int.MaxValue));
        nextFlash = random.Range(4f, 9f);
    }

    protected override void OnDestroyed() => Engine.Part<VillageLighting>().SetWeather(0, 0);

    private void Thunder(float seconds)
    {
        if (IsSunny || (nextFlash -= seconds) > 0)
        {
            return;
        }

        // Lightning seldom comes alone; the thunder follows the last of it.
        flash = random.Range(0.25f, 0.7f);
        bool flickers = random.Value < 0.5f;
        nextFlash = flickers ? random.Range(0.15f, 0.35f) : random.Range(5f, 14f);
        if (!flickers)
        {
            StartRoutine(DelayFunc(random.Range(0.6f, 1.8f), () => AudioManager.Play("ZOLT_AMB_Thunder_Rnd")));
        }
    }
}
