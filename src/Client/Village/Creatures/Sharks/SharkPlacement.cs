using System.Numerics;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Brings the player's sharks into the village, a group at a time.</summary>
internal sealed class SharkPlacement(FrogmanAndSharkManager life, SceneRandom random)
{
    private const int RequestSpread = 20;

    private Routine? placing;
    private int known;

    private static GlobalVillageConfig Settings => VillageSettings.Instance.Village;

    private VillageSharkManager? Sharks => life.VillageSharkManager;

    /// <summary>Brings those that are not there yet, whenever the player's sharks have become more or fewer.</summary>
    /// <remarks>An only shark also comes back after it has swum off with a wish, or the village would stay empty.</remarks>
    public void BringNew(FishDatasProxy fishes)
    {
        int count = fishes.GetAll().Count;
        bool isDeserted = count == 1 && life.m_SharkListinScene.Count == 0;
        if ((count != known || isDeserted) && placing is null or { HasEnded: true })
        {
            placing = life.StartRoutine(InitSharks());
        }
    }

    /// <summary>Lets a newborn swim out of its nest.</summary>
    public void BringNewborn(FishData fish, Vector3 nest)
    {
        if (Sharks?.HasShark(fish.Id) == false)
        {
            SpawnOneShark(fish, nest, life.Anchors.PickTracking(random, nest, life.m_SharkListinScene));
        }
    }

    public void SpawnOneShark(FishData fish, Vector3 place, SceneObject tracking)
    {
        Vector3 way = tracking.Transform.Position - place;
        Quaternion rotation = Angles.LookRotation((way.X < 0 ? -1 : 1) * Vector3.UnitX);
        if (Sharks?.Create(fish, place, rotation).GetScript<SharkInScene>() is { } shark)
        {
            shark.m_orginalTrackingTransform = tracking;
            life.m_SharkListinScene.Add(shark);
        }
    }

    /// <summary>Gives sharks that have grown up their new model, where they swim.</summary>
    public void OnSharkTransformAdult()
    {
        foreach (SharkInScene young in life.m_SharkListinScene.FindAll(static shark => shark is { LooksYoung: true, IsRunning: true, Dying: false }))
        {
            if (FindGrown(young.fishData.Id) is { } fish)
            {
                Sharks?.Create(fish, young.Transform.Position, young.Transform.Rotation);
            }
        }

        foreach (SceneObject young in Sharks?.RequestSharks ?? [])
        {
            if (young.GetScript<RequestSharkController>() is { LooksYoung: true } asking && FindGrown(asking.FishId) is { } fish)
            {
                SceneObject grown = Sharks!.CreateRequestShark(fish, young.Transform.Position, young.Transform.Rotation);
                grown.GetScript<RequestSharkController>()!.Pause = asking.Pause;
            }
        }
    }

    /// <summary>Shows that a shark asks for something.</summary>
    public void CreateRequestShark(FishData fish)
    {
        if (Sharks?.GetRequestShark(fish.Id)?.GetScript<RequestSharkController>() is { } asking)
        {
            asking.Refresh();
            return;
        }

        Vector3 spread = new(random.Range(0, RequestSpread), random.Range(0, RequestSpread) * 0.1f, random.Range(0, RequestSpread) * -0.3f);
        Transform spawn = life.Anchors.GetNextRequestSpawnAnchor().Transform;
        Sharks?.CreateRequestShark(fish, spawn.Position + spread, Angles.LookRotation(spawn.Position.X < 0 ? Vector3.UnitX : -Vector3.UnitX));
    }

    private static FishData? FindGrown(string fishId) => DataManager.Fishes?.Get(fishId) is { IsAdult: true } fish ? fish : null;

    private IEnumerator<Wait?> InitSharks()
    {
        yield return Wait.Until(() => LoadingPageManager.Of(life.Engine).Page is null or { IsSceneLoaded: true });
        if (Sharks is not { } manager || DataManager.Fishes is not { } fishes)
        {
            yield break;
        }

        int count = fishes.GetAll().Count;
        int room = Settings.maxSceneSharkCount - life.m_SharkListinScene.Count;
        List<FishData> free = [.. fishes.GetAll()
            .Where(fish => !manager.HasShark(fish.Id) && !manager.HasRequestShark(fish.Id))
            .Where(static fish => DataManager.TrainingStatuses!.GetByFishId(fish.Id) is null).Take(room)];
        for (int i = 0; i < free.Count; i++)
        {
            Vector3 place = life.Anchors.GetSpawnPlace(life.m_SharkListinScene.Count);
            SpawnOneShark(free[i], place, life.Anchors.PickTracking(random, place, life.m_SharkListinScene));
            if ((i + 1) % Settings.sceneSharkSpawnPoolCapacity == 0)
            {
                yield return Wait.Seconds(Settings.sceneSharkSpawnInterval);
            }
        }

        // Only now: a village that is hidden meanwhile ends this routine, and the next one brings the rest.
        known = count;
    }
}
