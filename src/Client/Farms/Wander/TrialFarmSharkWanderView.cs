using System.Numerics;
using Vantor;
using ZOLT.Art.Sharks;
using ZOLT.Client;
using static ZOLT.TrialFarmSharkWanderView.eState;

namespace ZOLT;

/// <summary>
/// The living scene of a farm: the player's sharks swim over their land, and every few seconds they eat, fight or hunt. Pages
/// order a dive or a hunt.
/// </summary>
/// <remarks>
/// An order first brings all sharks to their places; what was ordered begins when they are there. Only one thing happens at a
/// time, and whatever happens ends in <see cref="eState.WANDERING"/>.
/// </remarks>
public sealed class TrialFarmSharkWanderView : View
{
    private const float LightFade = 1.2f;

    /// <summary>The water hides more and more without end; after so many of its depths nothing is left to see.</summary>
    private const float FogDepths = 3;

    private readonly Dictionary<eState, TrialFarmSharkWanderBehavior> behaviors = [];
    private readonly List<SceneObject> anchors = [];
    private Routine? load;
    private Routine? launch;
    private LightSetting? light;

    /// <summary>What the scene is at. The first numbers are its own, the others those of what sharks do.</summary>
    public enum eState
    {
        IDLE = 0,
        INITIALIZING = 1,
        LOADING_SHARK_RES = 2,
        WANDERING = 3,
        FEEDING = 4,
        BATTLE = 5,
        DIVING = 6,
        BOOST = 7,
        BOOST_FULL_FLOCK = 8,
        DESTROYED = 9,
    }

    public TrialFarmSharkWanderSceneConfig VisualConfig { get; set; } = null!;

    public TrialFarmSharkWanderSceneBackgroundSlider BackgroundSlider { get; set; } = null!;

    public TrialFarmSharkWanderSceneBackgroundDive BackgroundDive { get; set; } = null!;

    /// <summary>Holds all that swims. Places of the settings count from here.</summary>
    public SceneObject SceneContainer { get; set; } = null!;

    public TrialFarmSharkWanderScreenHintController ScreenHintController { get; set; } = null!;

    public TrialFarmWanderSpaceTransformation SpaceTransformation { get; set; } = null!;

    public BattleCameraShake CameraShake { get; set; } = null!;

    [NotAuthored]
    public List<TrialFarmSharkVisual> SharkVisuals { get; private set; } = [];

    public TrialFarmWanderSceneData WanderData => VisualConfig.CurrentWanderData;

    public eState State
    {
        get;
        private set
        {
            field = value;
            if (VisualConfig.CurrentView == this)
            {
                VisualConfig.CurrentWanderData.State = value;
            }
        }
    }

    /// <summary>The sharks or the land have changed: the team dives to where it works from now on.</summary>
    public void RefreshWanderData()
    {
        if (SceneObject.IsActive)
        {
            LaunchBehaivor(DIVING, force: true);
        }
    }

    /// <param name="force">Also while something else happens, which then runs fast until its end.</param>
    public void LaunchBehaivor(eState behaivor, bool force)
    {
        if (force || State == WANDERING)
        {
            launch?.Stop();
            launch = StartRoutine(OnLaunchBehaivor(behaivor));
        }
    }

    /// <summary>Brings the sharks of the present data to their places.</summary>
    /// <param name="skipSharkAni">They are there at once.</param>
    public void LoadWanderData(bool intro, bool skipSharkAni)
    {
        Engine.Time.Scale = 1;
        foreach (TrialFarmSharkWanderBehavior behavior in behaviors.Values)
        {
            behavior.Clear();
        }

        GenerateSharks(WANDERING, intro, skipSharkAni);

        // The new depth is what a dive ends with.
        if (!VisualConfig.IsDiveDeeperOrdered)
        {
            UpdateBackground();
        }
    }

    /// <summary>Hands over the present sharks: they stay in the scene when new ones come.</summary>
    public List<TrialFarmSharkVisual> ReleaseSharks()
    {
        List<TrialFarmSharkVisual> released = SharkVisuals;
        SharkVisuals = [];
        return released;
    }

    /// <param name="feature">What the scene is at when all sharks are there.</param>
    public void GenerateSharks(eState feature, bool intro, bool skipSharkAni)
    {
        load?.Stop();
        load = StartRoutine(LoadSharks(feature, intro, skipSharkAni));
    }

    /// <summary>Shows the land at its present depth.</summary>
    public void UpdateBackground()
    {
        BackgroundSlider.Speed = VisualConfig.LandmarkBackgroundSpeed;
        if (VisualConfig.FindLevel(WanderData.SectionId, WanderData.Level) is { } level)
        {
            BackgroundSlider.Load(level.Backgrounds, level.BackgoundVFX, Vector3.Lerp(level.BackgroundColor, level.FogColor, 0.6f));
            StartRoutine(FadeLight(LightOf(level)));
        }
    }

    public void ShakeCamera() => CameraShake.StartShake(new(VisualConfig.FeedCameraShakeConfig), activeMotionBlur: true);

    public Vector2 ConvertWanderSpacePosToScreenPos(Vector3 position) => SpaceTransformation.ConvertWanderSpacePosToScreenPos(position);

    /// <summary>One of the things that sharks do by themselves, by their weights.</summary>
    /// <returns><see cref="eState.IDLE"/> when they do nothing.</returns>
    public eState GetRandomGameplayBehavior()
    {
        List<TrialFarmSharkWanderBehaviorWeightConfigStateItem> all = VisualConfig.BehaivorWeight!.Behaivors;
        int place = Engine.Random.Range(0, all.Sum(static item => item.Weight));
        return all.Find(item => (place -= item.Weight) < 0)?.BehaivorType ?? IDLE;
    }

    /// <summary>What sharks did has come to its end.</summary>
    internal void OnBehaviorFinished() => State = WANDERING;

    /// <remarks>The last land may still wait for its dive: that ends with it.</remarks>
    protected override void OnStart()
    {
        (VisualConfig.CurrentView, VisualConfig.IsDiveDeeperOrdered) = (this, false);
        State = INITIALIZING;
        foreach (TrialFarmSharkWanderMemberLocation member in VisualConfig.Members)
        {
            SceneObject anchor = new("Anchor", SceneContainer);
            anchor.Transform.LocalPosition = member.Place;
            anchor.Transform.LocalAngles = new Vector3(0, 90 + member.Turn, 0);
            anchors.Add(anchor);
        }

        Add<TrialFarmSharkWanderBehavior_FEEDING>(FEEDING);
        Add<TrialFarmSharkWanderBehavior_BATTLE>(BATTLE);
        Add<TrialFarmSharkWanderBehavior_DIVE>(DIVING);
        Add<TrialFarmSharkWanderBehavior_BOOST>(BOOST);
        Add<TrialFarmSharkWanderBehavior_BOOST_FULL_FLOCK>(BOOST_FULL_FLOCK);
        LoadWanderData(intro: true, skipSharkAni: false);
        StartRoutine(Live());
    }

    /// <remarks>A newer scene may live already: what the pages ordered is meant for that one.</remarks>
    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (VisualConfig.CurrentView == this)
        {
            Engine.Time.Scale = 1;
            (VisualConfig.IsBoostOrdered, VisualConfig.IsDiveDeeperOrdered) = (false, false);
            VisualConfig.BoostConfig?.ResetProgress();
            State = DESTROYED;
            VisualConfig.CurrentView = null;
        }
    }

    private LightSetting LightOf(TrialFarmSharkWanderSceneLandmarkLevelConfig level) => Art.StageLight.SharkPage with
    {
        WaterTop = Vector3.Lerp(level.BackgroundColor, Vector3.One, 0.12f),
        WaterMiddle = Vector3.Lerp(level.BackgroundColor, level.FogColor, 0.5f),
        WaterBottom = level.FogColor,
        Sun = new Vector3(1.2f, 1.06f, 0.82f) * (0.5f + (0.5f * Brightness(level.BackgroundColor))),
        Caustics = 0.6f,
        Fog = new FogSetting { Start = VisualConfig.FogStartDist, Rate = FogDepths / (VisualConfig.FogEndDist - VisualConfig.FogStartDist) },
        BackLight = default,
        Shafts = 0.7f,
        GlarePlace = new Vector2(0.36f, 1.04f),
    };

    private static float Brightness(Vector3 color) => Vector3.Dot(color, new Vector3(0.3f, 0.6f, 0.1f));

    private void Add<T>(eState kind)
        where T : TrialFarmSharkWanderBehavior, new() => behaviors.Add(kind, SceneObject.AddScript<T>(behavior => behavior.Init(this)));

    private IEnumerator<Wait?> Live()
    {
        while (true)
        {
            yield return Wait.Until(() => State == WANDERING);
            Vector2 range = VisualConfig.BehaivorTriggerDelay;
            yield return Wait.Seconds(VisualConfig.IsDiveDeeperOrdered ? VisualConfig.Dive.DiveLaunchDelay
                : VisualConfig.IsBoostOrdered ? 0
                : Engine.Random.Range(range));
            eState kind = VisualConfig.IsDiveDeeperOrdered ? DIVING : VisualConfig.IsBoostOrdered ? BOOST : GetRandomGameplayBehavior();
            if (State == WANDERING && behaviors.ContainsKey(kind))
            {
                LaunchBehaivor(kind, force: false);
            }

            yield return null;
        }
    }

    private IEnumerator<Wait?> OnLaunchBehaivor(eState behaivor)
    {
        bool isNewOrder = (behaivor == BOOST && !VisualConfig.IsBoostOrdered) || (behaivor == DIVING && !VisualConfig.IsDiveDeeperOrdered);
        if (isNewOrder)
        {
            VisualConfig.IsBoostOrdered |= behaivor == BOOST;
            VisualConfig.IsDiveDeeperOrdered |= behaivor == DIVING;
            if (State is not (INITIALIZING or LOADING_SHARK_RES))
            {
                LoadWanderData(intro: true, skipSharkAni: true);
            }

            yield return null;
        }

        // Those orders stand: they are carried out as soon as the sharks are at their places.
        if (State is INITIALIZING or LOADING_SHARK_RES or IDLE or DIVING)
        {
            yield break;
        }

        if (State != WANDERING)
        {
            Engine.Time.Scale = VisualConfig.SkipBehaviorSpeedFactor;
            yield return Wait.Until(() => State == WANDERING);
        }

        Engine.Time.Scale = 1;
        State = VisualConfig.IsDiveDeeperOrdered ? DIVING : VisualConfig.IsBoostOrdered ? BOOST : behaivor;
        (VisualConfig.IsBoostOrdered, VisualConfig.IsDiveDeeperOrdered) = (false, false);
        behaviors[State].LaunchBehaivor();
    }

    private IEnumerator<Wait?> LoadSharks(eState feature, bool intro, bool skipSharkAni)
    {
        State = LOADING_SHARK_RES;
        SharkVisuals.ForEach(static shark => shark.SceneObject.Destroy());
        SharkVisuals = [];
        if (intro && VisualConfig.WanderIntroVFX is { } effect)
        {
            effect.Copy(SceneContainer).Destroy(VisualConfig.WanderIntroVFXLifeTime);
        }

        List<TrialFarmWanderSceneSharkData> remaining = [.. WanderData.Sharks];
        while (remaining.Count > 0 && SharkVisuals.Count < anchors.Count)
        {
            TrialFarmWanderSceneSharkData next = Engine.Random.Pick(remaining);
            remaining.Remove(next);
            int place = SharkVisuals.Count;
            if (DataManager.Breeds.Find<Breed>(next.BreedId) is not { } breed
                || TrialFarmSharkVisual.Create(SceneContainer, LookOf(breed, next.Skin, place), VisualConfig.Members[place].Length) is not { } shark)
            {
                continue;
            }

            shark.m_wanderAnchor = anchors[place];
            SharkVisuals.Add(shark);
            Routine entry = shark.StartRoutine(shark.EnterScene(VisualConfig.WanderIntroFrom, VisualConfig.WanderIntroSpeed, skipSharkAni));
            if (!skipSharkAni)
            {
                yield return entry;
            }
        }

        State = INITIALIZING;
        yield return null;
        State = feature;
    }

    /// <summary>Those in the distance need fewer points.</summary>
    private static SharkVisual LookOf(Breed breed, string skin, int place) =>
        new(breed.VisualId, place < 2 ? SharkQuality.High : SharkQuality.Mid, Skin: skin);

    private IEnumerator<Wait?> FadeLight(LightSetting wanted)
    {
        Camera camera = SpaceTransformation.WanderSpaceCamera;
        LightSetting from = light ?? wanted;
        light = wanted;
        for (float passed = 0; passed < LightFade && light == wanted && from != wanted; passed += Engine.Time.FrameTime)
        {
            camera.Light = LightSetting.Blend(from, wanted, passed / LightFade);
            yield return null;
        }

        camera.Light = light;
    }
}
