using System.Text;
using Vantor;

namespace ZOLT;

/// <summary>Keeps the text of the <see cref="TextField"/> beside it short. Letters beyond ASCII are wide and count twice.</summary>
public sealed class InputFieldCharacterLimit : Script
{
    public int limit { get; set; } = 10;

    /// <summary>The beginning of a text that fits; no letter is torn apart.</summary>
    public static string SplitNameByUTF8(string text, int limit)
    {
        int length = 0;
        foreach (Rune letter in text.EnumerateRunes())
        {
            limit -= letter.IsAscii ? 1 : 2 * letter.Utf16SequenceLength;
            if (limit < 0)
            {
                break;
            }

            length += letter.Utf16SequenceLength;
        }

        return text[..length];
    }

    protected override void OnStart()
    {
        TextField inputField = SceneObject.GetScript<TextField>()!;
        inputField.Changed += text =>
        {
            if (SplitNameByUTF8(text, limit) is var cut && cut != text)
            {
                inputField.Text = cut;
            }
        };
    }
}
