/*
 * Checks the camera's conversions between world, screen and viewport and the rays it casts, mostly
 * by going one way and back. The constructor gives the camera a place off the origin and a turn
 * about three axes, so that a mixed-up axis or sign would show. The test of directions on the
 * screen replaces that pose by the identity.
 */
using System.Numerics;

namespace Vantor.Tests;

public sealed class CameraTests : IDisposable
{
    private readonly HeadlessGame game = new();
    private readonly Camera camera;

    public CameraTests()
    {
        camera = new SceneObject("Eye").AddScript<Camera>();
        camera.Transform.Position = new Vector3(3, 2, -10);
        camera.Transform.LocalAngles = new Vector3(11, 25, 4);
    }

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 1)]
    [InlineData(false, 0.5f)]
    public void PlacesOnTheScreenLeadBackToTheWorld(bool flat, float share)
    {
        camera.FlatHalfHeight = flat ? 6 : 0;
        // A share of 0.5 makes the viewport start at 0.5 across, so its offset and its size must
        // enter both conversions.
        camera.Viewport = new Viewport(1 - share, 0, share, share);
        Vector3 point = new(2, 1, 7);

        Vector3 onScreen = camera.WorldToScreen(point);
        AssertClose(point, camera.ScreenToWorld(onScreen));

        Ray ray = camera.ScreenRay(new Vector2(onScreen.X, onScreen.Y));
        AssertClose(point, ray.At(Vector3.Distance(ray.Origin, point)));
        // Rays start on the near plane and not at the eye, so the origin's depth along Forward
        // equals Near.
        Assert.Equal(camera.Near, Vector3.Dot(ray.Origin - camera.Transform.Position, camera.Transform.Forward), 1e-3f);
    }

    [Fact]
    public void RightAndUpInTheWorldAreRightAndUpOnTheScreen()
    {
        camera.Transform.LocalPose = TransformPose.Identity;
        Vector3 shown = camera.WorldToViewport(new Vector3(0.1f, 0.2f, 1));
        Assert.True(shown is { X: > 0.5f, Y: > 0.5f });
    }

    [Fact]
    public void AProjectionSetByHandHoldsForRaysUntilReset()
    {
        Ray own = camera.ViewportRay(new Vector2(0.9f, 0.9f));
        camera.Projection = Projections.Orthographic(-2, 2, -2, 2, camera.Near, camera.Far);
        // In an orthographic projection all rays are parallel to Forward, even near a corner such
        // as (0.9, 0.9).
        AssertClose(camera.Transform.Forward, camera.ViewportRay(new Vector2(0.9f, 0.9f)).Direction);

        camera.ResetProjection();
        AssertClose(own.Direction, camera.ViewportRay(new Vector2(0.9f, 0.9f)).Direction);
    }

    private static void AssertClose(Vector3 expected, Vector3 actual) => Assert.InRange(Vector3.Distance(expected, actual), 0, 2e-3f);
}
