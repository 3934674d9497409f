using System.Numerics;
using Vantor;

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
        Vector3 straight = new Vector3(-3, 0, 0) * scale;
        Assert.Equal(scale, Vector3.Distance(joints[0].Transform.Position, joints[1].Transform.Position), 1e-3f);
        Assert.True(Vector3.Distance(straight, joints[2].Transform.Position) > 0.3f * scale, "The tip has turned with the body at once.");

        game.Run(5);
        Assert.True(Vector3.Distance(straight, joints[2].Transform.Position) < 0.01f * scale, $"The tip rests at {joints[2].Transform.Position}.");
    }
}
