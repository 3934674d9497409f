/*
 * Narrows the icon sheet to pairs: a name passes if it ends in "-open" or if the library also
 * holds it with "-open" added.
 */
using Vantor;

namespace ZOLT.Gallery;

/// <summary>What opens on the page of rewards.</summary>
public sealed class ChestIconSheet : AllIconsSheet
{
    public override string Name => "icons-chests";

    public override string Summary => "the kinds of chests, shut and open";

    protected override bool Shows(string icon) => icon.EndsWith("-open", StringComparison.Ordinal) || IconLibrary.Has(icon + "-open");
}
