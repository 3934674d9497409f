using System.Numerics;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Answers a tap on one of the player's sharks.</summary>
public sealed class SharkInSceneTouch : Base
{
    private const float GreetingSeconds = 1.8f;

    [NotAuthored]
    public FishData Fish { get; set; } = null!;

    public void OnClick(TouchEventData data)
    {
        if (facade.GetManager<Manager>(ManagerName.PutBuilding) is IBuildingPlacement { Editing: true } or IBuildingPlacement { Decorating: true }
            || IsTooNear())
        {
            return;
        }

        // Whatever comes of it, the shark has noticed.
        SceneObject.GetScript<SharkInScene>()?.Greet(GreetingSeconds);
        VillageEffects.Show(Engine, VillageEffects.Tap, data.raycastHitPosition);
        if (DataManager.PlayerData is not { } player
            || !FeatureUnlockSpecification.SatisfyBy(DataManager.GameConfigCollection, player, FeatureUnlockConfigItem.eFeature.ClickShark))
        {
            CloseUp.Show(SceneObject);
            return;
        }

        UserPath.Instance.IsPediaAccessFromVillage = true;
        facade.SendMessageCommand(NotiConst.ON_VILLAGE_SHARK_SELECTED, Fish.Id);
        if (DataManager.ReefRequest?.GetByFishId(Fish.Id) is { } request)
        {
            facade.SendAsynMessageCommand(NotiConst.REEF_REQUEST_PAUSE_SHARK, Fish.Id);
            Open(request is ReefRequestInstanceLevelUp ? PageEnum.REEFREQUEST_LEVELUP : PageEnum.REEFREQUEST_WATCHADS, PageAnimationType.NULL,
                new ReefRequestPanelParam(Fish.Id));
        }
        else
        {
            Open(PageEnum.SHARK_LIST_INFO, PageAnimationType.SHOW_FROM_RIGHT, new FishDataDisplayWrapper(Fish));
        }
    }

    protected override void OnStart()
    {
        TouchEventListener listener = SceneObject.GetScript<TouchEventListener>() ?? SceneObject.AddScript<TouchEventListener>();
        listener.onClick += OnClick;
    }

    /// <summary>Without a page to tell of the shark, the camera shows it from near.</summary>
    private void Open(PageEnum page, PageAnimationType animation, object argument)
    {
        if (UIPageRegister.GetInstance()?.GetPageInfo(page) is { } info && Engine.Assets.Exists(info.prefab))
        {
            PageManager?.PopUpPage(page, animation, argument, single: true);
        }
        else
        {
            CloseUp.Show(SceneObject);
        }
    }

    private bool IsTooNear() => CameraManager?.VillageCamera.OrNull() is { } camera
        && Vector3.Dot(Transform.Position - camera.Transform.Position, camera.Transform.Forward) < VillageSettings.Instance.Village.minClickableSharkDistance;
}
