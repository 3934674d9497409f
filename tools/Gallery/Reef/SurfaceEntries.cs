/*
 * Shows the sea from above at a fixed hour. Open registers script types and game content first,
 * because the loads after it depend on them, then sets up camera and sky and hands the camera to
 * the loaded seascape as its viewer. The classes at the end only choose the hour, which also gives
 * the entry its name, as in "surface-morning".
 */
using Vantor;

namespace ZOLT.Gallery.Reef;

/// <summary>What a player sees before the dive.</summary>
public abstract class SurfaceEntry(DaySlot hour) : GalleryEntry
{
    public override string Name => $"surface-{hour.ToString().ToLowerInvariant()}";

    public override string Summary => "The sea above the village, before the dive.";

    public override void Open(GameEngine engine)
    {
        engine.Assets.Types.Add(typeof(SeascapeClass).Assembly);
        engine.Assets.AddSource(ContentFolder.OfGame());
        Camera camera = new SceneObject("Camera").AddScript<Camera>(static c => (c.FieldOfView, c.Far) = (45, 1000));
        camera.Transform.Position = new(-16, 20, -60);
        camera.Transform.Rotation = Angles.ToRotation(2.5f, 9, 0);
        new SceneObject("Light").AddScript<DayAndNightManager>(sky =>
            (sky.Day, sky.m_DebugMode, sky.m_DayTime) = (engine.Assets.Load<DayCycle>("village/Day")!, true, hour));
        engine.Assets.Load<Template>("village/Surface")!.Copy().GetScript<SeascapeClass>()!.Viewer = camera;
    }
}

public sealed class SurfaceMorning() : SurfaceEntry(DaySlot.MORNING);

public sealed class SurfaceDay() : SurfaceEntry(DaySlot.DAY);

public sealed class SurfaceNight() : SurfaceEntry(DaySlot.NIGHT);
