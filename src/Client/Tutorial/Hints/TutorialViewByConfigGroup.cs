namespace ZOLT;

/// <summary>Keeps an object for one of the groups into which the server divides players.</summary>
public sealed class TutorialViewByConfigGroup : Base
{
    public eGroup _eGroup { get; set; }

    public enum eGroup
    {
        A = 0,
        B = 1,
        C = 2,
    }

    protected override void OnStart() => SceneObject.Active = RemoteManager.ConfigLoader.GetConfigGroup() == _eGroup.ToString();
}
