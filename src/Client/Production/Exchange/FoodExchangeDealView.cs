/*
 * Fills two icons and two labels with the terms of one exchange, without making it.
 */
using Vantor;

namespace ZOLT;

/// <summary>What an exchange takes, and what it brings.</summary>
public sealed class FoodExchangeDealView : Script
{
    public IconView m_SourceFoodIcon { get; set; } = null!;

    public Label m_ExchangeAmount { get; set; } = null!;

    public IconView m_TargetFoodIcon { get; set; } = null!;

    public Label m_ExchangedAmount { get; set; } = null!;

    /// <summary>
    /// Callers pass only what is given; the gain is worked out here through
    /// FoodExchangePanel.Exchanged, before either is shortened.
    /// </summary>
    public void Show(long amount, string sourceId, string targetId)
    {
        (m_SourceFoodIcon.Icon, m_TargetFoodIcon.Icon) = (ItemIcons.Of(sourceId), ItemIcons.Of(targetId));
        (m_ExchangeAmount.Text, m_ExchangedAmount.Text) = (Amounts.Fitting(amount), Amounts.Fitting(FoodExchangePanel.Exchanged(amount)));
    }
}
