using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>The storage. What other buildings send swims here, and it swallows fish after fish.</summary>
[BuildingView(BuildingType.STORAGE)]
public sealed class StorageBuilding : BuildingBase
{
    private const float InterRadius = 7;
    private const float OffsetY = 6;

    private readonly List<SceneObject> coming = [];

    /// <summary>Food that other buildings release swims here. Giant food is never released, so its storage calls none.</summary>
    public bool ReleaseingFoodTarget => Constructed && Data?.ConfigId != BuildingConfig.GiantFoodStorage;

    /// <summary>How far above its place the food goes in.</summary>
    public float m_FoodFinalTargetOffsetY { get; set; } = 2;

    public override void OnMessage(IMessage message)
    {
        base.OnMessage(message);
        if (message.Name == NotiConst.START_VFX_FILL_STORAGE && message.Body is VillageDirectedMotion food && ReleaseingFoodTarget)
        {
            food.SetTarget(this);
        }
    }

    /// <summary>A point on the half disc before the storage, a little above it.</summary>
    public Vector3 GeRandomPositionOffset()
    {
        Vector3 point = Engine.Random.InBall * InterRadius;
        return new Vector3(point.X, 0, -MathF.Abs(point.Y)) + (new Vector3(0, 0.4f, -1) * OffsetY);
    }

    public void AddFoodList(SceneObject food)
    {
        if (!coming.Contains(food))
        {
            coming.Add(food);
        }
    }

    public void RemoveFoodList(SceneObject food)
    {
        if (!coming.Remove(food) || !SceneObject.Alive())
        {
            return;
        }

        SceneObject.GetScript<Animator>()?.Set("toRecieve", coming.Count > 0);
        if (coming.Count > 0)
        {
            AudioManager.Play("ZOLT_BU_StorageSwallow_Rnd");
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.START_VFX_FILL_STORAGE);
        base.OnCreated();
    }
}
