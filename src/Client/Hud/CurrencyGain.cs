using System.Numerics;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Says how much the player has gained, where it was gained, and sends it on its way to the counters.</summary>
public sealed class CurrencyGain : View
{
    private const float TextStep = 66;

    public RisingTexts Gains { get; set; } = null!;

    public override void OnMessage(IMessage message)
    {
        switch (message.Name, message.Body)
        {
            case (NotiConst.COLLECT_LOGIN_VIP, _):
                Gains.Show(LumentaLocalization.TryGet("LOGIN_VIP_COLLECTED"), Gains.Placement.ScreenMiddle + new Vector2(0, TextStep), RisingKind.Gain);
                break;
            case (NotiConst.COLLECT_BONUS, CurrencyGainData bonus):
                ShowAmounts(bonus, RisingKind.Healing);
                break;
            case (_, CurrencyGainData gain):
                if (gain.popupAnim)
                {
                    ShowAmounts(gain, RisingKind.Gain);
                }

                if (gain.flyingToHud)
                {
                    facade.SendMessageCommand(NotiConst.HUD_ADD_CURRENCY_ANIM, gain);
                }

                break;
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.COLLECT_CURRENCY, NotiConst.COLLECT_BONUS, NotiConst.COLLECT_LOGIN_VIP]);
        base.OnCreated();
    }

    private void ShowAmounts(CurrencyGainData gain, RisingKind kind)
    {
        if (gain.items.Any(static item => item.ItemId == ItemTypeConfig.Coin))
        {
            AudioManager.Play("ZOLTSFXFXFlyingCoinOs");
        }

        Vector2 place = gain.position;
        foreach (Item item in gain.items)
        {
            Gains.Show($"+{ItemService.AmountString(item)}[{ItemIcons.Of(item.ItemId)}]", place, kind, 60);
            place.Y -= TextStep;
        }
    }
}
