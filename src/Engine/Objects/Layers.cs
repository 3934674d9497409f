namespace Vantor;

/// <summary>Numbers and names of the layers that cameras and rays choose by.</summary>
public static class Layers
{
    public const int Default = 0;

    public const int UI = 5;
    public const int TopUI = 8;

    /// <summary>Drawn, but left out when a page's backdrop is grabbed.</summary>
    public const int ScreenNotGrab = 14;

    private static readonly Dictionary<string, int> ByName = new()
    {
        [nameof(Default)] = Default,
        [nameof(UI)] = UI,
        [nameof(TopUI)] = TopUI,
        [nameof(ScreenNotGrab)] = ScreenNotGrab,
    };

    public static int? Find(string name) => ByName.TryGetValue(name, out int layer) ? layer : null;

    /// <summary>A mask in which bit n stands for layer n.</summary>
    public static int Mask(params ReadOnlySpan<int> layers)
    {
        int mask = 0;
        foreach (int layer in layers)
        {
            mask |= 1 << layer;
        }

        return mask;
    }
}
