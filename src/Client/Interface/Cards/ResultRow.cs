using Vantor;

namespace ZOLT;

/// <summary>One thing that a battle, a level or a party brought.</summary>
public sealed record Outcome(string Icon, string Text, string Gain);

/// <summary>A row that shows one outcome.</summary>
public sealed class ResultRow : UIListItemView<Outcome>
{
    public IconView Icon { get; set; } = null!;

    public Label Text { get; set; } = null!;

    public Label Gain { get; set; } = null!;

    public override void SetData(Outcome item)
    {
        Icon.Icon = item.Icon;
        Text.SetRawText(item.Text);
        Gain.SetRawText(item.Gain);
    }
}
