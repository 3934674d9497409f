/*
 * Lets a tap on a village shark open the page that fits it. OnStart hooks OnClick to the shark's
 * touch listener, adding one if there is none. OnClick drops taps that must not count, then shows
 * bubbles, announces the shark's id and opens either a reef request page or the info page. Fish
 * must be set before a tap gets that far.
 */
using System.Numerics;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Answers a tap on one of the player's sharks.</summary>
public sealed class SharkInSceneTouch : Base
{
    [NotAuthored]
    public FishData Fish { get; set; } = null!;

    public void OnClick(TouchEventData data)
    {
        if (PutBuilding is { Editing: true } or { Decorating: true }
            || IsTooNear() || !DataManager.IsOpen(FeatureUnlockConfigItem.eFeature.ClickShark))
        {
            return;
        }

        VillageEffects.Show(Engine, VillageEffects.Tap, data.raycastHitPosition);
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
            Open(PageEnum.SHARK_LIST_INFO, PageAnimationType.SHOW_FROM_RIGHT, new SharkInfoPanelCustomizer().Display(Fish));
        }
    }

    protected override void OnStart() => (SceneObject.GetScript<TouchEventListener>() ?? SceneObject.AddScript<TouchEventListener>()).onClick += OnClick;

    private void Open(PageEnum page, PageAnimationType animation, object argument) => PageManager?.PopUpPage(page, animation, argument, single: true);

    /// <summary>
    /// Measures depth along the camera's view, not the straight distance, so a shark far to the
    /// side can still be too near. Without a camera none is.
    /// </summary>
    private bool IsTooNear() => CameraManager?.VillageCamera.OrNull() is { } camera
        && Vector3.Dot(Transform.Position - camera.Transform.Position, camera.Transform.Forward) < VillageSettings.Instance.Village.minClickableSharkDistance;
}
