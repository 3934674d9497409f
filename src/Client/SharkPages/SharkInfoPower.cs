/*
 * Fills a popup with one shark's name, card and battle values. SetArg insists on a shark and hands
 * it to Show, which subclasses can also call with one they have obtained otherwise.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>One shark in short: its card, and what it can do.</summary>
public class SharkInfoPower : PopupUIPanel
{
    public ITextWidget Title { get; set; } = null!;

    public SharkCardController sharkCard { get; set; } = null!;

    public SharkInfoBattleView battleView { get; set; } = null!;

    public PressWidget? selectBtn { get; set; }

    /// <summary>Takes the shark.</summary>
    public override void SetArg(object? argObj) =>
        Show(Need<FishData>(argObj));

    protected override void OnCreated()
    {
        base.OnCreated();
        // The select button only leaves the panel here.
        selectBtn.AddButtonClickEvent(Leave);
    }

    protected void Show(FishData fish)
    {
        Title.SetRawText(SharkNames.Of(fish));
        sharkCard.Init(fish);
        battleView.Init(new FishDataDisplayWrapper(fish));
    }
}
