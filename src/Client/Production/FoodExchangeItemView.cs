using Vantor;

namespace ZOLT;

/// <summary>A food at the market.</summary>
/// <param name="Change">What the exchange that is being set up adds or takes.</param>
public sealed record FoodStall(string Icon, bool IsOpen, bool IsChosen, long Stock, long Change, Action Touched);

/// <summary>Shows a food at the market, and how much of it the player would have.</summary>
public sealed class FoodExchangeItemView : UIListItemView<FoodStall>
{
    private FoodStall? stall;

    public Panel ground { get; set; } = null!;

    public IconView m_Icon { get; set; } = null!;

    public Label m_Amount { get; set; } = null!;

    public SceneObject chosen { get; set; } = null!;

    public SceneObject locked { get; set; } = null!;

    public override void SetData(FoodStall item)
    {
        if (stall is null)
        {
            SceneObject.GetScript<PressCard>()!.Clicked += () => stall!.Touched();
        }

        stall = item;
        ground.Skin = item.IsOpen ? Skin.Card : Skin.Imprint;
        (m_Icon.Icon, m_Icon.Grey) = (item.Icon, item.IsOpen ? 0 : .9f);
        m_Amount.Text = item.IsOpen ? Client.ItemService.FormatFoodAmount(item.Stock + item.Change) : "";
        m_Amount.Color = item.Change < 0 ? HouseColors.Missing : item.Change > 0 ? HouseColors.Gain : HouseColors.Text;
        (chosen.Active, locked.Active) = (item.IsChosen, !item.IsOpen);
    }
}
