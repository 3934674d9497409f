using Vantor;

namespace ZOLT;

/// <summary>The texts of a hint, in the order in which the battle hands them over.</summary>
public sealed class BattleHintUIText : Script
{
    public List<Label?> texts { get; } = [];

    /// <summary>Words that stand in the scene; they take the place of the label with the same number.</summary>
    public List<Outline3dText?> textMeshs { get; } = [];

    /// <param name="strings">Keys of texts, or the texts themselves.</param>
    public void Init(IReadOnlyList<string> strings)
    {
        for (int i = 0; i < strings.Count; i++)
        {
            PushText(i, LumentaLocalization.HasKey(strings[i]) ? LumentaLocalization.TryGet(strings[i]) : strings[i]);
        }
    }

    public void PushText(int index, string text)
    {
        if (textMeshs.ElementAtOrDefault(index) is { } mesh)
        {
            mesh.Text = text;
        }
        else
        {
            texts.ElementAtOrDefault(index)?.SetRawText(text);
        }
    }
}
