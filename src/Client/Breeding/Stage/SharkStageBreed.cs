using System.Numerics;
using Vantor;
using ZOLT.Art.Sharks;
using ZOLT.Client;
using static ZOLT.GameplayBusGameplayState_Scene;

namespace ZOLT;

/// <summary>The stage of a breeding: the parents dance, and then their child is there, hovering alone until it hatches.</summary>
public sealed class SharkStageBreed : SharkStageBase
{
    private const float MeetTime = 1.6f;
    private const float DanceTime = 3.2f;
    private const float PartTime = 2;
    private const float Aside = 7;

    private readonly List<SceneObject> sharks = [];
    private BreedingCandidate? shown;
    private Routine? dance;

    /// <summary>The parents' places while they dance, and the child's.</summary>
    public List<SceneObject> Places { get; } = [];

    /// <summary>Lengths of an adult and of a child in units of the stage.</summary>
    public float ParentLength { get; set; } = 2.3f;

    public float BabyLength { get; set; } = 2.7f;

    /// <summary>Surrounds the child when it appears.</summary>
    public Template? BirthVFX { get; set; }

    /// <summary>Set before the stage opens: the breeding has just begun.</summary>
    [NotAuthored]
    public bool IsFromResultUI { get; set; }

    /// <param name="data">A pair shows that pair, true the last one again, false closes the stage.</param>
    public override void Toggle(object? data)
    {
        switch (data)
        {
            case false:
                StopRoutines();
                SceneObject.Active = false;
                TriggerTutorial(eSubScene.NULL);
                break;
            case true:
                SceneObject.Active = true;
                TriggerTutorial(eSubScene.VILLAGE_BREEDING);
                break;
            case BreedingCandidate pair when !IsDancing(pair):
                SceneObject.Active = true;
                StopRoutines();
                GenerateSharks(pair);
                TriggerTutorial(eSubScene.VILLAGE_BREEDING);
                dance = IsFromResultUI ? StartRoutine(CallDancing()) : null;
                break;
        }
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        facade.SendMessageCommand(NotiConst.SHARK_STAGE_IN_BREEDING);
    }

    /// <remarks>The room and the page of the result may both ask for the same dance.</remarks>
    private bool IsDancing(BreedingCandidate pair) => dance is { HasEnded: false } && shown!.Recipe.Child == pair.Recipe.Child;

    private void GenerateSharks(BreedingCandidate pair)
    {
        shown = pair;
        sharks.ForEach(static shark => shark.Destroy());
        sharks.Clear();
        for (int i = 0; i < Places.Count; i++)
        {
            bool isBaby = i == IncreaseFoalPossibilityHelper.ChildIndex;
            SceneObject shark = Create(pair.GetCandidate(i), isBaby, Places[i]);
            shark.Active = isBaby != IsFromResultUI;
            sharks.Add(shark);
        }
    }

    private SceneObject Create(Breed breed, bool isBaby, SceneObject place)
    {
        Engine.Part<GameArt>();
        string path = new SharkVisual(breed.VisualId, SharkQuality.High, isBaby, "").Path;
        SceneObject shark = Engine.Assets.Load<Template>(path)!.Copy(SceneObject);
        SharkRecipe recipe = shark.GetScript<SharkMotion>()!.Recipe!;
        shark.Transform.LocalScale = new Vector3((isBaby ? BabyLength : ParentLength) / (recipe.Front + recipe.Back));
        (shark.Transform.Position, shark.Transform.Rotation) = (place.Transform.Position, place.Transform.Rotation);
        shark.AddScript<Hovering>();
        return shark;
    }

    private IEnumerator<Wait?> CallDancing()
    {
        SceneObject left = sharks[0];
        SceneObject right = sharks[1];
        SceneObject baby = sharks[IncreaseFoalPossibilityHelper.ChildIndex];
        left.Transform.Position -= new Vector3(Aside, 0, 0);
        right.Transform.Position += new Vector3(Aside, 0, 0);
        left.GetScript<Hovering>()!.SwimTo(Places[0].Transform, MeetTime);
        right.GetScript<Hovering>()!.SwimTo(Places[1].Transform, MeetTime);
        yield return Wait.Seconds(MeetTime);
        Perform(left, Engine.Random.Range(0, 2) == 0 ? "Breed_01" : "Breed_02");
        Perform(right, Engine.Random.Range(0, 2) == 0 ? "Breed_01" : "Breed_02");
        yield return Wait.Seconds(DanceTime);
        SceneObject? effect = BirthVFX?.Copy(SceneObject);
        if (effect is not null)
        {
            effect.Transform.Position = baby.Transform.Position;
            effect.Destroy(PartTime + 1);
        }

        AudioManager?.Play("ZOLTSFXSharkBirthOs");
        left.GetScript<Hovering>()!.Leave(-Aside, PartTime);
        right.GetScript<Hovering>()!.Leave(Aside, PartTime);
        yield return Wait.Seconds(0.4f);
        baby.Active = true;
        Perform(baby, "LevelUp");
        yield return Wait.Seconds(PartTime);
        left.Active = right.Active = false;
    }

    private static void Perform(SceneObject shark, string trigger) => shark.GetScript<Animator>()?.SetTrigger(trigger);
}
