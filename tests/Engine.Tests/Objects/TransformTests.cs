/*
 * Checks turning, reparenting and change tracking of transforms against poses worked out by hand,
 * within small tolerances where floats are calculated. The objects live in a HeadlessGame that
 * each test gets for itself.
 */
using System.Numerics;

namespace Vantor.Tests;

public sealed class TransformTests : IDisposable
{
    private readonly HeadlessGame game = new();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Forward at rest is +Z. For (45, 90, 0) the turn about X gives (0, -0.7071, 0.7071), then Y
    /// carries the Z part over to X. The third row shows that Z comes first, since there it leaves
    /// +Z where it is.
    /// </summary>
    [Theory]
    [InlineData(0, 90, 0, 1, 0, 0)]
    [InlineData(90, 0, 0, 0, -1, 0)]
    [InlineData(90, 0, 90, 0, -1, 0)]
    [InlineData(45, 90, 0, 0.7071f, -0.7071f, 0)]
    public void AnglesTurnAboutZThenXThenY(float x, float y, float z, float forwardX, float forwardY, float forwardZ)
    {
        var thing = new SceneObject("a");
        thing.Transform.LocalAngles = new Vector3(x, y, z);
        Assert.True(Vector3.Distance(new Vector3(forwardX, forwardY, forwardZ), thing.Transform.Forward) < 1e-4f);
    }

    /// <summary>
    /// At X = 90 the turns about Y and Z fall together and just their difference remains: 20 - 30 =
    /// -10, read as Y = 350 with Z = 0.
    /// </summary>
    [Theory]
    [InlineData(-30, 400, 10, 330, 40, 10)]
    [InlineData(0, -1, 0, 0, 359, 0)]
    [InlineData(-90, 20, 0, 270, 20, 0)]
    [InlineData(90, 20, 30, 90, 350, 0)]
    public void AnglesReadBackFromZeroTo360(float x, float y, float z, float readX, float readY, float readZ)
    {
        var thing = new SceneObject("a");
        thing.Transform.LocalAngles = new Vector3(x, y, z);
        Assert.True(Vector3.Distance(new Vector3(readX, readY, readZ), thing.Transform.LocalAngles) < 0.05f, $"{thing.Transform.LocalAngles}");
    }

    [Fact]
    public void AChildKeepsItsWorldPoseOnAnotherParent()
    {
        var turned = new SceneObject("turned");
        turned.Transform.LocalPose = new(new(5, 0, 0), Angles.ToRotation(0, 90, 0), new(2));
        var child = new SceneObject("child");
        child.Transform.LocalPosition = new(1, 2, 3);
        child.SetParent(turned, keepWorldPose: true);
        Assert.True(Vector3.Distance(new(1, 2, 3), child.Transform.Position) < 1e-4f);
        // The parent's scale is 2, so a local 0.5 keeps the child at 1 in the world.
        Assert.True(Vector3.Distance(new(0.5f), child.Transform.LocalScale) < 1e-4f);

        // Setting Parent keeps the local pose instead, so the child is now half as large in the
        // world.
        child.Parent = null;
        Assert.True(Vector3.Distance(new(0.5f), child.Transform.WorldScale) < 1e-4f);
    }

    [Fact]
    public void LeavingAParentWithoutSizeGivesFiniteNumbers()
    {
        var flat = new SceneObject("flat");
        flat.Transform.LocalScale = Vector3.Zero;
        var child = new SceneObject("child", flat);
        child.Transform.LocalPosition = new(1, 2, 3);
        child.Transform.Position = new(4, 4, 4);
        child.SetParent(null, keepWorldPose: true);
        TransformPose pose = child.Transform.WorldPose;
        // One NaN or infinity in any part spoils the whole sum, so a single check covers the pose.
        Assert.True(float.IsFinite(pose.Position.LengthSquared() + pose.Scale.LengthSquared() + pose.Rotation.LengthSquared()));
    }

    [Fact]
    public void AParentsMoveSetsTheMovedFlagUntilItIsCleared()
    {
        var parent = new SceneObject("parent");
        var child = new SceneObject("child", parent);
        child.Transform.ClearMoved();
        Assert.False(child.Transform.Moved);
        parent.Transform.LocalPosition = Vector3.One;
        Assert.True(child.Transform.Moved);
        // Asked twice, since reading must not clear the flag.
        Assert.True(child.Transform.Moved);
        child.Transform.ClearMoved();
        Assert.False(child.Transform.Moved);
        Assert.Equal(Vector3.One, child.Transform.Position);
    }
}
