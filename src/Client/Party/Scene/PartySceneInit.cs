using Vantor;

namespace ZOLT.Party;

/// <summary>Sets the party's scene up and lets the party begin.</summary>
public sealed class PartySceneInit : UIPageInit
{
    /// <summary>Touches reach the bubbles through it.</summary>
    public Camera MainCamera { get; set; } = null!;

    protected override void OnCreated()
    {
        Engine.Part<GameArt>();
        base.OnCreated();
        InitPageManager();
        facade.AddManager(ManagerName.CameraManager, global: false);
        facade.AddManager(ManagerName.VillageTouch, global: false);
        CameraManager!.RegistCamera(MainCamera);
    }

    protected override void OnStart()
    {
        base.OnStart();
        PartyManager.StartParty();
    }
}
