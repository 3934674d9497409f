using System.Numerics;
using Vantor;
using ZOLT.Art;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Sets the village up: its managers in their order, its reef, its camera, its pages.</summary>
public sealed class VillageSceneInit : UIPageInit, ISceneContent
{
    private const float TransitionSeconds = 15;
    private const float StepSeconds = 0.0333f;

    private float fixedDeltaTime;

    public Camera MainCamera { get; set; } = null!;

    /// <summary>Shown over the dive from the surface.</summary>
    public Template? ScenesTransitionCanvas { get; set; }

    /// <summary>The camera's way down. It leads from the surface to where the camera starts, however deep that is.</summary>
    public PathMover? Intro { get; set; }

    /// <summary>Knows the way down of players who are new.</summary>
    public VillageCameraTutorialIntroHelper? FirstIntro { get; set; }

    /// <summary>The world above the water.</summary>
    public SeascapeClass Seascape { get; set; } = null!;

    /// <summary>The divers and submarines that come.</summary>
    public PreyTable Prey { get; set; } = null!;

    /// <summary>The village's scenery, as the player has opened it.</summary>
    public VillageReef Reef { get; private set; } = null!;

    bool ISceneContent.IsReady => Reef.IsReady;

    private VillageMemory Memory => Engine.Part<VillageMemory>();

    protected override void OnCreated()
    {
        base.OnCreated();
        Engine.Part<GameArt>();
        BuildReef();
        PrepareIntro();
        foreach (string key in StartUpManagers.OfVillage)
        {
            facade.AddManager(key, global: false);
        }

        CameraManager?.RegistCamera(MainCamera);
        MainCamera.Enabled = true;
        InitPageManager();
        ClanManager.RefreshClubMessages();
        facade.TellBus(GameplayBusMVCCommand_Trigger.eTriggerType.BUILDING_EDIT_STATE_UPDATE, new GameplayBusTriggerBuildingEditStateParam());
        VillageSettings.Instance.Village.maxSceneSharkCount = QualityManager.Instance.m_sharkMaxCount;
        new SceneObject("Creatures", Engine.Objects.Find(VillageSharkManager.SceneRoot)).AddScript<FrogmanAndSharkManager>(life =>
        {
            life.Reef = Reef;
            life.Prey = Prey;
        });
        StartRoutine(NewsOfTheDay.InitLoginReward(this));
        if (!Memory.SessionStarted)
        {
            Memory.SessionStarted = true;
            ProsperityChoices.Offer(facade);
            NewsOfTheDay.OnSessionStarted();
        }

        fixedDeltaTime = Engine.Time.FixedStep;
        Engine.Time.FixedStep = StepSeconds;
        StartUpManagers.Add(facade, StartUpManagers.WithVillage);
    }

    protected override void OnStart()
    {
        base.OnStart();
        SocialBindManager.StartBindFlow(null, forceAuthenticate: false);
    }

    protected override void OnDestroyed()
    {
        Engine.Time.FixedStep = fixedDeltaTime;
        base.OnDestroyed();
    }

    /// <summary>The path is written in hundredths of the way up; heights stretch with the depth of the village.</summary>
    private void PrepareIntro()
    {
        if (!CameraManager.IntroFinish && FirstIntro?.ChoosePath() is { } firstWay)
        {
            Intro = firstWay;
            MainCamera.SceneObject.GetScript<VillageFreeCamera>()?.introAnim = firstWay;
        }

        if (CameraManager.IntroFinish || !Intro.Alive() || !Seascape.Alive())
        {
            Seascape.OrNull()?.SceneObject.Destroy();
            return;
        }

        Reef.WaterSurface = Seascape.Transform.Position.Y;
        Vector3 start = MainCamera.Transform.Position;
        Intro.Transform.Position = start;
        Intro.Transform.LocalScale = new Vector3(1, (Seascape.Transform.Position.Y - start.Y) / 100, 1);
        StartRoutine(ShowTransition());
    }

    private IEnumerator<Wait?> ShowTransition()
    {
        yield return Wait.Until(() => LoadingPageManager.Of(Engine).Page is null);
        ScenesTransitionCanvas?.Copy().Destroy(TransitionSeconds);
    }

    /// <summary>The reef stands before any manager looks for it, and the camera before the reef.</summary>
    private void BuildReef()
    {
        int open = Math.Clamp(DataManager.PlayerStatus?.UnlockedProgress ?? 1, 1, ReefPlan.Areas.Count);
        Reef = new SceneObject("Reef", SceneObject.Parent).AddScript<VillageReef>(reef =>
        {
            reef.OpenAreas = open;
            reef.SetBuildings(BuiltView.SpotsOf(DataManager.Buildings?.GetAll() ?? []));
        });
        VillageCameraArea area = new SceneObject("Camera area", SceneObject.Parent).AddScript<VillageCameraArea>(a =>
        {
            a.Reef = Reef;
            a.LowestBuilding = (DataManager.Buildings?.GetAll() ?? [])
                .Where(static building => !building.IsLocked() && building.Type != (int)BuildingType.DECORATION)
                .Select(static building => building.Position.y).DefaultIfEmpty().Min();
        });
        MainCamera.FieldOfView = VillageView.FieldOfView;
        MainCamera.Transform.Rotation = Angles.ToRotation(VillageView.Tilt, 0, 0);
        MainCamera.Transform.Position = area.StartPoint - (MainCamera.Transform.Forward * VillageView.Distance);

        // Sharks gather where the player looks, and they come before the dive has ended.
        if (Memory.ViewedPoint == Vector3.Zero)
        {
            Memory.ViewedPoint = area.StartPoint;
        }
    }
}
