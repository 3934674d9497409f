/*
 * Once a second Check turns the state of the draw into a countdown, an icon and a skin, or hides
 * the button when there is nothing to count down to. A click opens the page of the draw.
 */
using System.Numerics;
using Vantor;
using ZOLT.Client;
using static ZOLT.MondayLuckyDrawDataProxy;

namespace ZOLT;

/// <summary>The lucky draw, on the days on which there is one, with the time that is left.</summary>
public sealed class HudButtonMondayLuckyDraw : HudButtonBase
{
    protected override void OnStart() => Repeat(Check, 1);

    protected override void OnClick()
    {
        base.OnClick();
        FeaturePages.PopUp(PageEnum.MONDAYLUCKYDRAW, PageAnimationType.SHOW_WITHOUT_ANIM);
    }

    private void Check()
    {
        // Leaves scale, text and icon as the last full check set them.
        if (CheckFeatureLocked() || DataManager.MondayLuckyDraw is null)
        {
            return;
        }

        MondayLuckyDrawManager draw = MondayLuckyDrawManager;
        eState state = draw.GetState();
        // A null means that the button is absent in this state; a countdown of 0 seconds is not
        // null and still shows it.
        int? left = state switch
        {
            eState.WARM_UP_NOT_JOIN or eState.WARM_UP_JOINED => draw.GetWarmUpCoolDown(),
            eState.ON_GOING_CAN_CLAIM => draw.GetClaimCoolDown(),
            _ => null,
        };
        // Zero scale rather than inactive: HudButtonList takes it as absent and closes the gap.
        Transform.LocalScale = left is null ? Vector3.Zero : Vector3.One;
        if (left is { } seconds)
        {
            RoundButton button = SceneObject.GetScript<RoundButton>()!;
            button.SetRawText(TimeManager.GetTimeStr(seconds));
            (button.Icon, button.Skin) = state switch
            {
                eState.WARM_UP_NOT_JOIN => ("item-MondayLuckyChest", Skin.Deep),
                eState.WARM_UP_JOINED => ("ticket", Skin.Deep),
                _ => ("item-MondayLuckyChest", Skin.Sun),
            };
        }
    }
}
