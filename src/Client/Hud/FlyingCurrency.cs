using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>What the player gains springs up where it was gained, and flies to its counter.</summary>
public sealed class FlyingCurrency : View
{
    private const int instantiateAmount = 4;
    private const int specialInstantiateAmount = 100;
    private const float TextStep = 66;

    /// <summary>Lies above all pages.</summary>
    public FlyingIcons Flight { get; set; } = null!;

    public RisingTexts Gains { get; set; } = null!;

    public UI.Hud.Main Hud { get; set; } = null!;

    public override void OnMessage(IMessage message)
    {
        if (message.Body is not CurrencyGainData gain)
        {
            return;
        }

        if (gain.popupAnim)
        {
            ShowAmounts(gain);
        }

        if (gain.flyingToHud)
        {
            Fly(gain);
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add("CollectCurrency");
        base.OnCreated();
    }

    private static int CountOf(CurrencyGainData gain, Item item) =>
        gain.isSpecial ? specialInstantiateAmount
        : gain.nullSpecialAmount != 0 ? gain.nullSpecialAmount
        : (int)Math.Min(instantiateAmount, item.Amount);

    private void ShowAmounts(CurrencyGainData gain)
    {
        Vector2 place = gain.position;
        foreach (Item item in gain.items)
        {
            Gains.Show($"+{ItemPictures.Amount(item)}[{ItemPictures.Of(item.ItemId)}]", place, RisingKind.Gain, 60);
            place.Y -= TextStep;
        }
    }

    private void Fly(CurrencyGainData gain)
    {
        bool isHeard = false;
        foreach (Item item in gain.items)
        {
            if (Hud.Find(item.ItemId) is not { } counter)
            {
                continue;
            }

            if (!isHeard)
            {
                isHeard = true;
                AudioManager?.Play("ZOLTSFXFXFlyingDiamondOs");
            }

            Vector2 target = gain.transFlyTarget.OrNull()?.GetScript<Placement>()?.ScreenMiddle ?? counter.Target;
            Flight.Fly(ItemPictures.Of(item.ItemId), gain.position, target, CountOf(gain, item), counter.Swell);
        }
    }
}
