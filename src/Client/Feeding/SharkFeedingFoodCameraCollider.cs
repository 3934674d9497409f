using System.Numerics;
using Vantor;

namespace ZOLT.Feed;

/// <summary>Finds the place in the water that lies under the player's finger.</summary>
public sealed class SharkFeedingFoodCameraCollider : Script
{
    /// <summary>How far above the page's edge food appears when the finger lies on the page, as a share of the screen.</summary>
    private const float AboveEdge = 0.02f;

    public Camera Camera { get; set; } = null!;

    /// <summary>Distance from the camera at which food appears.</summary>
    public float StartDeep { get; set; } = 4.857f;

    /// <summary>How much nearer or farther it may be.</summary>
    public Vector2 RandomRange { get; set; } = new(-1, 1);

    public Vector3 GetFeedPosition()
    {
        IWindow window = Engine.Platform.Window;
        float lowest = Engine.Part<StageWindow>().LowerEdge + (window.Height * AboveEdge);
        Vector2 finger = Vector2.Clamp(Engine.Input.Pointer, new Vector2(0, lowest), new Vector2(window.Width, window.Height));
        return Camera.ScreenToWorld(new Vector3(finger, StartDeep + Engine.Random.Range(RandomRange)));
    }
}
