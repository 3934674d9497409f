using System.Numerics;
using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.Art;
using ZOLT.Client;
using ZOLT.GameAction.ReefRequest;
using ZOLT.GameAction.SeaAnimalInteraction;

namespace ZOLT;

/// <summary>All that swims in the village: it brings the player's sharks and sea animals, and the divers that they hunt.</summary>
public sealed class FrogmanAndSharkManager : Base
{
    /// <summary>Sharks that hunt together keep so far apart.</summary>
    public const float SharkOverlapDistance = 9;

    private const string Cheer = "FeelGreat";
    private const float CheerSeconds = 1.6f;
    private const float RoofHeight = 3.5f * ReefPlan.CellSize;

    private readonly List<BuildingTrackerInfo> buildingTrackerList = [];
    private readonly SceneRandom random = new();
    private SharkPlacement sharks = null!;
    private PreySpawner prey = null!;
    private SwimLanes lanes = new(1);
    private int openAreas = 1;
    private bool reefRequestViewInited;
    private bool isPopulated;

    /// <summary>The one of the village that is open, or null.</summary>
    public static FrogmanAndSharkManager? Instance => GameEngine.Current.Part<VillageMemory>().Life.OrNull();

    public VillageReef Reef { get; set; } = null!;

    /// <summary>What this village's divers and submarines are.</summary>
    public PreyTable? Prey { get; set; }

    /// <summary>Everything that can be hunted.</summary>
    public List<BalanceBaseClass> m_BalanceList { get; } = [];

    public List<SharkInScene> m_SharkListinScene { get; } = [];

    /// <summary>All large animals: they keep clear of each other.</summary>
    public List<Transform> Swimmers { get; } = [];

    public SeaAnimalPlacement SeaAnimals { get; private set; } = null!;

    public VillageAnchors Anchors { get; private set; } = null!;

    public SwimLanes Lanes
    {
        get
        {
            if (Reef.Alive() && Reef.OpenAreas != openAreas)
            {
                openAreas = Reef.OpenAreas;
                lanes = new SwimLanes(openAreas);
                Anchors.Extend(lanes);
            }

            return lanes;
        }
    }

    /// <summary>A building calls for the player; sharks come and wait there.</summary>
    public void AddBuildingTrackerInfo(BuildingTrackerInfo info)
    {
        if (!buildingTrackerList.Contains(info))
        {
            buildingTrackerList.Add(info);
        }

        buildingTrackerList.RemoveAll(static tracker => !tracker.transform.Alive());
    }

    public void RemoveBuildingTrackerInfo(BuildingTrackerInfo info)
    {
        info.state = BuildingState.None;
        buildingTrackerList.Remove(info);
    }

    /// <summary>The player has come to a building: the sharks that waited there cheer.</summary>
    public void SendMessageToManagerClass(BuildingTrackerInfo info)
    {
        RemoveBuildingTrackerInfo(info);
        foreach (SharkInScene shark in m_SharkListinScene.Where(s => s.Alive() && s.m_orginalTrackingTransform == info.transform))
        {
            shark.FocusOnBuilding = false;
            shark.PlayAnimationWithBlockBehaviour(Cheer, CheerSeconds);
            shark.RandomOffsetFromTracker();
        }
    }

    /// <summary>One of the buildings that call, or null.</summary>
    public SceneObject? PickBuilding(SceneRandom chance)
    {
        buildingTrackerList.RemoveAll(static tracker => !tracker.transform.Alive());
        return buildingTrackerList.Count == 0 ? null : chance.Pick(buildingTrackerList).transform;
    }

    /// <summary>Where to swim to be near a place; at buildings that is above the roof.</summary>
    public Vector3 PlaceNear(SceneObject tracker, bool isBuilding)
    {
        Vector3 place = tracker.Transform.Position;
        return isBuilding ? SwimLanes.PointOn(Lanes.LaneAt(place.Y + RoofHeight), place.X) : place;
    }

    /// <inheritdoc cref="SharkPlacement.BringNewborn"/>
    public void BringNewborn(FishData fish, Vector3 nest) => sharks.BringNewborn(fish, nest);

    /// <summary>A shark that lives in the village joins those that swim there.</summary>
    public void SpawnOneShark(FishData fish, Vector3 place, SceneObject tracking) => sharks.SpawnOneShark(fish, place, tracking);

    /// <summary>Divers leave a submarine that sinks.</summary>
    public void SubmarineSpawnFrogman(int count, Vector3 place) => prey.SubmarineSpawnFrogman(count, place);

    public override void ManageLateUpdate()
    {
        if (SceneSwitchManager.GetCurrentScene() != SceneType.VILLAGE)
        {
            return;
        }

        Populate();
        if (DataManager.Fishes is not { } fishes || fishes.GetAll().Count == 0)
        {
            return;
        }

        m_BalanceList.RemoveAll(static creature => !creature.Alive());
        sharks.BringNew(fishes);
        prey.Update(Engine.Time.FrameTime);
    }

    protected override void OnCreated()
    {
        Engine.Part<VillageMemory>().Life = this;
        openAreas = Reef.OpenAreas;
        lanes = new SwimLanes(openAreas);
        Anchors = new VillageAnchors(new SceneObject("Anchors", SceneObject), lanes);
        new SceneObject("Wall", SceneObject).AddScript<VillageObstacle>();
        random.Seed(Engine.Platform.Clock.GetLocalNow().Second);
        sharks = new SharkPlacement(this, random);
        prey = new PreySpawner(this, random);
        SeaAnimals = new SeaAnimalPlacement(this, random);
    }

    protected override void OnStart() => RegisterLateUpdateScript();

    /// <summary>The scene may have been loaded for the trials: the creatures come when the village is first shown, however that happens.</summary>
    private void Populate()
    {
        if (isPopulated)
        {
            return;
        }

        isPopulated = true;
        SeaAnimals.UpdateSeaAnimals(isFirstTime: false);
        SeaAnimals.UpdateHarvesterAnimal();
        RefreshReefInterationTick();
        if (QualityManager.Instance.ParticleOn)
        {
            // Whoever still dives down to the village would miss how they are caught.
            StartRoutine(ReleaseStrayFish());
        }

        StartTimer(nameof(RefreshReefInterationTick), 1, RefreshReefInterationTick, 1);
    }

    private IEnumerator<Wait?> ReleaseStrayFish()
    {
        yield return Wait.Until(static () => CameraManager.IntroFinish);
        prey.ReleaseStrayFish();
    }

    /// <summary>Sharks and sea animals ask for something now and then.</summary>
    private void RefreshReefInterationTick()
    {
        if (DataManager.ReefRequest is not { } requests || DataManager.SeaAnimalInteraction is not { } interactions)
        {
            return;
        }

        long now = TimeUtil.ServerTime;
        if (requests.CanRefresh(now) && GameActionManager.TryRunAction(new RefreshReefRequest()))
        {
            reefRequestViewInited = false;
        }

        if (!reefRequestViewInited)
        {
            reefRequestViewInited = true;
            foreach (ReefRequestInstance request in requests.GetAll())
            {
                if (DataManager.Fishes?.Get(request.RawData.fishId) is { } fish)
                {
                    sharks.CreateRequestShark(fish);
                }
            }
        }

        SeaAnimals.ExpectNew();
        sharks.OnSharkTransformAdult();
        if (interactions.CanRefresh(now))
        {
            GameActionManager.TryRunAction(new RefreshSeaAnimalInteraction());
        }
    }
}
