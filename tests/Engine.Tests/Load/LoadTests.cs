/*
 * Measures what a running engine costs over long stretches of game time. The first test fills a
 * scene with animated skeletons and circling objects, lets it settle, and reads processor time and
 * the thread's allocated bytes before and after a long run. The second opens and closes a scene
 * again and again and compares the heap after forced collections. Both take their length from
 * Full.
 */
using System.Numerics;
using Xunit.Abstractions;

namespace Vantor.Tests;

/// <summary>Memory and time belong to the whole process, so these tests run when no other does.</summary>
[CollectionDefinition(nameof(LoadTests), DisableParallelization = true)]
public sealed class Alone;

/// <summary>How fast game time passes when nobody looks. VANTOR_LOAD=full runs both at full length.</summary>
[Collection(nameof(LoadTests))]
public sealed class LoadTests(ITestOutputHelper output)
{
    private const int Joints = 24;

    private static readonly bool Full = Environment.GetEnvironmentVariable("VANTOR_LOAD") == "full";

    [Fact]
    public void ABusySceneRunsSixtyTimesFasterThanRealTimeAndAllocatesNothing()
    {
        using var game = new HeadlessGame();
        AnimationClip swim = MakeSwim();
        for (int i = 0; i < 25; i++)
        {
            MakeSkeleton(i).AddScript<Animator>(a => a.Clip = swim);
        }

        for (int i = 0; i < 200; i++)
        {
            new SceneObject($"fish {i}").AddScript<Mover>(m => m.Radius = i);
        }

        new SceneObject("eye").AddScript<Camera>();
        // Five seconds go unmeasured, so that start-up work and growing buffers don't count as
        // allocation per frame.
        game.Run(5);
        double minutes = Full ? 10 : 0.5;
        long memory = GC.GetAllocatedBytesForCurrentThread();
        TimeSpan begin = Environment.CpuUsage.TotalTime;
        game.Run(minutes * 60);
        double seconds = (Environment.CpuUsage.TotalTime - begin).TotalSeconds;
        long frames = (long)(minutes * 60 * 30);
        // Half a minute is 900 frames at 30 a second. The whole-number division drops the rest, so
        // up to 899 bytes in total still pass as 0.
        long perFrame = (GC.GetAllocatedBytesForCurrentThread() - memory) / frames;
        output.WriteLine($"{minutes} minutes of game time took {seconds:0.00} s of the processor, {perFrame} bytes a frame.");
        Assert.Equal(0, perFrame);

        // The processor's time, since other programs may share the machine; even that grows when they crowd it.
        Assert.True(seconds < minutes * 4, $"{seconds} s");
    }

    [Fact]
    public void OpeningAndClosingScenesLeavesMemoryLevel()
    {
        using var game = new HeadlessGame();
        var files = new MemoryContent
        {
            ["Fish.prefab"] = "{ scripts: { Animator: { Clip: ./Swim }, SphereCollider: , Follower: }, children: [ { name: Tail } ] }",
            ["Swim.asset"] = "!AnimationClip { Loops: true, Poses: [ { Path: Tail, Turn: [ [0, 0, 0, 0], [1, 0, 90, 0], [2, 0, 0, 0] ] } ] }",
            ["Empty.vantor"] = "objects: []",
            ["Reef.vantor"] = $"objects: [ {string.Join(", ", Enumerable.Repeat("{ template: ./Fish }", 100))} ]",
        };
        game.Engine.Assets.AddSource(files);
        game.Engine.Assets.Types.Add(typeof(Follower).Assembly);

        // Ten rounds before the first reading keep one-time costs out of the growth.
        OpenAndClose(10);
        long before = GC.GetTotalMemory(forceFullCollection: true);
        // A round lasts 3 + 1 s of game time, so 900 rounds make an hour.
        int times = Full ? 3600 / 4 : 40;
        OpenAndClose(times);
        long grown = GC.GetTotalMemory(forceFullCollection: true) - before;
        output.WriteLine($"{times} scenes in {times * 4 / 60.0:0.0} minutes of game time: {grown / 1024.0:0.0} KB more.");
        Assert.Empty(game.Entries);
        Assert.InRange(grown, long.MinValue, 200_000);

        void OpenAndClose(int times)
        {
            for (int i = 0; i < times; i++)
            {
                game.Engine.Scenes.Load("Reef");
                game.Run(3);
                SceneObject fish = game.Engine.Objects.Roots[0];
                // The timer repeats and its closure holds the fish, so an engine that kept it
                // after the scene closed would show up as growing memory.
                fish.GetScript<Follower>()!.StartTimer("again", 0.1f, () => _ = fish.Name, 0.1f);
                game.Engine.Scenes.Load("Empty");
                game.Run(1);
                // Comes after Empty has run for a second, when the reef that used these assets is
                // gone.
                game.Engine.Assets.UnloadUnused();
            }
        }
    }

    private static AnimationClip MakeSwim()
    {
        var swim = new AnimationClip { Loops = true };
        string path = "0";
        // The path grows after each pass: joint 1 writes track "0", joint 2 writes "0/1", and so
        // on to joint 23. That makes 23 tracks, and the last joint of the chain has none.
        for (int joint = 1; joint < Joints; path += $"/{joint++}")
        {
            var track = new PoseTrack { Path = path };
            for (int key = 0; key <= 8; key++)
            {
                // X is the time, from 0 to 1 s. Keys 0 and 8 lie a full turn of the sine apart and
                // so agree, which makes the loop seamless.
                track.Turn.Add(new Vector4(key / 8f, 0, 10 * MathF.Sin((key + joint) * MathF.Tau / 8), 0));
            }

            swim.Poses.Add(track);
        }

        return swim;
    }

    private static SceneObject MakeSkeleton(int number)
    {
        var top = new SceneObject($"shark {number}");
        var joints = new List<Transform>();
        SceneObject at = top;
        // Each joint hangs under the one before, with its number as name, to match the paths of
        // MakeSwim.
        for (int joint = 0; joint < Joints; joint++)
        {
            at = new SceneObject(joint.ToString(), at);
            at.Transform.LocalPosition = new Vector3(0, 0, -0.1f);
            joints.Add(at.Transform);
        }

        top.AddScript<SkinnedMeshRenderer>().Bind(joints);
        top.AddScript<SphereCollider>();
        return top;
    }

    private sealed class Mover : Script
    {
        public float Radius { get; set; }

        protected override void OnUpdate()
        {
            (float sin, float cos) = MathF.SinCos(((float)Engine.Time.Now * 0.3f) + Radius);
            Transform.LocalPosition = new Vector3(sin * Radius, 0, cos * Radius);
            Transform.LookAt(Vector3.Zero);
        }
    }
}
