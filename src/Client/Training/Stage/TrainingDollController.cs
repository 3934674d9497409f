using System.Numerics;
using Vantor;
using ZOLT.Art.Sharks;

namespace ZOLT;

/// <summary>One way of a doll into the ring.</summary>
[Authored]
public sealed class TrainingDollGenerateConfig
{
    /// <summary>Where it appears, and where it waits; in units of the stage.</summary>
    public Vector3 Release { get; set; }

    public Vector3 Arrive { get; set; }

    /// <summary>Seconds of the way, least and most.</summary>
    public Vector2 Duration { get; set; }

    /// <summary>Seconds that it lasts once it is attacked, least and most.</summary>
    public Vector2 Lifetime { get; set; }
}

/// <summary>One rhythm in which sharks of a class bite.</summary>
[Authored]
public sealed class TrainingSharkFightAnimationConfig
{
    public string SharkClass { get; set; } = "";

    /// <summary>Seconds until it begins again.</summary>
    public float Loop { get; set; }

    /// <summary>Seconds of the loop at which the jaws close.</summary>
    public List<float> Bites { get; } = [];
}

/// <summary>Sends one doll after the other into the ring while a shark trains.</summary>
public sealed class TrainingDollController : Script
{
    public enum eState
    {
        CLOSE,
        IDLE,
        RELEASING,
        WAITING,
        FIGHTING,
    }

    public Template DollPrefab { get; set; } = null!;

    public Template DeluxeDollPrefab { get; set; } = null!;

    public List<TrainingDollGenerateConfig> GenerateConfigs { get; } = [];

    public List<TrainingSharkFightAnimationConfig> AnimationConfigs { get; } = [];

    /// <summary>Seconds between two dolls, least and most.</summary>
    public float MinReleaseDuration { get; set; } = 5;

    public float MaxReleaseDuration { get; set; } = 10;

    [NotAuthored]
    public TrainingDoll? Doll { get; private set; }

    public eState State => Doll?.State switch
    {
        null => eState.CLOSE,
        TrainingDoll.eState.FLOATING => eState.RELEASING,
        TrainingDoll.eState.WAITING => eState.WAITING,
        TrainingDoll.eState.SUFFERING => eState.FIGHTING,
        _ => eState.IDLE,
    };

    public void LaunchTraining(bool isDeluxe)
    {
        Doll ??= (isDeluxe ? DeluxeDollPrefab : DollPrefab)!.Copy(SceneObject).GetScript<TrainingDoll>();
        StopRoutines();
        StartRoutine(ReleaseDolls(Doll!));
    }

    public void EndTraining()
    {
        StopRoutines();
        Doll.OrNull()?.SceneObject.Destroy();
        Doll = null;
    }

    public void OnSharkArriveTrainingDoll() => Doll?.Attack();

    public void OnSharkBiteTrainingDoll() => Doll?.Bite();

    /// <summary>One of the class's rhythms; null for a class without any.</summary>
    public DuelMove? GetSharkTrainingAnimationBehavior(string sharkClass)
    {
        List<TrainingSharkFightAnimationConfig> own = AnimationConfigs.FindAll(config => config.SharkClass == sharkClass);
        if (own.Count == 0)
        {
            return null;
        }

        int chosen = Engine.Random.Range(0, own.Count);
        return new DuelMove($"Training_{sharkClass}_{chosen}", own[chosen].Loop, own[chosen].Bites, [], Side: 0);
    }

    private IEnumerator<Wait?> ReleaseDolls(TrainingDoll doll)
    {
        while (true)
        {
            TrainingDollGenerateConfig way = Engine.Random.Pick(GenerateConfigs);
            doll.Release(
                Transform.Position + way.Release, Transform.Position + way.Arrive, Engine.Random.Range(way.Duration), Engine.Random.Range(way.Lifetime));
            yield return Wait.Until(() => doll.State == TrainingDoll.eState.IDLE);
            yield return Wait.Seconds(Engine.Random.Range(MinReleaseDuration, MaxReleaseDuration));
        }
    }
}
