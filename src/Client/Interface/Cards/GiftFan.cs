using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Lets gifts fly out of a chest to their places in an arc above it, or in rows when there are many.</summary>
public sealed class GiftFan : Script
{
    private const int Columns = 3;
    private const float Gap = 330;
    private const float RowGap = 342;
    private const float Rise = 93;

    public UIList List { get; set; } = null!;

    /// <summary>Where the cards come from, below the middle of the fan.</summary>
    public float ChestBelow { get; set; } = 450;

    /// <summary>Seconds until the first card comes, and between two.</summary>
    public float Delay { get; set; } = ChestOpening.OpensAfter;

    public float Between { get; set; } = .12f;

    public void Show(IReadOnlyList<Gift> gifts)
    {
        List.Clear();
        int rows = (gifts.Count + Columns - 1) / Columns;
        for (int i = 0; i < gifts.Count; i++)
        {
            int row = i / Columns;
            int inRow = Math.Min(Columns, gifts.Count - (row * Columns));
            float aside = (i % Columns) - ((inRow - 1) / 2f);
            float up = ((rows - 1 - row) * RowGap) + (rows == 1 && inRow == Columns && aside == 0 ? Rise : 0);
            SceneObject card = List.Add(gifts[i]);
            Placement place = card.GetScript<Placement>()!;
            (place.CentreX, place.CentreY) = (aside * Gap, -up);
            int order = i;
            card.AddScript<FlyIn>(flight =>
                (flight.Delay, flight.From) = (Delay + (order * Between), new Vector2(-aside * Gap, -(up + ChestBelow))));
        }
    }
}
