using System.Numerics;
using Vantor;
using ZOLT.Client;
using static ZOLT.HudButtonListConfiguration;

namespace ZOLT;

/// <summary>
/// Buttons at an edge of the village. They slide away while the player is busy with something else. Some show only while the
/// list is opened; those that the player has not reached leave no gap.
/// </summary>
/// <remarks>Sits beside a <see cref="HudSlide"/>.</remarks>
public sealed class HudButtonList : View
{
    private const string Highlight = "Highlight";
    private const float CheckSeconds = 0.1f;
    private const float FoldSeconds = 0.24f;

    private readonly List<(SceneObject Shine, List<GameplayBusConditionData> Conditions)> highlights = [];
    private float unfolded;
    private double closedAt = double.NegativeInfinity;
    private bool slidesOut;

    /// <summary>Shown only while the list is open, with the button that closes it.</summary>
    public SceneObject[] more { get; set; } = [];

    /// <summary>Opens the list, and is gone while it is open.</summary>
    public SceneObject? moreButton { get; set; }

    /// <summary>Seconds that an open list gets to close before it slides away.</summary>
    public float lessAnimTime { get; set; } = 0.5f;

    public bool isMore { get; private set; }

    private static HudButtonListConfiguration Config => GlobalAssetbundleReference.GetInstance().HudButtonList!;

    private HudSlide Slide => SceneObject.GetScript<HudSlide>()!;

    private IGameplayInfo Situation => GameplayBusManager.GameplayInfo;

    public override void OnMessage(IMessage message)
    {
        switch (message.Name)
        {
            case NotiConst.ON_HUD_GROUP_CLICKED:
                Open(message.Body is HudButtonGroup.Type.SHOW);
                break;
            case NotiConst.BEGIN_BUILD or NotiConst.BEGIN_DECORATE or NotiConst.MODIFY_BUILD:
                Hide();
                break;
            case NotiConst.CONFIRM_BUILD or NotiConst.CANCEL_BUILD or NotiConst.SELL_BUILD:
                Show();
                break;
            default:
                SetState();
                break;
        }
    }

    /// <summary>Closes the list if it is open.</summary>
    /// <returns>Whether it was.</returns>
    public bool Fold()
    {
        bool wasOpen = isMore;
        Open(false);
        return wasOpen;
    }

    /// <summary>Shows or hides the list and lets buttons shine, as the player's situation has it.</summary>
    public void SetState()
    {
        if (DataManager.PlayerData is null)
        {
            return;
        }

        foreach ((SceneObject shine, List<GameplayBusConditionData> conditions) in highlights)
        {
            shine.Active = conditions.TrueForAll(Holds);
        }

        if (!CameraManager.IntroFinish || !Config.ButtonListActiveConditions.Exists(Holds) || Config.ButtonListDeactiveConditions.Exists(Holds))
        {
            Hide();
        }
        else if (PutBuilding is not { Editing: true })
        {
            Show();
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange(
        [
            NotiConst.ON_HUD_GROUP_CLICKED, NotiConst.BEGIN_BUILD, NotiConst.BEGIN_DECORATE, NotiConst.MODIFY_BUILD, NotiConst.CONFIRM_BUILD,
            NotiConst.CANCEL_BUILD, NotiConst.SELL_BUILD, NotiConst.UI_PAGE_CHANGED,
            NotiConst.VILLAGE_CAMERA_INTRO_END,
        ]);
        base.OnCreated();
        foreach (HudButtonHighlightStateProfile profile in Config.ButtonHighlightProfiles)
        {
            if (SceneObject.Children.LastOrDefault(button => button.Name.Equals(profile.Button.ToString(), StringComparison.OrdinalIgnoreCase))
                ?.FindChild(Highlight) is { } shine)
            {
                shine.Active = false;
                highlights.Add((shine, profile.HighlightConditions));
            }
        }
    }

    protected override void OnStart()
    {
        Unfold();
        StartTimer(nameof(SetState), 0, SetState, CheckSeconds);
        SetState();
        Slide.Jump();
    }

    protected override void OnUpdate()
    {
        if (unfolded != (isMore ? 1 : 0))
        {
            unfolded = Blend.Towards(unfolded, isMore ? 1 : 0, Engine.Time.RealFrameTime / FoldSeconds);
            Unfold();
        }

        if (slidesOut)
        {
            Hide();
        }

        foreach (SceneObject button in SceneObject.Children)
        {
            Placement place = button.GetScript<Placement>()!;
            bool isAbsent = button.Transform.LocalScale == Vector3.Zero;
            if (place.Free != isAbsent)
            {
                place.Free = isAbsent;
            }
        }
    }

    private bool Holds(GameplayBusConditionData condition) => condition.Match(Situation);

    private void Show() => (slidesOut, Slide.Visible) = (false, true);

    private void Hide()
    {
        Open(false);
        slidesOut = Engine.Time.RealNow < closedAt + lessAnimTime;
        Slide.Visible &= slidesOut;
    }

    private void Open(bool isOpen)
    {
        if (isMore && !isOpen)
        {
            closedAt = Engine.Time.RealNow;
        }

        isMore = isOpen && more.Length > 0;
    }

    /// <summary>The further buttons come out one after the other, and go back in the opposite order.</summary>
    private void Unfold()
    {
        for (int i = 0; i < more.Length; i++)
        {
            float share = Math.Clamp((unfolded * more.Length) - i, 0, 1);
            more[i].Active = share > 0;
            more[i].GetScript<CanvasGroup>()!.Alpha = share;
        }

        moreButton?.Active = unfolded == 0;
    }
}
