/*
 * Pairs a catalogue with its revision and answers lookups in it; a null, empty or unknown name or
 * id gives null.
 */
namespace Dorvane.BaseGame.Shop;

/// <summary>A catalogue with its revision.</summary>
public sealed class SharkShop
{
    public long rev;

    public SharkShopData data = new();

    public SharkShopCategory? GetCategory(string? categoryName) =>
        string.IsNullOrEmpty(categoryName) ? null : data.categories.GetValueOrDefault(categoryName);

    public SharkShopOffer? GetOffer(string? offerId) => data.GetOffer(offerId);
}
