using Vantor;

namespace ZOLT;

/// <summary>Keeps its object's z axis pointed at another object.</summary>
public sealed class FaceToGO : Script
{
    public SceneObject? GO { get; set; }

    protected override void OnUpdate()
    {
        if (GO.Alive())
        {
            Transform.LookAt(GO.Transform.Position);
        }
    }
}
