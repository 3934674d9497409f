using Vantor;

namespace ZOLT;

/// <summary>Leaves its object out on weak machines.</summary>
public sealed class QDisableGameObject : Script
{
    protected override void OnStart() => SceneObject.Active = QualityManager.Instance.QualityLevel != DeviceLevel.Low;
}
