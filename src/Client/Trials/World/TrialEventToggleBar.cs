using System.Numerics;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Two buttons that turn the globe to the next open section on either side, with the number of sections there.</summary>
public sealed class TrialEventToggleBar : View
{
    private List<TrialWorldFocusData> targets = [];
    private TrialWorldFocusData? current;

    /// <summary>Over which page the bar lies.</summary>
    public enum UIStyle
    {
        Battle = 0,
        Farm = 1,
    }

    public PressWidget next { get; set; } = null!;

    public PressWidget previous { get; set; } = null!;

    /// <summary>How many sections lie that way.</summary>
    public ITextWidget nextAmount { get; set; } = null!;

    public ITextWidget prevAmount { get; set; } = null!;

    public List<SceneObject> styleBattle { get; } = [];

    public List<SceneObject> styleFarm { get; } = [];

    private TrialEarthObjectTraffic? ObjectTraffic => Engine.Objects.Find("SceneInit")?.GetScript<TrialEarthObjectTraffic>();

    public override void OnMessage(IMessage message)
    {
        switch (message.Name)
        {
            case NotiConst.TRIAL_FOCUS_CAMERA_FINISH:
                current = message.Body as TrialWorldFocusData;
                UpdateGoToButton();
                break;
            case NotiConst.TRIAL_REFRESH_AREA_VIEW:
                Refresh();
                break;
            case NotiConst.TRIAL_SET_TOGGLE_BAR_STYLE when message.Body is UIStyle style:
                SetUIStyle(style);
                break;
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.TRIAL_FOCUS_CAMERA_FINISH, NotiConst.TRIAL_REFRESH_AREA_VIEW, NotiConst.TRIAL_SET_TOGGLE_BAR_STYLE]);
        base.OnCreated();
        next.AddButtonClickEvent(() => Step(1));
        previous.AddButtonClickEvent(() => Step(-1));
    }

    protected override void OnStart() => Refresh();

    private void Refresh()
    {
        int place = -1;
        targets = ObjectTraffic?.SortForcusDataWithGPS(out place) ?? [];
        current = targets.ElementAtOrDefault(place);
        UpdateGoToButton();
    }

    private void SetUIStyle(UIStyle style)
    {
        styleBattle.ForEach(part => part.Active = style == UIStyle.Battle);
        styleFarm.ForEach(part => part.Active = style == UIStyle.Farm);
    }

    private void UpdateGoToButton()
    {
        int place = current is null ? -1 : targets.IndexOf(current);
        Show(next, nextAmount, place < 0 ? 0 : targets.Count - 1 - place);
        Show(previous, prevAmount, Math.Max(place, 0));

        static void Show(PressWidget button, ITextWidget amount, int count)
        {
            button.SceneObject.Active = count > 0;
            amount.SetRawText(Amounts.Write(count));
        }
    }

    private void Step(int way)
    {
        int place = current is null ? -1 : targets.IndexOf(current);
        if (place >= 0 && targets.ElementAtOrDefault(place + way) is { } target)
        {
            facade.SendMessageCommand(NotiConst.TRIAL_FOCUS_CAMERA_DIRECTION, new SimpleObject<Vector3>(Vector3.UnitX * way));
            Goto(target);
        }
    }

    private void Goto(TrialWorldFocusData target)
    {
        current = target;
        facade.SendMessageCommand(NotiConst.TRIAL_FOCUS_CAMERA, target);
        UpdateGoToButton();
    }
}
