using Vantor;

namespace ZOLT;

/// <param name="Title">Stands in the head of the page.</param>
/// <param name="Content">Explains what the player would not wait for.</param>
/// <param name="Wait">The wait and its price, both of which go on falling.</param>
/// <param name="Skip">Pays and ends the wait; answers whether it did.</param>
public sealed record SkipTimePanelParam(string Title, string Content, FishActivityData Wait, Func<bool> Skip);

/// <summary>Offers to end a wait at once. When the time runs out meanwhile, it ends by itself, for nothing.</summary>
public sealed class SkipTimePanel : PopupUIPanel
{
    private SkipTimePanelParam param = null!;

    public ITextWidget titleText { get; set; } = null!;

    public ITextWidget contentText { get; set; } = null!;

    public CooldownTimeBar timeText { get; set; } = null!;

    public CostButtonController costButton { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        param = Need<SkipTimePanelParam>(argObj);
        titleText.SetRawText(param.Title);
        contentText.SetRawText(param.Content);
        timeText.OnCooldownUpdated = _ => costButton.SetData(param.Wait.Cost());
        timeText.OnCooldownFinished = () =>
        {
            param.Skip();
            CloseSelf();
        };
        timeText.Init(() => param.Wait.LeftTime(), param.Wait.NeedTime);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        costButton.OnButtonClick = () =>
        {
            if (IsValid && param.Skip())
            {
                CloseSelf();
            }
        };
    }
}
