/*
 * Checks how chains of joints lag behind a body that moves. The first test drives a bare
 * DampingBlend on three joints made by hand, turns the body and measures the tip soon after and
 * again at rest. The second loads a real shark, swims it forward frame by frame and reads the bend
 * of its two barbels from their local rotations. Both step the game's time themselves, so what
 * they measure follows from the frame length they choose.
 */
using System.Numerics;
using Vantor;
using ZOLT.Art.Sharks;

namespace ZOLT.Client.Tests.Sharks;

public sealed class DampingBlendTests
{
    /// <summary>A chain that no clip moves would otherwise take its own swing for its pose and curl up.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void AChainTrailsBehindAndComesToRestInItsPose(float scale)
    {
        using HeadlessGame game = new();
        game.Engine.Enter();
        SceneObject body = new("body");
        body.Transform.LocalScale = new Vector3(scale);
        SceneObject[] joints = new SceneObject[3];
        for (int i = 0; i < joints.Length; i++)
        {
            // Each joint hangs on the one before it, one unit behind, so the tip rests three units
            // behind the body.
            joints[i] = new SceneObject($"joint {i}", i == 0 ? body : joints[i - 1]);
            joints[i].Transform.LocalPosition = new Vector3(0, 0, -1);
        }

        body.AddScript<DampingBlend>(blend =>
        {
            blend.ParentTransform = body;
            blend.joints.AddRange(joints);
        });
        game.Run(0.1);

        body.Transform.LocalAngles = new Vector3(0, 90, 0);
        game.Run(0.05);
        // A quarter turn about Y takes the tip from (0, 0, -3) to (-3, 0, 0); at scale 3 that is
        // (-9, 0, 0).
        Vector3 straight = new Vector3(-3, 0, 0) * scale;
        // The joints may swing but not stretch: neighbours stay one scaled unit apart even in the
        // middle of the turn.
        Assert.Equal(scale, Vector3.Distance(joints[0].Transform.Position, joints[1].Transform.Position), 1e-3f);
        Assert.True(Vector3.Distance(straight, joints[2].Transform.Position) > 0.3f * scale, "The tip has turned with the body at once.");

        game.Run(5);
        Assert.True(Vector3.Distance(straight, joints[2].Transform.Position) < 0.01f * scale, $"The tip rests at {joints[2].Transform.Position}.");
    }

    /// <summary>They give way to the water at any frame rate, but stay off the chin, and don't swing after a jump or a pause.</summary>
    [Theory]
    [InlineData(12)]
    [InlineData(60)]
    public void BarbelsTrailBehindASwimmerOnly(int framesASecond)
    {
        using HeadlessGame game = new();
        game.Engine.Enter();
        game.Engine.Assets.AddSource(ContentFolder.OfGame());
        game.Engine.Assets.Types.Add(typeof(GameArt).Assembly);
        _ = game.Engine.Part<GameArt>();
        SceneObject shark = game.Engine.Assets.Load<Template>(new SharkVisual("Nurse_Shark").Path)!.Copy();
        shark.Transform.LocalScale = new Vector3(50);
        Transform snout = shark.FindChild("ROOT/BODYW/Body01/Head/Mouth_All/Upper Mouth")!.Transform;
        Transform[] barbels = [.. new[] { "Barbel_R", "Barbel_L" }.Select(name => snout.SceneObject.FindChild(name)!.Transform)];
        float cruise = shark.GetScript<SharkMotion>()!.Recipe!.Length * 50;
        Frame(0);
        Assert.All(Bends(), static bend => Assert.InRange(bend, 0, 3));

        // A leap of three seconds' way in one frame, then a single frame of 60 seconds; after
        // either the barbels must hang at rest and not swing out.
        foreach (Action interruption in (Action[])[() => Frame(cruise * 3), () => game.Frame(seconds: 60)])
        {
            for (int i = 0; i < framesASecond; i++)
            {
                Frame(cruise / framesASecond);
            }

            Assert.All(Bends(), static bend => Assert.InRange(bend, 12, 40));
            interruption();
            Assert.All(Bends(), static bend => Assert.InRange(bend, 0, 3));
        }

        void Frame(float way)
        {
            shark.Transform.Position += shark.Transform.Forward * way;
            game.Frame(1.0 / framesASecond);
        }

        // The angle of a rotation is 2·acos(|W|): a W of 0.966 gives about 30 degrees. W and -W
        // mean the same rotation, hence Abs; Clamp keeps a rounding error above 1 from giving NaN.
        IEnumerable<float> Bends() => barbels.Select(static barbel =>
            2 * MathF.Acos(Math.Clamp(MathF.Abs(barbel.LocalRotation.W), 0, 1)) * 180 / MathF.PI);
    }
}
