using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>A chest that explorers may find, over the power that it asks for.</summary>
public sealed class LMExploreChestPossibility : Widget
{
    private string icon = "";
    private string power = "";

    public enum eState
    {
        /// <summary>The sharks are too weak for it.</summary>
        NONE = 0,

        /// <summary>They can find a better one too.</summary>
        LOW = 1,

        /// <summary>The best that they can find.</summary>
        HIGH = 2,
    }

    [NotAuthored]
    public eState State { get; set; }

    public static string IconOf(eChestVisualType type) => ChestAssetData.Of(type)?.ChestIcon ?? "";

    /// <param name="type">Which chest.</param>
    /// <param name="requiredPower">What it asks for, as the player reads it.</param>
    public void Init(eChestVisualType type, string requiredPower) => (icon, power) = (IconOf(type), "[energy]" + requiredPower);

    protected override void Paint(Painter painter)
    {
        if (icon.Length == 0)
        {
            return;
        }

        float size = Bounds.Width;
        Vector2 middle = new(Bounds.Centre.X, Bounds.Top + (size / 2));
        if (State == eState.HIGH)
        {
            painter.Glow(middle, size, Rgba.Hex(0xFFC83C, .85f));
        }

        painter.Icon(icon, middle, size, State switch
        {
            eState.HIGH => new IconTweak(1, Zoom: 1.08f + (0.04f * (float)Math.Sin(painter.Now * 4))),
            eState.LOW => new IconTweak(1, Zoom: 0.85f),
            _ => new IconTweak(1, Grey: 1, Zoom: 0.85f, Tint: Skin.SandWell.Bottom),
        });
        painter.Text(power, new Vector2(middle.X, Bounds.Bottom - 18), TextLook.Page(33, HouseColors.SecondText), .5f);
    }
}
