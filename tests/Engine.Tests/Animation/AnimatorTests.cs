/*
 * Tests the animator on a small shark whose clips, controller and prefab are written as text into
 * a content source in memory. Tests call Make for a fresh copy, drive it by Advance or by whole
 * game frames, and read the result from the tail's position, the notes rung on Bell, and the
 * entries of Diary. The expected numbers follow from the key times and values in the constructor,
 * so a change there shifts them.
 */
using System.Numerics;

namespace Vantor.Tests;

public sealed class AnimatorTests : IDisposable
{
    private readonly HeadlessGame game = new();
    private readonly MemoryContent files = new();

    public AnimatorTests()
    {
        // Lets the files name this assembly's own scripts, such as Bell and Diary.
        game.Engine.Assets.Types.Add(typeof(Bell).Assembly);
        game.Engine.Assets.AddSource(files);
        // A key is time, x, y, z. The tail swings to x = 10 at one second and back at two, so a
        // round lasts 2 seconds and rings a at 0 and b at 0.5.
        files["Swim.asset"] = """
            !AnimationClip
            Loops: true
            Poses: [ { Path: Tail, Move: [ [0, 0, 0, 0], [1, 10, 0, 0], [2, 0, 0, 0] ] } ]
            Events: [ { Time: 0, Operation: Ring, Argument: a }, { Time: 0.5, Operation: Ring, Argument: b } ]
            """;
        files["Rest.asset"] = "!AnimationClip { Poses: [ { Path: Tail, Move: [ [0, 0, 4, 0] ] } ], Length: 1 }";
        // Idle comes first and is where a fresh shark starts. Hungry is already true and Mood is
        // 2, so the second way out of Swim stays shut until a test raises Mood above 3.
        files["Shark.asset"] = """
            !AnimationController
            Parameters: { ToIdle: trigger, FastSwim: trigger, Hungry: true, Mood: 2 }
            Layers:
              - Name: Base
                States:
                  - Name: Idle
                    Clip: ./Rest
                    Ways: [ { To: Swim, When: [ FastSwim ] } ]
                  - Name: Swim
                    Clip: ./Swim
                    Scripts: [ !Diary ]
                    Ways:
                      - { To: Idle, When: [ ToIdle ], Duration: 0.4 }
                      - { To: Idle, When: [ Mood > 3, Hungry ], After: 2 }
              - Name: Over
                Weight: 0
                States: [ { Name: Push, Clip: ./Push } ]
            """;
        // The Over layer begins with weight 0, so this event must stay unheard: the event lists
        // expected below would otherwise contain "never".
        files["Push.asset"] = """
            !AnimationClip
            Poses: [ { Path: Tail, Move: [ [0, 0, 0, 100] ] } ]
            Events: [ { Time: 0, Operation: Ring, Argument: never } ]
            Length: 1
            """;
        // The tail rests at a place that no clip sets, so an unposed tail can't pass for a posed
        // one.
        files["Shark.prefab"] = """
            scripts: { Animator: { Controller: ./Shark }, Bell: }
            children: [ { name: Tail, at: [1, 2, 3] } ]
            """;
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void AdvancingByZeroTakesTheTransitionAndSetsThePoseWithoutEvents()
    {
        Animator shark = Make();
        shark.SetTrigger("FastSwim");
        shark.Advance(0);
        Assert.True(shark.IsIn("Swim"));
        Assert.Equal(new Vector3(0, 0, 0), TailOf(shark));
        // Swim has an event at time 0, yet an advance of zero must not ring it.
        Assert.Empty(RungBy(shark));
        Assert.False(shark.GetBool("FastSwim"));
    }

    [Fact]
    public void ATriggerWaitsUntilATransitionTakesIt()
    {
        Animator shark = Make();
        // No way out of Idle asks for ToIdle, so it stays set through the change to Swim and opens
        // the way back on the next frame.
        shark.SetTrigger("ToIdle");
        shark.Advance(0);
        shark.SetTrigger("FastSwim");
        shark.Advance(0);
        Assert.True(shark.IsIn("Swim"));
        game.Frame();
        Assert.True(shark.IsIn("Idle"));

        shark.SetTrigger("ToIdle");
        // A trigger that is reset before an advance is gone, so this time the shark stays in Swim.
        shark.ResetTrigger("ToIdle");
        shark.SetTrigger("FastSwim");
        game.Frames(2);
        Assert.True(shark.IsIn("Swim"));
    }

    [Fact]
    public void ALongFrameCallsEveryEventOnceAndInOrder()
    {
        Animator shark = Make();
        shark.Play("Swim");
        shark.Advance(4.25f);
        // In 4.25 seconds the 2-second clip passes a at 0, 2 and 4 and b at 0.5 and 2.5.
        Assert.Equal(["a", "b", "a", "b", "a"], RungBy(shark));
        shark.Advance(0.2f);
        // The time goes from 4.45 to 4.55 and crosses the b at 4.5, which must ring once and not
        // in the step before.
        shark.Advance(0.1f);
        Assert.Equal("b", RungBy(shark)[^1]);
        Assert.Equal(6, RungBy(shark).Count);
    }

    [Fact]
    public void ConditionsAndTheTimePlayedOpenAWay()
    {
        Animator shark = Make();
        shark.Play("Swim", fraction: 1);
        shark.Set("Mood", 4);
        // Setting a name that the controller doesn't declare adds no parameter, so it still reads
        // as false.
        shark.Set("Nonsense", true);
        Assert.False(shark.GetBool("Nonsense"));
        // Mood and Hungry are met at once, so only After: 2 holds the shark back: 1.9 seconds are
        // too few, 2.1 are enough.
        shark.Advance(1.9f);
        Assert.True(shark.IsIn("Swim"));
        shark.Advance(0.2f);
        Assert.True(shark.IsIn("Idle"));
    }

    [Fact]
    public void StatesBlendAndLayersCover()
    {
        Animator shark = Make();
        shark.Play("Swim", fraction: 0.5f);
        shark.SetTrigger("ToIdle");
        shark.Advance(0);
        // Half of the 0.4-second blend is over. Idle's y of 4 counts half and gives 2; Swim's x,
        // just past its peak of 10, gives between 4 and 5.
        shark.Advance(0.2f);
        Assert.True(shark.StateOf().IsBlending);
        Assert.Equal(2, TailOf(shark).Y, 0.01f);
        Assert.InRange(TailOf(shark).X, 4, 5);

        // The way is taken in the middle of the blend, and Swim begins again at time 0 with the
        // tail at zero. Only half of Push's 100 is left to see.
        shark.SetTrigger("FastSwim");
        shark.Advance(0);
        Assert.True(shark.IsIn("Swim"));
        shark.SetLayerWeight(shark.LayerOf("Over"), 0.5f);
        shark.Advance(0);
        Assert.Equal(new Vector3(0, 0, 50), TailOf(shark));
    }

    [Fact]
    public void HidingStartsOverAndDisablingFreezes()
    {
        Animator shark = Make();
        shark.Play("Swim");
        game.Run(0.5);
        Vector3 tail = TailOf(shark);
        shark.Enabled = false;
        game.Run(0.5);
        shark.Enabled = true;
        Assert.Equal(tail, TailOf(shark));
        Assert.True(shark.IsIn("Swim"));

        shark.SceneObject.Active = false;
        shark.SceneObject.Active = true;
        game.Frame();
        Assert.True(shark.IsIn("Idle"));
        // Distinct folds the many updates into one, so the order of first appearance is what
        // counts.
        Assert.Equal(["enter", "update", "exit"], Diary.Of(shark).Distinct().Take(3));
    }

    [Fact]
    public void ClipsWriteFieldsBeforeLateUpdatesAndModelsMadeLateArePosed()
    {
        var clip = new AnimationClip { Values = { new ValueTrack { Script = "Bell", Field = "Size.Y", Curve = new((0, 5), (1, 7)) } } };
        // A curve can drive a bool too: 0 reads as false and 1 as true.
        clip.Values.Add(new ValueTrack { Script = "Bell", Field = "Loud", Curve = new((0, 0), (1, 1)) });
        Animator? made = null;
        new SceneObject("maker").AddScript<Late>().Then = () =>
        {
            // Late updates come every frame, so the guard keeps this to one bell. It is made after
            // the frame's normal animation, yet must be posed when the frame ends.
            if (made is null)
            {
                made = new SceneObject("bell").AddScript<Bell>().SceneObject.AddScript<Animator>();
                made.Clip = clip;
            }
        };
        game.Frame();
        Bell bell = made!.SceneObject.GetScript<Bell>()!;
        Assert.Equal((new Vector2(1, 5), false), (bell.Size, bell.Loud));
        // With the game's time standing still, only an animator on real time can reach the last
        // keys, which then hold beyond the clip's one second.
        game.Engine.Time.Scale = 0;
        made.UsesRealTime = true;
        game.Run(2);
        Assert.Equal((new Vector2(1, 7), true), (bell.Size, bell.Loud));
    }

    [Fact]
    public void AControllerThatLeadsNowhereIsReported()
    {
        // No state is called B and no parameter Gone, so the controller as a whole is refused.
        files["Bad.asset"] = """
            !AnimationController
            Layers: [ { States: [ { Name: A, Ways: [ { To: B, When: [ Gone ] } ] } ] } ]
            """;
        Assert.Null(game.Engine.Assets.Load<AnimationController>("Bad"));
        Assert.Equal(3, game.Entries.Count);
    }

    private static Vector3 TailOf(Animator shark) => shark.SceneObject.FindChild("Tail")!.Transform.LocalPosition;

    private static List<string> RungBy(Animator shark) => shark.SceneObject.GetScript<Bell>()!.Rung;

    /// <summary>
    /// Checks the log right after loading, so a mistake in the files above shows here and not as a
    /// puzzling pose later.
    /// </summary>
    private Animator Make()
    {
        Animator shark = game.Engine.Assets.Load<Template>("Shark")!.Copy<Animator>();
        Assert.Empty(game.Entries);
        return shark;
    }
}

public sealed class Bell : Script
{
    public List<string> Rung { get; } = [];

    public Vector2 Size { get; set; } = Vector2.One;

    public bool Loud { get; set; }

    /// <summary>
    /// Called by name from the clips' events, with the event's argument as the note.
    /// </summary>
    public void Ring(string note) => Rung.Add(note);
}

public sealed class Late : Script
{
    public Action? Then { get; set; }

    protected override void OnLateUpdate() => Then?.Invoke();
}

/// <summary>Notes on its animator's object what a state script hears.</summary>
public sealed class Diary : StateScript
{
    /// <summary>
    /// The first two entries are the ones a Follower writes about itself when it is created and
    /// enabled, so they are left out. Without a Follower nothing was heard yet.
    /// </summary>
    public static IEnumerable<string> Of(Animator animator) => animator.SceneObject.GetScript<Follower>()?.Seen.Skip(2) ?? [];

    public override void OnEnter(Animator animator, int layer) => Note(animator, "enter");

    public override void OnUpdate(Animator animator, int layer) => Note(animator, "update");

    public override void OnExit(Animator animator, int layer) => Note(animator, "exit");

    /// <summary>
    /// The Follower is added at the first note, so the animator's object needs no preparation.
    /// </summary>
    private static void Note(Animator animator, string what) =>
        (animator.SceneObject.GetScript<Follower>() ?? animator.SceneObject.AddScript<Follower>()).Seen.Add(what);
}
