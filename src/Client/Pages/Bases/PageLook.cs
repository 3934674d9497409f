using Vantor;

namespace ZOLT;

/// <summary>How a page stands out from the scene. Patterns set it for their pages; it sits on the page's top object.</summary>
public sealed class PageLook : Script
{
    /// <summary>How dark the scene behind gets.</summary>
    public float Dim { get; set; } = .55f;

    /// <summary>Whether the page pops up whatever way it is opened, as dialogs do.</summary>
    public bool Grows { get; set; }
}
