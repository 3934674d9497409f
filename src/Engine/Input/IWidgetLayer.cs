using System.Numerics;

namespace Vantor;

/// <summary>What touches need to know about the pages on the screen.</summary>
public interface IWidgetLayer
{
    /// <summary>The front widget at a place that takes touches, or null.</summary>
    SceneObject? WidgetAt(Vector2 point);

    /// <summary>Gives the wheel to a list under the pointer; false when there is none.</summary>
    bool TakeWheel(Vector2 point, float notches);

    /// <summary>Whether widgets drawn above this object of a page keep the touch from it. Objects of the world are never covered.</summary>
    bool Covers(Vector2 point, SceneObject model);
}
