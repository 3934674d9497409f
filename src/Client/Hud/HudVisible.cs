namespace ZOLT;

/// <summary>Shows a part of the heads-up display only while the player looks at the village itself. Sits beside a <see cref="HudSlide"/>.</summary>
public sealed class HudVisible : View
{
    /// <summary>Stays hidden while a building is being put somewhere, and at the trials.</summary>
    public bool HidesInEditMode { get; set; }

    public override void OnMessage(IMessage message) => UpdateVisible();

    protected override void OnCreated()
    {
        MessageList.AddRange(
            [NotiConst.UI_PAGE_CHANGED, NotiConst.VILLAGE_CAMERA_INTRO_END, NotiConst.EDIT_MODE_START, NotiConst.EDIT_MODE_END, NotiConst.SCENE_LOADED]);
        base.OnCreated();
    }

    protected override void OnStart()
    {
        UpdateVisible();
        SceneObject.GetScript<HudSlide>()!.Jump();
    }

    private void UpdateVisible()
    {
        bool isCovered = PageManager?.GetNormalPages().Count > 0;
        bool hasArrived = SceneSwitchManager.GetCurrentScene() != SceneType.VILLAGE || CameraManager.IntroFinish;
        bool isEditing = HidesInEditMode && (PutBuilding is { Editing: true } || SceneSwitchManager.GetCurrentScene() == SceneType.Trial);
        SceneObject.GetScript<HudSlide>()!.Visible = !isCovered && hasArrived && !isEditing;
    }
}
