using Vantor;

namespace ZOLT;

/// <summary>Stands in for a fighter while a battle's scene is looked at without a battle.</summary>
public sealed class BattleSceneShark : Base
{
    public Transform Holder { get; set; } = null!;

    protected override void OnStart() => SceneObject.Active = !facade.Contains(ManagerName.Battle);

    protected override void OnUpdate() => (Transform.Position, Transform.Rotation) = (Holder.Position, Holder.Rotation);
}
