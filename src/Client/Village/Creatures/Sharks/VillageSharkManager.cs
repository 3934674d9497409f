using System.Numerics;
using Vantor;
using ZOLT.Art.Sharks;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Keeps the models of the player's sharks in the village: one for each shark, and one for each that asks for something.</summary>
[ManagerKey(ManagerName.VillageSharkManager)]
public sealed class VillageSharkManager : Manager
{
    public const string SharkTag = "Shark";

    /// <summary>The object below which all creatures swim.</summary>
    public const string SceneRoot = "ConeScene";

    private const float LeaveSeconds = 30;

    /// <summary>Small species are shown larger and giants smaller, towards this length, so that each can be seen and none hides a house.</summary>
    private const float MiddleLength = 3.6f;

    private const float Evening = 0.55f;

    private readonly Dictionary<string, SceneObject> sharks = [];
    private readonly Dictionary<string, SceneObject> requestSharks = [];
    private readonly SceneRandom random = new();

    public List<SceneObject> Sharks => [.. sharks.Values];

    public List<SceneObject> RequestSharks => [.. requestSharks.Values];

    public bool HasShark(string id) => sharks.ContainsKey(id);

    public bool HasRequestShark(string id) => requestSharks.ContainsKey(id);

    public SceneObject? GetShark(string id) => sharks.GetValueOrDefault(id);

    public SceneObject? GetRequestShark(string id) => requestSharks.GetValueOrDefault(id);

    /// <summary>Brings a shark that roams. It takes the place of an earlier model of the same shark.</summary>
    public SceneObject Create(FishData fish, Vector3 position, Quaternion rotation)
    {
        SceneObject shark = CreateInternal(fish, position, rotation);
        BattleSharkVisualVillageConfig swim = BattleSharkVisualHelper.GetVillageSceneConfig(shark);
        shark.AddScript<SharkInScene>(swimming =>
        {
            (swimming.fishData, swimming.LooksYoung) = (fish, !fish.IsAdult);
            (swimming.m_speed, swimming.m_rotationSpeed) = (swim.VillageSpeed, swim.VillageRotationSpeed);
            (swimming.m_DetectiveRange, swimming.m_WhatILoveToEat) = (swim.VillageDetectiveRange, swim.VillageFeedType);
            swimming.clip = swim.VillageFeedSFX;
        });
        Remove(fish.Id);
        sharks[fish.Id] = shark;
        if (DataManager.ReefRequest?.GetByFishId(fish.Id) is not null)
        {
            FadeOutShark(fish.Id);
        }

        return shark;
    }

    /// <summary>Brings a shark that waits with a wish. The roaming model of the same shark swims off.</summary>
    public SceneObject CreateRequestShark(FishData fish, Vector3 position, Quaternion rotation)
    {
        SceneObject shark = CreateInternal(fish, position, rotation);
        RequestSharkController asking = shark.AddScript<RequestSharkController>();
        asking.Init(fish);
        FadeOutShark(fish.Id);
        RemoveRequestShark(fish.Id);
        requestSharks[fish.Id] = shark;
        return shark;
    }

    /// <summary>Lets a shark swim off and vanish out of sight.</summary>
    public void FadeOutShark(string id)
    {
        if (GetShark(id) is not { } shark || shark.GetScript<SharkInScene>() is not { } swimming || FrogmanAndSharkManager.Instance is not { } life)
        {
            return;
        }

        swimming.Destroy();
        BattleSharkVisualVillageConfig swim = BattleSharkVisualHelper.GetVillageSceneConfig(shark);
        WanderAwayBehaviour away = shark.AddScript<WanderAwayBehaviour>();
        away.Init(new WanderAwayBehaviour.InitData(
            swim.VillageSpeed, swim.VillageRotationSpeed, life.Anchors.GetNextLeaveAnchor(random), () => Remove(id), LeaveSeconds));
        away.Enter(null);
    }

    public void Remove(string id) => Remove(sharks, id);

    public void RemoveRequestShark(string id) => Remove(requestSharks, id);

    private static void Remove(Dictionary<string, SceneObject> from, string id)
    {
        if (from.Remove(id, out SceneObject? shark))
        {
            shark.OrNull()?.Destroy();
        }
    }

    /// <summary>The model as the village shows it, touchable and at rest while nobody sees it.</summary>
    private SceneObject CreateInternal(FishData fish, Vector3 position, Quaternion rotation)
    {
        SharkQuality quality = QualityManager.Instance.QualityLevel == DeviceLevel.Low ? SharkQuality.Low : SharkQuality.Mid;
        SharkVisual visual = new(fish.VisualId, quality, IsBaby: !fish.IsAdult, fish.Skin > 0 ? SharkVisual.Master : "");
        Template model = Engine.Assets.Load<Template>(visual.Path)
            ?? throw new KeyNotFoundException($"There is no model of {fish.VisualId} for the village.");
        SceneObject shark = model.Copy(Engine.Objects.Find(SceneRoot), position, rotation);
        float scale = VillageSettings.Instance.SharkScale.GetSharkScale(GlobalSharkScaleConfig.eFeature.VILLAGE, fish.LastBreakLevel);
        scale *= MathF.Pow(MiddleLength / shark.GetScript<SharkMotion>()!.Recipe!.Length, Evening);
        shark.Transform.LocalScale *= scale;
        VillageModel.Prepare(shark, scale);
        shark.Tag = SharkTag;
        shark.AddScript<SharkInSceneMaterial>();
        shark.AddScript<SharkInSceneTouch>(touch => touch.Fish = fish);
        return shark;
    }
}
