using Vantor;

namespace ZOLT;

/// <summary>A piece of ground that looks locked, and can be touched, until it is opened.</summary>
public sealed class LockedArea : Base
{
    public SceneObject lockFx { get; set; } = null!;

    public SceneObject unlockFx { get; set; } = null!;

    public void Unlock()
    {
        (lockFx.Active, unlockFx.Active) = (false, true);
        SceneObject.GetScript<Collider>()?.Enabled = false;
    }

    public bool IsTouched(Collider collider) => collider.SceneObject == SceneObject;

    /// <summary>The world's height of its top.</summary>
    public float GetHeight() => Transform.Position.Y + ((SceneObject.GetScript<BoxCollider>()?.Size.Y ?? 0) * Transform.WorldScale.Y / 2);

    protected override void OnCreated() => (lockFx.Active, unlockFx.Active) = (true, false);
}
