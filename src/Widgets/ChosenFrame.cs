namespace Vantor;

/// <summary>The golden frame round what is chosen.</summary>
public static class ChosenFrame
{
    private const float Width = 9;

    /// <param name="grown">0 hidden to 1 at its full width.</param>
    public static void Paint(Painter painter, Area area, float radius, float grown)
    {
        if (grown > 0)
        {
            float reach = Width * grown;
            painter.Panel(area.Inset(-reach), Skin.Chosen with { Radius = radius + reach });
        }
    }
}
