/*
 * Checks how the quality level is picked for a device and how effects are switched off to save
 * work. The first test feeds a small device list to QualityManager. The second places objects
 * before and behind a camera and moves them, with QLODManager deciding each time which are seen
 * and which are near enough for their effects.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Client.Tests.Quality;

public sealed class QualityTests
{
    /// <summary>
    /// Names are compared without case, signs and the trademark, so "Reef-Phone 7 (TM)" meets
    /// reefphone7. With 1999 of memory the same device falls to Low, and a name on no list gets
    /// High.
    /// </summary>
    [Theory]
    [InlineData("Reef-Phone 7 (TM)", 8000, DeviceLevel.Mid)]
    [InlineData("Reef-Phone 7 (TM)", 1999, DeviceLevel.Low)]
    [InlineData("Old Painter", 8000, DeviceLevel.Low)]
    [InlineData("never heard of", 8000, DeviceLevel.High)]
    public void TheFirstKnownNameDecidesUnlessMemoryIsShort(string name, int memory, DeviceLevel expected)
    {
        using HeadlessGame game = new();
        game.Engine.Assets.Types.Add(typeof(QualityManager).Assembly);
        game.Engine.Assets.AddSource(KeptContent.OfGame);
        game.Engine.Assets.AddSource(new MemoryContent
        {
            ["settings/Devices.asset"] = "!DeviceQualityConfig { mid: [ reefphone7 ], low: [ oldpainter ] }",
        });
        QualityManager quality = game.Engine.Part<QualityManager>();
        quality.Init(new DeviceInfo("unknown box", "en", memory, name));
        Assert.Equal(expected, quality.QualityLevel);
        Assert.Equal(expected != DeviceLevel.Low, quality.ParticleOn);
    }

    [Fact]
    public void ObjectsRestWhileTheCameraLooksElsewhereAndTheirPlacesAreUsedAgain()
    {
        using HeadlessGame game = new();
        Camera camera = new SceneObject("Camera").AddScript<Camera>();
        QLODManager manager = new SceneObject("Watch").AddScript<QLODManager>(m =>
        {
            m.refcam = camera;
            // Effects run up to a distance of 20. At 30 the fish is still seen but its bubbles
            // rest; at 5 they run again.
            m.highLevelBoundingDistance.Add(20);
        });
        (QLODBaseHandler fish, SceneObject bubbles) = Add(new Vector3(0, 0, 10));
        (QLODBaseHandler behind, _) = Add(new Vector3(0, 0, -10));
        game.Frames(2);
        Assert.True(fish.IsVisible && bubbles.Active);
        Assert.False(behind.IsVisible);

        fish.Transform.Position = new Vector3(0, 0, 30);
        game.Frames(2);
        Assert.True(fish.IsVisible);
        Assert.False(bubbles.Active);
        fish.Transform.Position = new Vector3(0, 0, 5);
        game.Frames(2);
        Assert.True(bubbles.Active);

        behind.SceneObject.Destroy();
        // The destroyed object gives its place back during this frame. The newcomer then takes it,
        // so the count stays at 2 instead of growing to 3.
        game.Frame();
        Add(new Vector3(0, 0, 12));
        game.Frames(2);
        Assert.Equal(2, manager.SphereCount);

        static (QLODBaseHandler Handler, SceneObject Effect) Add(Vector3 place)
        {
            SceneObject one = new("Fish");
            one.Transform.Position = place;
            SceneObject effect = new("Bubbles", one);
            QLODBaseHandler handler = one.AddScript<QLODBaseHandler>();
            one.AddScript<QToggleParticle>(t => t.fxs.Add(effect));
            return (handler, effect);
        }
    }
}
