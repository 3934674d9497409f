using Vantor;

namespace ZOLT;

/// <summary>Makes an object with a collider touchable.</summary>
public sealed class TouchEventListener : Script
{
    /// <summary>The priority of water and ground: all that swims or stands before or behind them is touched first.</summary>
    public const int Surroundings = -1;

    /// <summary>The highest one along the line of sight gets the touch; of equals, the nearest.</summary>
    public int Priority { get; set; }

    /// <summary>Hears touches that begin on a page as well.</summary>
    public bool TouchableUnderUI { get; set; }

    [NotAuthored]
    public TouchEvent? onMouseDown { get; set; }

    [NotAuthored]
    public TouchEvent? onMouseUp { get; set; }

    /// <summary>A short tap.</summary>
    [NotAuthored]
    public TouchEvent? onClick { get; set; }

    [NotAuthored]
    public TouchEvent? onMouseDrag { get; set; }

    /// <summary>Comes every frame while the finger rests.</summary>
    [NotAuthored]
    public TouchEvent? onHold { get; set; }
}
