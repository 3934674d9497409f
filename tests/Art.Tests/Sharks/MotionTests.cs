/*
 * Checks how sharks move in a game without a window, by reading animator states, joint angles and
 * events instead of pictures. Each test puts one or more sharks into the tank, starts something by
 * trigger, state name or duel move, and steps the game by frames or seconds before it reads what
 * came of it. xUnit makes a new instance for each test case, so each case has a tank with its own
 * clock and log, which Dispose ends.
 */
using System.Numerics;
using Vantor;
using ZOLT.Art.Sharks;

namespace ZOLT.Art.Tests.Sharks;

public sealed class MotionTests : IDisposable
{
    private const string Head = "ROOT/BODYW/Body01/Head";

    private readonly SharkTank tank = new();

    public void Dispose() => tank.Dispose();

    /// <summary>Effects, cameras and battles look for these by name.</summary>
    [Theory]
    [InlineData(Head + "/Mouth_All")]
    [InlineData("ROOT/BODYW/Body01/fin_Dorsal _01")]
    [InlineData("ROOT/BODYW/Body01/Body02/Body03/Body04")]
    [InlineData(Head + "/Mouth_All/Upper Mouth/Eye_All/Eye_R/Eyeball_R")]
    [InlineData(Head + "/Mouth_All/Upper Mouth/Eye_All/Eye_L/Eyeball_L")]
    public void JointsAreFoundWhereTheGameLooksForThem(string path)
    {
        SceneObject shark = tank.Put(new SharkVisual("Great_White", SharkQuality.Mid));
        Assert.NotNull(shark.FindChild(path));
        // The skin's renderer is looked up by its place as the second child, so reordering the
        // model's children breaks this.
        Assert.NotNull(shark.Children[1].GetScript<SkinnedMeshRenderer>());
        Assert.NotNull(shark.GetScript<BoxCollider>());
    }

    [Fact]
    public void EveryStateCanBePlayedAndCalmReturnsFromAllOfThem()
    {
        foreach (string name in (string[])["Bull_Shark", "Collossal_Squid_3"])
        {
            SceneObject shark = tank.Put(new SharkVisual(name, SharkQuality.Low));
            Animator animator = shark.GetScript<Animator>()!;
            // What each layer plays after the tank's two opening frames counts as rest, so no
            // state names need to be written down here.
            string[] resting = [.. Enumerable.Range(0, animator.LayerCount).Select(layer => animator.StateOf(layer).Name)];
            foreach (AnimationLayer layer in animator.Controller!.Layers)
            {
                int index = animator.LayerOf(layer.Name);
                foreach (AnimationState state in layer.States)
                {
                    animator.Play(state.Name, index, fadeIn: 0.1f);
                    tank.Game.Frames(4);
                }

                // The trigger comes when the layer's last state is only four frames old, and
                // twelve frames must bring all layers back to rest, not just the one whose states
                // were played.
                animator.SetTrigger("ToIdle");
                tank.Game.Frames(12);
                Assert.Equal(resting, Enumerable.Range(0, animator.LayerCount).Select(i => animator.StateOf(i).Name));
            }
        }

        // A state that plays well but logs a warning fails here.
        Assert.Empty(tank.Complaints);
    }

    /// <summary>A scene may end in the middle of a roar.</summary>
    [Fact]
    public void WhoGathersItsPowerShinesUntilItIsHidden()
    {
        SceneObject shark = tank.Put(new SharkVisual("Leopard_Shark", SharkQuality.Low));
        // The light joins after the model's first two frames, so whatever hands out the emission
        // has to find skins that come late.
        SkinLight light = shark.AddScript<SkinLight>();
        Animator animator = shark.GetScript<Animator>()!;
        animator.Play("Skill_Roar", animator.LayerOf("Skill"));
        tank.Game.Frames(4);
        Assert.InRange(light.Emission, 0.1f, 1);
        // No frame runs between hiding and the check, so hiding itself must put out the glow; an
        // update in the next frame would come too late.
        shark.Active = false;
        Assert.Equal(0, light.Emission);
    }

    [Fact]
    public void AMealIsEatenInThirdsWithSnappingJaws()
    {
        SceneObject shark = tank.Put(new SharkVisual("Leopard_Shark", SharkQuality.Low));
        Animator animator = shark.GetScript<Animator>()!;
        Transform jaw = shark.FindChild(Head + "/Mouth_All/Lower Mouth")!.Transform;
        List<float> eaten = [];
        // Handlers get the share eaten so far, not the size of one bite, so three bites give 1/3,
        // 2/3 and 1.
        shark.GetScript<SharkMotion>()!.Eaten += eaten.Add;

        animator.SetTrigger("Feeding_MouthOpen");
        tank.Game.Run(0.5);
        Assert.True(animator.IsIn("Assassin_feeding ready", layer: 3));
        // Kept as the measure for the snap: with a jaw 36 degrees open, the angle must be below 12
        // five frames after the order to eat.
        float open = jaw.LocalAngles.X;
        Assert.True(open > 30);

        animator.Set("Feeding_Eat_Multi_Bite", true);
        animator.SetTrigger("FeedingEat");
        tank.Game.Frames(5);
        Assert.True(animator.GetBool("Feeding_Is_Eating"));
        Assert.True(Angles.Between(0, jaw.LocalAngles.X) < open / 3, "The jaws have snapped shut.");
        // Three seconds cover the remaining bites and the end of the meal. The test never writes
        // Feeding_Is_Eating, so the flag has to rise and fall by itself.
        tank.Game.Run(3);
        Assert.False(animator.GetBool("Feeding_Is_Eating"));
        Assert.Equal([1 / 3f, 2 / 3f, 1], eaten);
    }

    [Fact]
    public void EachDiverOfATeamHasAWayDownOfItsOwn()
    {
        Animator animator = tank.Put(new SharkVisual("Leopard_Shark", SharkQuality.Low)).GetScript<Animator>()!;
        HashSet<string> ways = [];
        for (int number = 1; number <= 5; number++)
        {
            // The number has to be there before the trigger, since it picks the way when the dive
            // starts. Each round asks for the next dive when the last is two frames old, so a
            // running dive must give way.
            animator.Set("Feeding_Deep_Random", number);
            animator.SetTrigger("Feeding_Dive");
            tank.Game.Frames(2);
            ways.Add(animator.StateOf(3).Name);
        }

        Assert.Equal(5, ways.Count);
        Assert.All(ways, static way => Assert.StartsWith("Feeding_Dive", way, StringComparison.Ordinal));
    }

    /// <summary>In a duel both stand on one point: their own movements must set them nose to nose.</summary>
    [Fact]
    public void DuelistsFaceEachOtherAndBiteAtTheTimesOfTheirRhythm()
    {
        const float loop = 7.2f;
        float[] slow = [1.8f, 5.4f], quick = [0.6f, 1.8f, 3, 4.2f, 5.4f, 6.6f];
        // Each move takes its own bite times first and the other's second, so the two lists change
        // places between the duelists, and the sign at the end differs with the side.
        Transform[] bodies = [.. new[] { new DuelMove("slow", loop, slow, quick, -1), new DuelMove("quick", loop, quick, slow, 1) }.Select(move =>
        {
            SceneObject shark = tank.Put(new SharkVisual("Tiger_Shark", SharkQuality.Low));
            DuelMoves.Play(shark.GetScript<Animator>()!, move);
            return shark.FindChild("ROOT/BODYW")!.Transform;
        })];
        int bites = 0;
        // Only the quick one's bites are counted, six in a loop. The body is a joint deep in the
        // model, so its script is fetched from the root.
        bodies[1].SceneObject.Root.GetScript<SharkMotion>()!.Bitten += () => bites++;
        // 24 steps of 0.3 seconds make one loop. Should rounding add another step, it ends near
        // 7.5 seconds, before a bite of the next loop could come at 7.8.
        for (float time = 0; time < loop; time += 0.3f)
        {
            tank.Game.Run(0.3);
            // Points from left to right. If the moves left both on one spot, Normalize would give
            // NaN and both comparisons would fail. A product of 0.8 allows about 37 degrees off
            // the line.
            Vector3 between = Vector3.Normalize(bodies[1].Position - bodies[0].Position);
            Assert.True(Vector3.Dot(bodies[0].Forward, between) > 0.8f, $"The left one looks away at {time}");
            Assert.True(Vector3.Dot(bodies[1].Forward, between) < -0.8f, $"The right one looks away at {time}");
        }

        Assert.Equal(quick.Length, bites);
    }

    [Fact]
    public void ATurningSharkLeansIntoTheCurve()
    {
        SceneObject shark = tank.Put(new SharkVisual("Blue_Shark", SharkQuality.Low));
        Transform trunk = shark.FindChild("ROOT")!.Transform;
        // Two degrees a frame make 60 in all, and the lean is read straight after the last step,
        // while the turn still counts.
        for (int i = 0; i < 30; i++)
        {
            shark.Transform.LocalAngles += new Vector3(0, 2, 0);
            tank.Game.Frame();
        }

        // The sign matters: a positive turn about Y calls for a negative roll about Z, here of 10
        // to 45 degrees.
        Assert.InRange(Angles.Between(0, trunk.LocalAngles.Z), -45, -10);
        Assert.True(trunk.Up.Y > 0 && Vector3.Dot(trunk.Up, shark.Transform.Right) > 0.1f, "Its back points to the inside of the curve.");
    }

    private sealed class SkinLight : Script, IShiningSkin
    {
        public float Emission { get; private set; }

        public void SetEmission(float emission) => Emission = emission;
    }
}
