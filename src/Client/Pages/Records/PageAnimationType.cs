namespace ZOLT;

/// <summary>How a page comes or goes.</summary>
public enum PageAnimationType
{
    /// <summary>At once, and for a page that goes: without waiting.</summary>
    NULL,
    SHOW_WITHOUT_ANIM,
    SHOW_FROM_BOTTOM,
    SHOW_FROM_RIGHT,
    HIDE_FROM_BOTTOM,
    HIDE_FROM_LEFT,
}
