using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Lets touches on a part that floats beside its owner reach the owner: that gets a box which goes along with the part.</summary>
public sealed class ColliderPatchToParent : Base
{
    private const int PARENT_SEEK_LIMIT = 10;

    private BoxCollider? box;

    /// <summary>The owner is the nearest object above with this tag.</summary>
    public string ParentTag { get; set; } = "";

    /// <summary>In the owner's units.</summary>
    public Vector3 ColliderSize { get; set; } = Vector3.One;

    public override void ManageUpdate()
    {
        if (box.Alive())
        {
            (box.Center, box.Size) = (box.Transform.PointToLocal(Transform.Position), ColliderSize);
        }
        else
        {
            SceneObject.Destroy();
        }
    }

    protected override void OnStart() => RegisterUpdateScript();

    protected override void OnEnabled()
    {
        SceneObject? owner = SceneObject.Parent;
        for (int climbs = 0; owner is not null && owner.Tag != ParentTag; climbs++)
        {
            owner = climbs < PARENT_SEEK_LIMIT ? owner.Parent : null;
        }

        box = owner?.AddScript<BoxCollider>(patch => patch.IsTrigger = true);
        if (box is null)
        {
            Engine.Log.Warning("Can not find valid parent!");
        }
    }

    protected override void OnDisabled() => box.OrNull()?.Destroy();
}
