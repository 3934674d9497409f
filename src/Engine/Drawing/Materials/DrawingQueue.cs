namespace Vantor;

/// <summary>Places in the order of drawing within one camera.</summary>
public static class DrawingQueue
{
    /// <summary>Solid things, near ones first.</summary>
    public const int Opaque = 2000;

    /// <summary>The open water behind everything: drawn where nothing solid stands.</summary>
    public const int Water = 2500;

    /// <summary>From here on things shine through: by sorting layer, order and queue, then far ones first.</summary>
    public const int Transparent = 3000;
}
