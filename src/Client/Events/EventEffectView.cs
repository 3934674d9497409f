using Vantor;

namespace ZOLT;

/// <summary>Cheers over the feeding button when an event has doubled a meal's experience.</summary>
public sealed class EventEffectView : View
{
    /// <summary>The meal reaches the mouth first.</summary>
    private const float Delay = 0.2f;

    private const float Size = 132;

    public RisingTexts Words { get; set; } = null!;

    /// <summary>Where the cheer begins.</summary>
    public Placement Source { get; set; } = null!;

    public override void OnMessage(IMessage message) => StartRoutine(Cheer());

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.FEED_DOUBLE_XP);
        base.OnCreated();
    }

    private IEnumerator<Wait?> Cheer()
    {
        yield return Wait.Seconds(Delay);
        Words.Show(LumentaLocalization.TryGet("EVENT_DOUBLE_XP"), Source.ScreenMiddle, RisingKind.Critical, Size);
    }
}
