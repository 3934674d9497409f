using Vantor;

namespace ZOLT;

/// <summary>An amount of something under its icon, for lists too small for cards.</summary>
public sealed class GoodsView : UIListItemView<Gift>
{
    public IconView Icon { get; set; } = null!;

    public Label Text { get; set; } = null!;

    public override void SetData(Gift item)
    {
        Icon.Icon = item.Icon;
        Text.SetRawText(item.Text);
    }
}
