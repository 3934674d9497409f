using Vantor;

namespace ZOLT;

/// <summary>Something that a step costs, and how much of it the player has.</summary>
/// <param name="OwnText">Key of what stands below the player's own amount, where that counts and not the price.</param>
public sealed record Need(string Icon, long Have, long Of, string? OwnText = null);

/// <summary>A card that shows one need: ticked when there is enough, else what is missing, in red.</summary>
public sealed class NeedCard : UIListItemView<Need>
{
    public IconView Icon { get; set; } = null!;

    public Glow Light { get; set; } = null!;

    public Label Have { get; set; } = null!;

    public Label Of { get; set; } = null!;

    public SceneObject Tick { get; set; } = null!;

    public override void SetData(Need item)
    {
        bool enough = item.Have >= item.Of;
        Icon.Icon = item.Icon;
        Light.Color = Rgba.Hex(enough ? 0x8BE07Au : 0xFFA080u, .55f);
        long amount = !enough ? item.Of - item.Have : item.OwnText is null ? item.Of : item.Have;
        Have.Text = item.Icon == ItemIcons.Of(ItemTypeConfig.CurrencyFood) ? Client.ItemService.FormatFoodAmount(amount) : Amounts.Write(amount);
        Have.Color = enough ? HouseColors.Gain : HouseColors.Missing;
        Of.SetLocalization(!enough ? "NEED_MISSING" : item.OwnText ?? "NEED_ENOUGH");
        Tick.Active = enough;
    }
}
