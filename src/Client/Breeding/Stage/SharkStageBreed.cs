using System.Numerics;
using Vantor;
using ZOLT.Client;
using static ZOLT.GameplayBusGameplayState_Scene;

namespace ZOLT;

/// <summary>Where the two parents meet for a dance.</summary>
[Authored]
public sealed class SharkStageBreedDancingAnchor
{
    public List<SceneObject> Nodes { get; } = [];
}

/// <summary>The stage of a breeding: the parents dance, and then their child swims there alone until it hatches.</summary>
public sealed class SharkStageBreed : SharkStageBase
{
    private const int Baby = IncreaseFoalPossibilityHelper.ChildIndex;
    private const int TurnSteps = 8;
    private const float FarAway = 5000;
    private const float EffectSeconds = 2;

    /// <summary>Sharks begin up to five such steps beside their holder, in its lengths.</summary>
    private const float ScatterStep = 0.025f;

    private readonly List<BreedSharkVisual> swimmers = [];

    /// <summary>For the two parents and the baby.</summary>
    public List<SceneObject> SharkHolders { get; } = [];

    public List<SceneObject> WanderAnchors { get; } = [];

    /// <summary>One of them is drawn for each dance.</summary>
    public List<SharkStageBreedDancingAnchor> DancingAnchors { get; } = [];

    /// <summary>Stands on the stage until it has a pair.</summary>
    public SceneObject BabyBubble { get; set; } = null!;

    /// <summary>Surrounds the child when it appears.</summary>
    public Template BabySharkGrownUpVFX { get; set; } = null!;

    /// <summary>Where that is, from the middle between the parents.</summary>
    public Vector3 BabySharkGrownUpPositionOffset { get; set; }

    /// <summary>Set before the stage opens: the breeding has just begun.</summary>
    [NotAuthored]
    public bool IsFromResultUI { get; set; }

    public bool IsDancing { get; private set; }

    /// <summary>The two parents and the baby.</summary>
    public IReadOnlyList<BreedSharkVisual> Sharks => swimmers;

    /// <param name="data">A pair shows that pair, true the last one again, false closes the stage.</param>
    public override void Toggle(object? data)
    {
        SchedulePageManager.IsSwitching = false;
        StopRoutines();
        IsDancing = false;
        if (data is bool or BreedingCandidate)
        {
            SceneObject.Active = data is not false;
            if (data is BreedingCandidate pair)
            {
                BabyBubble.Active = false;
                GenerateSharks(pair);
            }

            TriggerTutorial(data is false ? eSubScene.NULL : eSubScene.VILLAGE_BREEDING);
        }

        if (data is not false && IsRunning && IsFromResultUI && swimmers.Count > 0)
        {
            StartRoutine(CallDancing(swimmers[0], swimmers[1], swimmers[Baby]));
        }
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        facade.SendMessageCommand(NotiConst.SHARK_STAGE_IN_BREEDING);
    }

    /// <remarks>A parent that the player has no grown shark of, such as a borrowed one, shows as a young one of its species.</remarks>
    private void GenerateSharks(BreedingCandidate pair)
    {
        swimmers.ForEach(static shark => shark.SceneObject.Destroy());
        swimmers.Clear();
        foreach (Breed parent in pair.Parents)
        {
            FishData? own = DataManager.Fishes!.GetWithCondition(fish => fish.IsAdult && fish.BreedId == parent.BreedId);
            Add<BreedSharkVisual>(own is null ? StageShark.BabyOf(parent) : SharkPictures.ModelOf(own), isShown: IsFromResultUI);
        }

        Add<BreedBabySharkVisual>(StageShark.BabyOf(pair.GetTarget()), isShown: !IsFromResultUI);
    }

    private void Add<TSwimmer>(string model, bool isShown)
        where TSwimmer : BreedSharkVisual, new()
    {
        int index = swimmers.Count;
        SceneObject shark = StageShark.Create(SharkHolders[index], model, GlobalSharkScaleConfig.eFeature.STAGE_BREED, 1);
        if (index != Baby)
        {
            shark.Transform.LocalPosition = ScatterStep * new Vector3(Engine.Random.Range(-5, 5), Engine.Random.Range(-5, 5), Engine.Random.Range(-5, 5));
            shark.Transform.LookAt(Transform.PointToWorld(new Vector3(Engine.Random.Range(-200, 200), 0, 0)));
        }

        swimmers.Add(shark.AddScript<TSwimmer>(swimmer => swimmer.m_wanderAnchor = WanderAnchors[index]));
        shark.Active = isShown;
    }

    private IEnumerator<Wait?> CallDancing(BreedSharkVisual left, BreedSharkVisual right, BreedSharkVisual baby)
    {
        BreedSharkVisual[] parents = [left, right];
        yield return Wait.Seconds(0.2f);
        List<SceneObject> places = Engine.Random.Pick(DancingAnchors).Nodes;
        (left.m_wanderAnchor, right.m_wanderAnchor) = (places[0], places[1]);
        left.IsDash = right.IsDash = IsDancing = true;
        StartRoutine(OnLookAtPatner(left, right));
        StartRoutine(OnLookAtPatner(right, left));
        yield return Wait.Until(() => left.isArrivedDancingAnchor && right.isArrivedDancingAnchor);
        Array.ForEach(parents, parent => parent.Perform(Engine.Random.Range(0, 2) == 0 ? "Breed_01" : "Breed_02"));
        yield return Wait.Seconds(0.5f);

        baby.Transform.Position = Vector3.Lerp(left.Transform.Position, right.Transform.Position, 0.5f) + BabySharkGrownUpPositionOffset;
        SceneObject effect = BabySharkGrownUpVFX.Copy(SceneObject);
        effect.Transform.Position = baby.Transform.Position;
        effect.Destroy(EffectSeconds);
        yield return Wait.Seconds(0.1f);
        baby.SceneObject.Active = true;
        baby.StopWander();
        baby.Perform("LevelUp");
        AudioManager.Play("ZOLTSFXSharkBirthOs");
        yield return Wait.Seconds(EffectSeconds);

        baby.m_wanderAnchor = WanderAnchors[0];
        baby.StartWander();
        IsDancing = false;
        for (int step = 0; step < TurnSteps; step++)
        {
            Array.ForEach(parents, static parent => parent.Transform.Rotation *= Angles.ToRotation(0, 90f / TurnSteps, 0));
            yield return Wait.FixedStep;
        }

        SwimOff(left, -FarAway);
        SwimOff(right, FarAway);
    }

    private static void SwimOff(BreedSharkVisual parent, float aside)
    {
        parent.Perform("ToIdle");
        parent.StartWander();
        parent.m_wanderAnchor!.Transform.LocalPosition += new Vector3(aside, 0, 0);
    }

    /// <summary>Once a parent is at its place, it turns to the other for as long as they dance.</summary>
    private IEnumerator<Wait?> OnLookAtPatner(BreedSharkVisual shark, BreedSharkVisual partner)
    {
        while (IsDancing)
        {
            if (shark.isArrivedDancingAnchor)
            {
                Quaternion facing = Angles.LookRotation(partner.Transform.Position - shark.Transform.Position);
                shark.Transform.Rotation = Blend.Lerp(shark.Transform.Rotation, facing, 2 * Engine.Time.FrameTime);
            }

            yield return Wait.FixedStep;
        }
    }
}
