using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Gained items that fly over the screen; the body of the message "CollectCurrency".</summary>
/// <param name="position">Where they start, in pixels from the lower left.</param>
/// <param name="orderinlayer">The order of the canvas on which they fly; a negative one puts them above all pages, and 0 their words into the scene.</param>
/// <param name="transFlyTarget">Where they fly to, when not to the counters.</param>
/// <param name="hudTimeS">Seconds for which the counters stay.</param>
public sealed class CurrencyGainData(
    Item[] items, Vector2 position, bool flyingToHud = true, int orderinlayer = -1, bool popupAnim = true, bool isSpecial = false,
    SceneObject? transFlyTarget = null, int nullSpecialAmount = 0, float hudTimeS = 0)
{
    public CurrencyGainData(Item item, Vector2 position, bool flyingToHud = true, int orderinlayer = -1, bool popupAnim = true)
        : this([item], position, flyingToHud, orderinlayer, popupAnim)
    {
    }

    public IReadOnlyList<Item> items { get; } = items;

    public Vector2 position { get; } = position;

    public bool flyingToHud { get; } = flyingToHud;

    public int orderinlayer { get; } = orderinlayer;

    public bool popupAnim { get; } = popupAnim;

    public bool isSpecial { get; } = isSpecial;

    public SceneObject? transFlyTarget { get; } = transFlyTarget;

    public int nullSpecialAmount { get; } = nullSpecialAmount;

    public float hudTimeS { get; } = hudTimeS;

    public bool Contains(string itemId) => items.Any(item => item.ItemId == itemId);
}
