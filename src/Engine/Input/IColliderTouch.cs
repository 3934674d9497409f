namespace Vantor;

/// <summary>
/// A script that hears touches on its object's colliders, also where a widget lies in front: ask
/// <see cref="PlayerInput.IsOverUi"/>. Each touch belongs to the object on which it began.
/// </summary>
public interface IColliderTouch
{
    void OnPress(Touch touch);

    /// <summary>The pressed finger has moved.</summary>
    void OnDrag(Touch touch);

    /// <param name="inside">False when the finger has left the collider, or the touch was cancelled.</param>
    void OnRelease(Touch touch, bool inside);
}
