using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Flies an object to a target that may move: food on its way to a storage, turtles between home and mine.</summary>
public class VillageDirectedMotion : Base
{
    private const float CloseEnough = 0.05f;
    private const float LastStretch = 1.3f;

    private float delay;
    private float lastDistance;
    private bool isLastStretch;
    private StorageBuilding? storage;
    private Vector3 offset;

    public enum SwimMode
    {
        COMMON,
        FOODFACTORY,
    }

    [NotAuthored]
    public SceneObject? Target { get; private set; }

    public SwimMode m_SwimMode { get; set; }

    /// <summary>World units a second.</summary>
    public float Speed { get; set; } = 30;

    /// <summary>Share of the way to its direction that it turns in a second, on the way into a storage.</summary>
    public float Eagerness { get; set; } = 1;

    /// <summary>A speed that does not depend on the way; −1 for none.</summary>
    public float ForceSpeed { get; set; } = -1;

    /// <summary>Seconds of straight flight before it turns to its target.</summary>
    public float TargetFollowDelay { get; set; } = 0.4f;

    public bool AutoDestoryWhenArrive { get; set; }

    [NotAuthored]
    public bool IsArrived { get; protected set; }

    protected virtual float ArriveOffset => 2;

    protected virtual float RotateSpeed => Speed * 0.5f;

    public void SetTarget(SceneObject target)
    {
        Target = target;
        Speed = ForceSpeed == -1 ? GetSpeed() : ForceSpeed;
    }

    /// <summary>Flies into a storage, which counts what is on its way.</summary>
    public void SetTarget(StorageBuilding target)
    {
        storage = target;
        Target = target.SceneObject;
        offset = target.GeRandomPositionOffset();
        (m_SwimMode, isLastStretch) = (SwimMode.FOODFACTORY, false);
        target.AddFoodList(SceneObject);
    }

    public override void ManageUpdate()
    {
        if (m_SwimMode == SwimMode.FOODFACTORY)
        {
            FlyIntoStorage(Engine.Time.FrameTime);
        }
        else if (Target.Alive())
        {
            Follow(Engine.Time.FrameTime);
        }
    }

    protected override void OnStart() => RegisterUpdateScript();

    protected override void OnDestroyed()
    {
        storage?.RemoveFoodList(SceneObject);
        base.OnDestroyed();
    }

    /// <summary>The farther the target, the faster the flight.</summary>
    protected virtual float GetSpeed() =>
        Target.Alive() ? MathF.Pow(0.75f * Vector3.Distance(Transform.Position, GetTargetPosition()), 1.05f) : Speed;

    protected virtual Vector3 GetTargetPosition() =>
        Target!.Transform.Position + (Vector3.UnitY * (m_SwimMode == SwimMode.FOODFACTORY ? storage?.m_FoodFinalTargetOffsetY ?? 0 : 0));

    protected virtual void OnArriveTarget()
    {
        if (AutoDestoryWhenArrive)
        {
            SceneObject.Destroy();
        }
    }

    private void Follow(float seconds)
    {
        if (delay < TargetFollowDelay)
        {
            delay += seconds;
        }
        else
        {
            Vector3 way = GetTargetPosition() - Transform.Position;
            bool arrives = way.Length() < ArriveOffset;
            if (arrives && !IsArrived)
            {
                OnArriveTarget();
            }

            IsArrived = arrives;
            if (!arrives)
            {
                Transform.Rotation = Blend.Lerp(Transform.Rotation, Angles.LookRotation(way), RotateSpeed * seconds);
            }
        }

        Swimming.Advance(Transform, Speed * seconds);
    }

    /// <summary>First to a place beside the storage, then in. Each turn is sharper, so nothing circles for ever.</summary>
    private void FlyIntoStorage(float seconds)
    {
        if (!Target.Alive())
        {
            SceneObject.Destroy();
            return;
        }

        Vector3 way = GetTargetPosition() + (isLastStretch ? Vector3.Zero : offset) - Transform.Position;
        float distance = way.Length();
        bool isThere = MathF.Abs(distance - lastDistance) <= CloseEnough || distance < Speed * seconds;
        lastDistance = distance;
        if (isThere && isLastStretch)
        {
            SceneObject.Destroy();
            return;
        }

        isLastStretch |= isThere;
        Eagerness += isLastStretch ? seconds * Speed * 0.1f : 0;
        Transform.Rotation = Blend.Lerp(Transform.Rotation, way == Vector3.Zero ? Transform.Rotation : Angles.LookRotation(way), Eagerness * seconds);
        Swimming.Advance(Transform, Speed * (isLastStretch ? LastStretch : 1) * seconds);
    }
}
