using Vantor;

namespace ZOLT;

/// <summary>Says for a moment what the globe rests on: an area, by its name, or an adventure.</summary>
public sealed class ArenaFocusTextView : View
{
    private const float FadePace = 6;
    private const float Gone = 0.02f;

    private bool isShown;

    public ITextWidget content { get; set; } = null!;

    /// <summary>Fades in and out.</summary>
    public CanvasGroup group { get; set; } = null!;

    public float autoHideDuration { get; set; } = 3;

    public override void OnMessage(IMessage message)
    {
        if (message is not { Name: NotiConst.ARENA_FOCUS_CAMERA_FINISH, Body: ArenaWorldFocusData reached })
        {
            Hide();
            return;
        }

        content.SetRawText(reached.type == ArenaWorldFocusData.Type.Event
            ? LumentaLocalization.TryGet("MAP_MODE_EVENT")
            : LumentaLocalization.TryGet("MAP_MODE_ARENA", ("NAME", ArenaLevelTitle.NameOf(reached.id))));
        if (!isShown)
        {
            isShown = true;
            StartTimer(nameof(Hide), autoHideDuration, Hide);
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.ARENA_FOCUS_CAMERA_START, NotiConst.ARENA_FOCUS_CAMERA_FINISH]);
        base.OnCreated();
        group.Alpha = 0;
    }

    protected override void OnUpdate()
    {
        group.Alpha = float.Lerp(group.Alpha, isShown ? 1 : 0, MathF.Min(1, FadePace * Engine.Time.RealFrameTime));

        // The globe's markers keep clear of words that show, and only of those.
        group.SceneObject.Active = isShown || group.Alpha > Gone;
    }

    private void Hide()
    {
        isShown = false;
        StopTimer(nameof(Hide));
    }
}
