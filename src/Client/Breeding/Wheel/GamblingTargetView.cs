using Vantor;

namespace ZOLT;

/// <summary>One outcome of the wheel, with its odds.</summary>
public abstract class GamblingTargetView : View
{
    public ITextWidget possibilityText { get; set; } = null!;

    public Panel backgroundImage { get; set; } = null!;

    /// <summary>The colour of each outcome; its field on the wheel has the same.</summary>
    public List<Rgba> backgroundColor { get; } = [];

    public PressWidget? infoButton { get; set; }

    public Rgba Color => backgroundColor[index];

    /// <summary>What stands for the outcome on the wheel.</summary>
    public abstract string Icon { get; }

    protected GamblingStep step { get; private set; } = null!;

    protected int index { get; private set; }

    public virtual void Init(int slot, GamblingStep gamblingStep)
    {
        (index, step) = (slot, gamblingStep);
        backgroundImage.Skin = backgroundImage.Skin with { Top = Color, Bottom = Rgba.Mix(Color, Rgba.Ink, .25f), Lip = Rgba.Mix(Color, Rgba.Ink, .6f) };
    }

    public virtual void Refresh() => possibilityText.SetRawText($"{step.GetPossibility(index)}%");

    /// <summary>The wheel has stopped here.</summary>
    public virtual void ShowReward()
    {
    }

    public override void OnMessage(IMessage message)
    {
        if (message.Name == NotiConst.BREED_CHANGE_POSSIBILITY)
        {
            Refresh();
        }
        else
        {
            infoButton?.Disabled = message.Name == NotiConst.BREED_ROTATING_START;
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.BREED_CHANGE_POSSIBILITY, NotiConst.BREED_ROTATING_START, NotiConst.BREED_ROTATING_END]);
        base.OnCreated();
        infoButton.AddButtonClickEvent(OnButtonInClicked);
    }

    protected virtual void OnButtonInClicked()
    {
    }
}
