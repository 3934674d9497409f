/*
 * Puts a section's title, looked up by its id, into a text widget.
 */
using Vantor;

namespace ZOLT;

/// <summary>The name of a section.</summary>
public sealed class TrialSectionNameView : View
{
    public ITextWidget tSectionName { get; set; } = null!;

    public void Init(string sectionId) => tSectionName.SetRawText(TrialTexts.Title(sectionId));
}
