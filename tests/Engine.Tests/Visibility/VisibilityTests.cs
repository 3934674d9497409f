/*
 * Checks that a VisibilityWatch reports a sphere when it enters or leaves the camera's view or
 * changes its distance band, and stays silent otherwise. All changes gather in one list, so a
 * repeated report would shift the expected ones.
 */
namespace Vantor.Tests;

public sealed class VisibilityTests : IDisposable
{
    private readonly HeadlessGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void ChangesOfViewAndBandAreToldOnceInTheFrameInWhichTheyCome()
    {
        Camera camera = new SceneObject("eye").AddScript<Camera>();
        using var watch = new VisibilityWatch(game.Engine) { Camera = camera, Bands = [10, 50] };
        List<VisibilityChange> changes = [];
        watch.Changed += changes.Add;
        new SceneObject("maker").AddScript<Recorder>().Update = () =>
        {
            if (watch.Count == 0)
            {
                watch.Count = 2;
                watch.Set(0, new(0, 0, 5), 1);
                watch.Set(1, new(0, 0, -5), 1);
            }
        };

        game.Frame();
        // Sphere 1 lies behind the camera and is not reported. Sphere 0 is 5 away, below the first
        // limit of 10, so its band is 0.
        Assert.Equal([new(0, true, false, 0, 0)], changes);
        game.Frame();
        watch.Set(0, new(0, 0, 20), 1);
        game.Frame();
        camera.Transform.LocalAngles = new(0, 180, 0);
        game.Frame();
        // At distance 20 sphere 0 moves to band 1; the half turn then hides it and shows sphere 1.
        // The second frame added nothing.
        Assert.Equal([new(0, false, false, 1, 0), new(0, false, true, 1, 1), new(1, true, false, 0, 0)], changes[1..]);
    }
}
