namespace ZOLT;

public enum PageOpenType
{
    /// <summary>A full page. Pages of this kind lie on a stack, of which only the top shows.</summary>
    REPLACE,

    /// <summary>A pop-up on one of the layers; any number can show at once.</summary>
    COVER,
}
