/*
 * Tests how text files become records and templates. Each test writes its files into a content
 * source in memory, loads them through the asset library, and checks either the objects made or
 * the faults told. Faults reach the tests in two ways: as ContentFault values with line and field,
 * or as messages in the game's log. Records are shared between loads, whereas templates are copied
 * into the scene, and the last tests cover how long both live.
 */
using System.Numerics;
using Dorvane.BaseGame;

namespace Vantor.Tests;

public sealed class AuthoredDataTests : IDisposable
{
    private readonly HeadlessGame game = new();
    private readonly MemoryContent files = new();

    public AuthoredDataTests()
    {
        // Files can only name types the library knows, so the assembly with the records and
        // scripts is added before anything loads.
        game.Engine.Assets.Types.Add(typeof(FishRecord).Assembly);
        game.Engine.Assets.AddSource(files);
    }

    private AssetLibrary Assets => game.Engine.Assets;

    public void Dispose() => game.Dispose();

    [Fact]
    public void ARecordHoldsEveryKindOfValueAndKeepsDefaults()
    {
        files["Fish/Bob.asset"] = """
            !FishRecord
            speed: 3.5
            Mood: Angry
            Color: "#ff0000"
            Age: 4
            Deeds:
              - !Bite { Teeth: 7 }
              - !Heal
            Places:
              - { Id: reef }
              - { Id: cave, Depth: 30 }
            Prices: { pearl: 5 }
            Jaw: { Teeth: 99 }
            Friend: ./Ann
            """;
        // Bob and Ann refer to each other, so loading must hand out the Bob already begun instead
        // of starting him again without end.
        files["Fish/Ann.asset"] = "!FishRecord { Friend: Fish/Bob }";

        FishRecord bob = Assets.Load<FishRecord>("Fish/Bob")!;
        // The file gives no name; the record takes it from its path.
        Assert.Equal("Bob", bob.Name);
        Assert.Equal((3.5f, Mood.Angry, new Vector3(1, 0, 0), 4), (bob.Speed, bob.Mood, bob.Color, bob.Age));
        Assert.Equal([typeof(Bite), typeof(Heal)], bob.Deeds.Select(d => d.GetType()));
        Assert.Equal(1, bob.Deeds[1].Strength);
        Assert.Equal([new Place("reef"), new Place("cave", 30)], bob.Places);
        Assert.Equal(5, bob.Prices["pearl"]);
        // The file sets only the Teeth of Jaw, so the strength of 3 is a default that must survive
        // a partly filled value.
        Assert.Equal((99, 3f), (bob.Jaw.Teeth, bob.Jaw.Strength));
        Assert.Same(bob, bob.Friend!.Friend);
        Assert.Empty(game.Entries);
    }

    [Fact]
    public void RecordsInherit()
    {
        // Old merges the shared values but its own Age of 90 wins over the merged 1. Young starts
        // from Old, so it gets Angry and the Bite from there and replaces only Age.
        files["Fish/All.assets"] = """
            .angry: &angry { Mood: Angry, Age: 1 }
            Old: !FishRecord
              <<: *angry
              Age: 90
              Deeds: [ !Bite { Teeth: 3 } ]
            Young: !FishRecord { base: ./Old, Age: 2 }
            """;

        FishRecord young = Assets.Load<FishRecord>("Fish/Young")!;
        FishRecord old = Assets.Load<FishRecord>("Fish/Old")!;
        Assert.Equal((Mood.Angry, 2, 90), (young.Mood, young.Age, old.Age));
        Assert.Equal(3, Assert.IsType<Bite>(young.Deeds[0]).Teeth);
        // An inherited deed is a copy of its own, so changing it in one record leaves the other
        // alone.
        Assert.NotSame(old.Deeds[0], young.Deeds[0]);
    }

    [Fact]
    public void AllFaultsOfAFileAreToldWithTheirLinesAndNothingIsMade()
    {
        files["Page.prefab"] = """
            name: Page
            scripts:
              Follower:
                Speed: 3
                target: Body
                Target: Boddy
              Window: {}
            children:
              - name: Body
                size: 4
              - scripts: { Recorder: { Events: 7 } }
            """;
        List<ContentFault> faults = [];
        Assets.FaultFound += faults.Add;

        Assert.Null(Assets.Load<Template>("Page"));
        // Six faults from one load show that reading goes on after the first. They are sorted, so
        // the order of telling doesn't matter.
        Assert.Equal([4, 5, 6, 7, 10, 11], faults.Select(f => f.Line).Order());
        Assert.Contains(faults, f => f.ToString().Contains("\"Target\" is meant"));
        Assert.Contains(faults, f => f.ToString().Contains("no script \"Window\""));
        Assert.Empty(game.Engine.Objects.Roots);
    }

    /// <summary>
    /// Each row pairs a faulty file with a piece of the message it must cause. "uplicate" leaves
    /// out the first letter, so the message may write it large or small.
    /// </summary>
    [Theory]
    [InlineData("!FishRecord { Age: old }", "no whole number")]
    [InlineData("!FishRecord { Mood: Sad }", "none of Calm, Angry")]
    [InlineData("!FishRecord { Deeds: [ { Strength: 1 } ] }", "Bite, Heal")]
    [InlineData("!FishRecord { Deeds: [ !Place { Id: a } ] }", "is no Deed")]
    [InlineData("!FishRecord { Places: [ { Depth: 2 } ] }", "\"Id\" is missing")]
    [InlineData("!HttpClient {}", "no type \"HttpClient\"")]
    [InlineData("!FishRecord { base: ./Nobody }", "to begin from")]
    [InlineData("!FishRecord { Age: 1, Age: 2 }", "uplicate")]
    [InlineData("", "empty")]
    public void AFaultyRecordIsAbsent(string text, string complaint)
    {
        files["X.asset"] = text;
        Assert.Null(Assets.Load<FishRecord>("X"));
        Assert.Contains(game.Entries, e => e.Message.Contains(complaint));
    }

    [Fact]
    public void AReferenceThatLeadsNowhereReadsAsAbsent()
    {
        files["X.asset"] = "!FishRecord { Friend: ./Gone, Age: 3 }";
        FishRecord x = Assets.Load<FishRecord>("X")!;
        Assert.Equal((null, 3), (x.Friend, x.Age));
        Assert.Contains("X.asset(1,23): X.Friend", Assert.Single(game.Entries).Message);
    }

    [Fact]
    public void EachCopyOfATemplateRefersToItsOwnParts()
    {
        // The paths are read from the object that holds the script: a dot is itself, two dots its
        // parent. The same path Body gives an object for Target but a script for Mate, as the
        // field's type asks.
        files["Fish.prefab"] = """
            name: anything
            scripts:
              Follower: { Target: Body, Tail: Body/Tail, Mate: Body, Others: [ ., Body ] }
            children:
              - name: Body
                scripts: { Follower: { Target: .. } }
                children: [ { name: Tail, at: [0, 0, -1] } ]
            """;
        Template template = Assets.Load<Template>("Fish")!;
        Follower first = template.Copy<Follower>();
        Follower second = template.Copy<Follower>(new SceneObject("parent"));

        // The file name wins over the name written inside the file.
        Assert.Equal("Fish", second.SceneObject.Name);
        Assert.Same(second.SceneObject.FindChild("Body"), second.Target);
        Assert.Same(second.SceneObject.FindChild("Body/Tail")!.Transform, second.Tail);
        Assert.Same(second.SceneObject, second.Others[0]);
        Assert.Same(second.Mate!.SceneObject, second.Target);
        Assert.NotSame(first.Target, second.Target);
        // The notes tell the order of a copy's life: the target is already known at creation, and
        // the mate has its own first note before this script is enabled.
        Assert.Equal(["created with Body", "enabled, mate saw 1"], first.Seen);
    }

    [Fact]
    public void ATemplateCanBePartOfAnotherAndBeChangedThere()
    {
        files["Fin.prefab"] = "{ name: Fin, children: [ { name: Tip, scripts: { Follower: {} } } ] }";
        // Fin is used twice and edited only as Left, so the edit must not reach the other one.
        // After the Replace, the path /Fish leads from the top of the copy to the fish itself.
        files["Fish.prefab"] = """
            name: Fish
            children:
              - template: ./Fin
                name: Left
                scale: 2
                edit:
                  Tip: { active: false, scripts: { Follower: { Target: / Fish } } }
              - template: ./Fin
            """.Replace("/ Fish", "/Fish");
        SceneObject fish = Assets.Load<Template>("Fish")!.Copy();

        Assert.Same(fish, fish.FindChild("Left/Tip")!.GetScript<Follower>()!.Target);
        Assert.False(fish.FindChild("Left/Tip")!.Active);
        Assert.True(fish.FindChild("Fin/Tip")!.Active);
        // A template that contains itself could never be finished, so it must be refused instead
        // of loaded forever.
        files["Loop.prefab"] = "{ children: [ { template: ./Loop } ] }";
        Assert.Null(Assets.Load<Template>("Loop"));
    }

    [Fact]
    public void ATemplateMadeInCodeKeepsItsSkinOnItsOwnJoints()
    {
        Template shark = Template.Make(game.Engine, "Shark", top =>
        {
            var tail = new SceneObject("Tail", top);
            tail.Transform.LocalPosition = new(0, 0, -2);
            top.AddScript<SkinnedMeshRenderer>().Bind([top.Transform, tail.Transform]);
            // Fails the test if the scripts of the template itself ever come to life while it is
            // built or copied.
            top.AddScript<Recorder>(r => r.Created = () => Assert.Fail("a template never lives"));
        });
        Assert.Empty(game.Engine.Objects.Roots);
        SceneObject copy = shark.Copy();
        copy.Transform.Position = new(5, 0, 0);
        SkinnedMeshRenderer skin = copy.GetScript<SkinnedMeshRenderer>()!;
        // The copy's skin must follow the copy's tail and not the joint it was bound to in the
        // template.
        Assert.Same(copy.FindChild("Tail")!.Transform, skin.Joints[1]);
        Span<Matrix4x4> pose = stackalloc Matrix4x4[2];
        skin.ReadPose(pose);
        // The tail's rest offset of -2 cancels out against the pose it was bound in, so only the
        // copy's move by 5 remains.
        Assert.Equal(new Vector3(5, 0, 0), pose[1].Translation);
    }

    [Fact]
    public void CallsBoundInFilesAreCheckedWhenLoading()
    {
        files["Good.prefab"] = "{ scripts: { Caller: { Then: { Target: ., Operation: Add, Argument: 7 } } } }";
        files["Bad.prefab"] = "{ scripts: { Caller: { Then: { Target: ., Operation: Take } } } }";
        // Add exists on the Caller of the same object and Turn on none, so only the second event
        // is at fault.
        files["Path.prefab"] = "{ scripts: { Caller: , PathMover: { Events: [ { At: 0, Name: a, Operation: Add }, { At: 1, Name: b, Operation: Turn } ] } } }";
        Assert.Null(Assets.Load<Template>("Path"));
        Assert.Contains("\"Turn\"", game.Entries[0].Message);
        // Emptied so that the first entry checked below belongs to Bad and not to Path.
        game.Entries.Clear();
        Caller caller = Assets.Load<Template>("Good")!.Copy<Caller>();
        caller.Then!.Invoke();
        Assert.Equal(7, caller.Sum);
        Assert.Null(Assets.Load<Template>("Bad"));
        Assert.Contains("\"Take\"", game.Entries[0].Message);
    }

    [Fact]
    public void TheContentCheckTellsOfRequiredPartsThatAFileLeavesOut()
    {
        files["Whole.prefab"] = "{ name: Page, scripts: { PageWithParts: { Needed: . } } }";
        files["Lacking.prefab"] = "{ name: Page, children: [ { name: Body, scripts: { PageWithParts: { Optional: . } } } ] }";

        // Whole must pass and Lacking must give exactly one fault: its Optional is set, but Needed
        // is not.
        ContentFault fault = Assert.Single(ContentCheck.Run(Assets));
        Assert.Equal(("Lacking.prefab", "Page/Body PageWithParts"), (fault.File, fault.Field));
        Assert.Contains("\"Needed\"", fault.Message);
    }

    [Fact]
    public void ADataAssetIsSharedUntilItIsUnloaded()
    {
        files["X.asset"] = "!FishRecord { Age: 3 }";
        FishRecord x = Assets.Load<FishRecord>("X")!;
        // Changes the one shared record, so the next load sees 50 although the file says 3. The
        // copy takes over the 50 but has its own list of deeds.
        x.Age = 50;
        Assert.Equal(50, Assets.Load<FishRecord>("X")!.Age);
        FishRecord own = x.Copy();
        own.Deeds.Add(new Heal());
        Assert.Equal(("X", 50, 0), (own.Name, own.Age, x.Deeds.Count));

        Assets.Unload("X");
        Assert.False(x.Alive());
        // After unloading, the file is read afresh and the change is lost.
        Assert.Equal(3, Assets.Load<FishRecord>("X")!.Age);
    }

    [Fact]
    public void UnloadUnusedFreesWhatNobodyHolds()
    {
        files["X.asset"] = "!FishRecord {}";
        files["Held.prefab"] = "{ scripts: { Follower: { Fish: ./X } } }";
        (WeakReference template, WeakReference fish) = CopyAndDrop();

        GC.Collect();
        // The library itself still holds the template, so a collection alone doesn't free it.
        Assert.True(template.IsAlive);
        Assets.UnloadUnused();
        Assert.False(template.IsAlive);
        // The copy is still in the scene and its Follower refers to the fish, so the fish stays
        // while the template goes.
        Assert.True(fish.IsAlive);

        // What a method of its own held is certain to be gone when it has returned.
        (WeakReference Template, WeakReference Fish) CopyAndDrop()
        {
            Template loaded = Assets.Load<Template>("Held")!;
            return (new(loaded), new(loaded.Copy<Follower>().Fish));
        }
    }
}

/// <summary>
/// Needed can't be null by its type and Optional can, which is the difference the content check is
/// tested on. The null! only quiets the compiler: until a file fills it, Needed is null.
/// </summary>
public sealed class PageWithParts : Script
{
    public SceneObject Needed { get; set; } = null!;

    public SceneObject? Optional { get; set; }
}
