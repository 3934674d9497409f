using Vantor;

namespace ZOLT.Art.Icons;

/// <summary>More and more of a currency, for the shop's offers: "coin-heap-1" to "coin-heap-3", and the same of diamonds.</summary>
internal sealed class HeapIcons : IIconSet
{
    private static readonly string[] Currencies = ["coin", "diamond"];

    public IEnumerable<KeyValuePair<string, IconRecipe>> Recipes => Currencies.SelectMany(static one => (KeyValuePair<string, IconRecipe>[])
    [
        new($"{one}-heap-1", IconMix.Of((one, .52f, .5f, .28f), (one, .52f, .14f, .8f), (one, .52f, .86f, .8f))),
        new($"{one}-heap-2", IconMix.Of(
            (one, .46f, .5f, .06f), (one, .46f, .24f, .48f), (one, .46f, .76f, .48f), (one, .46f, 0, .9f), (one, .46f, 1, .9f), (one, .46f, .5f, .94f))),
        new($"{one}-heap-3", IconMix.Of(
            ("chest-open", .94f, .5f, 0), (one, .36f, 0, .78f), (one, .36f, 1, .78f), (one, .36f, .2f, .98f), (one, .36f, .8f, .98f), (one, .38f, .5f, 1))),
    ]);
}
