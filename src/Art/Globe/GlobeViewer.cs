using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>The point from which a globe is seen.</summary>
public sealed class GlobeViewer(GameEngine engine)
{
    public Camera? Camera => field is { IsRunning: true } && field.Alive()
        ? field
        : field = engine.Part<DrawingWorld>().Cameras.FirstOrDefault(static camera => camera.SceneObject.Tag == "MainCamera");

    /// <summary>1 for a place of a globe that the viewer looks straight down on, 0 on the horizon, less behind it.</summary>
    /// <param name="outward">Leads away from the globe there.</param>
    public float Facing(Vector3 place, Vector3 outward) =>
        Camera is { } camera ? Vector3.Dot(outward, Vector3.Normalize(camera.Transform.Position - place)) : 1;
}
