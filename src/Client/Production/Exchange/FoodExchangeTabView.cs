using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>A food of the market as a tab, for layouts that show all foods at once.</summary>
public class FoodExchangeTabView : Script
{
    public IconView m_Icon { get; set; } = null!;

    public Label m_Amount { get; set; } = null!;

    public RisingTexts m_Delta { get; set; } = null!;

    public SceneObject Chosen { get; set; } = null!;

    public PressWidget Button { get; set; } = null!;

    [NotAuthored]
    public string itemID { get; private set; } = "";

    [NotAuthored]
    public bool unlocked { get; private set; } = true;

    public virtual void Init(string foodId)
    {
        itemID = foodId;
        unlocked = FoodExchangePanel.IsEaten(foodId);
        m_Icon.Icon = ItemIcons.Of(foodId);
        Refresh(excluded: false);
    }

    /// <param name="excluded">The other side of the exchange has chosen this food.</param>
    public void Refresh(bool excluded)
    {
        Button.Disabled = !unlocked || excluded;
        m_Icon.Grey = Button.Disabled ? 0.9f : 0;
    }

    public void HandleHighlightState() => Chosen.Active = true;

    public void HandleNormalState() => Chosen.Active = false;

    public void PlayExchangeAnim(long amount) => m_Delta.Show(
        (amount < 0 ? "-" : "+") + Amounts.Write(Math.Abs(amount)), m_Icon.Placement.ScreenMiddle, amount < 0 ? RisingKind.Hit : RisingKind.Healing);
}

/// <summary>The tab of a food that is given: it shows the stock.</summary>
public sealed class FoodExchangeSourceTabView : FoodExchangeTabView
{
    public override void Init(string foodId)
    {
        base.Init(foodId);
        if (unlocked)
        {
            Refresh(DataManager.Storage!.GetItemAmount(foodId));
        }
    }

    public void Refresh(long stock) => m_Amount.Text = Amounts.Write(stock);
}

/// <summary>The tab of a food that is got: it shows the gain.</summary>
public sealed class FoodExchangeTargetTabView : FoodExchangeTabView
{
    public void Refresh(long gain) => m_Amount.Text = "+" + Amounts.Write(gain);
}
