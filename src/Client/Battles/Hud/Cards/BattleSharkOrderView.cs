using Vantor;

namespace ZOLT;

/// <summary>One, two or three marks for a shark's turn in its team.</summary>
public sealed class BattleSharkOrderView : Base
{
    private static readonly int[][] OrderMap = [[2], [1, 3], [0, 2, 4]];

    /// <summary>Five marks half a step apart, so that any number of them stands in the middle.</summary>
    public List<Widget> orderImage { get; } = [];

    /// <summary>Says the same in words.</summary>
    public Label Words { get; set; } = null!;

    /// <param name="order">From 0.</param>
    public void SetOrder(int order)
    {
        for (int i = 0; i < orderImage.Count; i++)
        {
            orderImage[i].Enabled = OrderMap[order].Contains(i);
        }

        Words.SetLocalization($"TEAM_TURN_{order + 1}");
    }
}
