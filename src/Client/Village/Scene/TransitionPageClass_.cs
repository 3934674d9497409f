using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>The page over the dive. Bubbles rush past the player's eyes once they are under water, and go with it.</summary>
public sealed class TransitionPageClass_ : Base
{
    public Template? Bubbles { get; set; }

    /// <summary>Where they rise, seen from the camera.</summary>
    public Vector3 m_BubbleOffset { get; set; }

    public float m_DelayForDestoy { get; set; } = 1;

    public bool GenerateIntroObjects { get; set; } = true;

    protected override void OnStart()
    {
        SceneObject.Destroy(m_DelayForDestoy);
        if (GenerateIntroObjects && !CameraManager.IntroFinish)
        {
            StartRoutine(ShowBubbles());
        }
    }

    private IEnumerator<Wait?> ShowBubbles()
    {
        VillageLighting lighting = Engine.Part<VillageLighting>();
        yield return Wait.Until(() => lighting.Above is null);
        SceneObject? bubbles = CameraManager?.VillageCamera.OrNull() is { } eye ? Bubbles?.Copy(eye.SceneObject) : null;
        bubbles?.Transform.LocalPosition = m_BubbleOffset;
        yield return Wait.Until(static () => CameraManager.IntroFinish);
        bubbles.OrNull()?.Destroy();
    }
}
