using Vantor;
using ZOLT.OTA;

namespace ZOLT;

/// <summary>Brings the version of an effect that suits the machine. A level without one stays empty.</summary>
public sealed class QPrefabWrapper : Script
{
    /// <summary>Paths of templates.</summary>
    public string LowPrefab { get; set; } = "";

    public string MidPrefab { get; set; } = "";

    public string HighPrefab { get; set; } = "";

    /// <summary>What was brought.</summary>
    [NotAuthored]
    public SceneObject? RefObject { get; private set; }

    protected override void OnEnabled()
    {
        string path = QualityManager.Instance.QualityLevel switch
        {
            DeviceLevel.Low => LowPrefab,
            DeviceLevel.Mid => MidPrefab,
            _ => HighPrefab,
        };
        if (!RefObject.Alive() && path.Length > 0)
        {
            ResourceManager.LoadResourceAsync<Template>(path, template =>
            {
                if (!IsDead && !RefObject.Alive())
                {
                    RefObject = template?.Copy(SceneObject);
                }
            });
        }
    }
}
