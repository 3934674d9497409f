namespace ZOLT;

/// <summary>The layers of pop-ups. The values are their ids; <see cref="PageCanvases.OrderOf"/> tells which lies above which.</summary>
public enum PopUpLayer
{
    STAGE = 990,
    NORMAL = 1000,
    NORMAL_HIGH = 1500,
    TUTORIAL = 2000,
    ECONOMY = 2500,
    HINT = 2800,
    SYSTEM = 3000,
}
