/*
 * Fills a small display with up to two amounts: experience as text, and one other item as an icon
 * with a number. SetData serves earned items and SetBonusData a single extra. Both set the
 * experience label themselves and leave the rest to ShowCurrency, so each call replaces what the
 * last one showed.
 */
using System.Numerics;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The words that tell what a collection has earned: experience, a currency or a bonus.</summary>
public sealed class HudXpAnimation : Script
{
    private static readonly Rgba Bonus = Rgba.Hex(0x7BEA6B);

    /// <summary>All that is said.</summary>
    public Placement Words { get; set; } = null!;

    public Label coinCount { get; set; } = null!;

    public Label expCount { get; set; } = null!;

    public IconView currencyIcon { get; set; } = null!;

    /// <summary>They rise from there.</summary>
    [NotAuthored]
    public Vector2 Start
    {
        get;
        set
        {
            // Moves the placement on this script's own object at once, not Words.
            field = value;
            Placement placement = SceneObject.GetScript<Placement>()!;
            (placement.CentreX, placement.CentreY) = (value.X, value.Y);
        }
    }

    /// <summary>There is room for experience and one other item, the last.</summary>
    public void SetData(IReadOnlyList<Item> items)
    {
        // Amounts of the same kind aren't added up: from 5 experience, 3 diamonds and 2 food, only
        // 5 and 2 are shown.
        Item? exp = items.LastOrDefault(IsExp);
        Item? other = items.LastOrDefault(static item => !IsExp(item));
        expCount.SetRawText(exp is null ? "" : $"{Amounts.Write(exp.Amount)}<size=30>XP</size> ");
        expCount.SceneObject.Active = exp is not null;
        ShowCurrency(other, other is null ? "" : Amounts.ShortFrom(Amounts.LongestNumber, other.Amount) ?? ItemService.AmountString(other), Rgba.White);
    }

    public void SetBonusData(Item item, long bonus)
    {
        expCount.SetRawText("");
        expCount.SceneObject.Active = false;
        // Experience goes in as null, which hides icon and number too.
        ShowCurrency(IsExp(item) ? null : item, "+" + Amounts.Fitting(bonus), Bonus);
    }

    private static bool IsExp(Item item) => item.ItemId == ItemTypeConfig.Exp;

    private void ShowCurrency(Item? item, string amount, Rgba color)
    {
        // Without an item the old text and icon stay set, only hidden.
        coinCount.SceneObject.Active = currencyIcon.SceneObject.Active = item is not null;
        if (item is not null)
        {
            coinCount.SetRawText(amount);
            coinCount.Color = color;
            currencyIcon.Icon = ItemIcons.Of(item.ItemId);
        }
    }
}
