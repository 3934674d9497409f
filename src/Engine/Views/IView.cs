using System.Numerics;

namespace Vantor;

/// <summary>A camera as the rest of the engine sees it: for touches on the world and for what is in view.</summary>
public interface IView
{
    SceneObject SceneObject { get; }

    /// <summary>Views with a higher depth are drawn later and lie above.</summary>
    float Depth { get; }

    /// <summary>Bit n stands for layer n.</summary>
    uint LayerMask { get; }

    /// <summary>Whether the view shows on the screen at that point; false while it draws into a picture.</summary>
    bool Contains(Vector2 screenPoint);

    /// <summary>The ray that starts on the near plane under a screen point.</summary>
    Ray RayThrough(Vector2 screenPoint);

    /// <summary>Whether any of a sphere is in view.</summary>
    bool Sees(Vector3 centre, float radius);
}
