using Vantor;

namespace ZOLT;

/// <summary>Says how many sharks a list has left out.</summary>
public sealed class SharkListHideView : SharkListCellView
{
    public ITextWidget text { get; set; } = null!;

    public override void SetData(SharkListItemData data) =>
        text.SetRawText(LumentaLocalization.TryGet("SHARK_SELECT_HIDDEN", ("NUMBER", ((SharkListItemHideData)data).count)));
}
