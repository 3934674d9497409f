using System.Numerics;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>What the player gains springs up where it was gained, and flies to its counter.</summary>
public sealed class FlyingCurrency : View
{
    private const int instantiateAmount = 4;
    private const int specialInstantiateAmount = 100;
    private const float TextStep = 66;

    /// <summary>Lies above all pages. In a scene without it, gains only spring up.</summary>
    public FlyingIcons? Flight { get; set; }

    public RisingTexts Gains { get; set; } = null!;

    /// <summary>The scene's own counters, if it has any.</summary>
    public UI.Hud.Main? Hud { get; set; }

    /// <summary>The counters for when those are out of sight.</summary>
    public UI.ResourceCollection.MainPanel? Strip { get; set; }

    public override void OnMessage(IMessage message)
    {
        if (message.Name == NotiConst.COLLECT_LOGIN_VIP)
        {
            Gains.Show(LumentaLocalization.TryGet("LOGIN_VIP_COLLECTED"), Gains.Placement.ScreenMiddle + new Vector2(0, TextStep), RisingKind.Gain);
        }

        if (message.Body is not CurrencyGainData gain)
        {
            return;
        }

        if (message.Name == NotiConst.COLLECT_BONUS)
        {
            ShowAmounts(gain, RisingKind.Healing);
            return;
        }

        if (gain.popupAnim)
        {
            ShowAmounts(gain, RisingKind.Gain);
        }

        if (gain.flyingToHud)
        {
            Fly(gain);
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.COLLECT_CURRENCY, NotiConst.COLLECT_BONUS, NotiConst.COLLECT_LOGIN_VIP]);
        base.OnCreated();
    }

    private static int CountOf(CurrencyGainData gain, Item item) =>
        gain.isSpecial ? specialInstantiateAmount
        : gain.nullSpecialAmount != 0 ? gain.nullSpecialAmount
        : (int)Math.Min(instantiateAmount, item.Amount);

    private void ShowAmounts(CurrencyGainData gain, RisingKind kind)
    {
        Vector2 place = gain.position;
        foreach (Item item in gain.items)
        {
            Gains.Show($"+{ItemService.AmountString(item)}[{ItemIcons.Of(item.ItemId)}]", place, kind, 60);
            place.Y -= TextStep;
        }
    }

    private void Fly(CurrencyGainData gain)
    {
        bool isHeard = false;
        foreach (Item item in gain.items)
        {
            HudView? counter = (Strip?.CanShow() == true ? Strip.Find(item.ItemId) : null) ?? Hud?.Find(item.ItemId);
            if (Flight is null || (TargetOf(gain) ?? counter?.Target) is not { } target)
            {
                continue;
            }

            if (!isHeard)
            {
                isHeard = true;
                AudioManager?.Play(item.ItemId == ItemTypeConfig.Coin ? "ZOLTSFXFXFlyingCoinOs" : "ZOLTSFXFXFlyingDiamondOs");
            }

            Flight.Fly(ItemIcons.Of(item.ItemId), gain.position, target, CountOf(gain, item), counter is null ? null : counter.Swell);
        }
    }

    /// <summary>On the screen: a part of a page, or something in the village.</summary>
    private Vector2? TargetOf(CurrencyGainData gain)
    {
        if (gain.transFlyTarget.OrNull() is not { } chosen)
        {
            return null;
        }

        if (chosen.GetScript<Placement>() is { } place)
        {
            return place.ScreenMiddle;
        }

        Vector3? seen = CameraManager?.VillageCamera?.WorldToScreen(chosen.Transform.Position);
        return seen is { } point ? new Vector2(point.X, point.Y) : null;
    }
}
