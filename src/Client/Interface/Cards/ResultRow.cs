using Vantor;

namespace ZOLT;

/// <summary>One thing that a battle, a level or a party brought.</summary>
public sealed record Outcome(string Icon, string Text, string Gain);

/// <summary>A row that shows one outcome.</summary>
public sealed class ResultRow : UIListItemView<Outcome>
{
    public IconView? Icon { get; set; }

    public Label? Text { get; set; }

    public Label? Gain { get; set; }

    public override void SetData(Outcome item)
    {
        Icon!.Icon = item.Icon;
        Text!.SetRawText(item.Text);
        Gain!.SetRawText(item.Gain);
    }
}
