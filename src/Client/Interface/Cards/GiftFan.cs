using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Lets gifts fly out of a chest to their places in an arc above it, or in rows when there are many.</summary>
public sealed class GiftFan : Script
{
    private const int OneRow = 3;
    private const float WideGap = 330;
    private const float Gap = 288;
    private const float RowGap = 342;
    private const float Rise = 93;

    /// <summary>Rows share the room between the title and the chest; its middle lies this far above the fan's.</summary>
    private const float RoomRise = 60;

    private static readonly Vector2 Room = new(1020, 532);

    public UIList List { get; set; } = null!;

    /// <summary>Where the cards come from, below the middle of the fan.</summary>
    public float ChestBelow { get; set; } = 450;

    /// <summary>Seconds until the first card comes, and between two.</summary>
    public float Delay { get; set; } = ChestView.TreasureAfter;

    public float Between { get; set; } = .2f;

    /// <param name="gifts">What the cards of the list take.</param>
    public void Show(IReadOnlyList<object> gifts)
    {
        List.Clear();
        int columns = Enumerable.Range(OneRow, 8).MaxBy(count => ScaleFor(gifts.Count, count));
        int rows = (gifts.Count + columns - 1) / columns;
        float scale = ScaleFor(gifts.Count, columns);
        Transform.LocalScale = new Vector3(scale);
        for (int i = 0; i < gifts.Count; i++)
        {
            int row = i / columns;
            int inRow = Math.Min(columns, gifts.Count - (row * columns));
            float aside = ((i % columns) - ((inRow - 1) / 2f)) * (gifts.Count <= OneRow ? WideGap : Gap);
            float up = rows > 1 ? ((((rows - 1) / 2f) - row) * RowGap) + (RoomRise / scale) : inRow == OneRow && aside == 0 ? Rise : 0;
            SceneObject card = List.Add(gifts[i]);
            Placement place = card.GetScript<Placement>()!;
            (place.CentreX, place.CentreY) = (aside, -up);
            int order = i;
            card.AddScript<FlyIn>(flight => (flight.Delay, flight.From) = (Delay + (order * Between), new Vector2(-aside, -(up + (ChestBelow / scale)))));
        }
    }

    private static float ScaleFor(int gifts, int columns) =>
        MathF.Min(1, MathF.Min(Room.X / (columns * Gap), Room.Y / (Math.Max(1, (gifts + columns - 1) / columns) * RowGap)));
}
