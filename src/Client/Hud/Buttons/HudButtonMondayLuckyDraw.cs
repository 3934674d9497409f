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
        if (CheckFeatureLocked() || DataManager.MondayLuckyDraw is not { } draws)
        {
            return;
        }

        long now = TimeManager!.ServerTime;
        long localTime = now + DataManager.PlayerTimeZone.GetUtcOffset(NodaTime.Instant.FromUnixTimeSeconds(now)).Seconds;
        MondayLuckyDrawInstance? draw = draws.GetCurrentOrNext(localTime);
        eState state = draws.GetState(draw, localTime);
        long? end = state switch
        {
            eState.WARM_UP_NOT_JOIN or eState.WARM_UP_JOINED => draw!.WarmUpEndTime,
            eState.ON_GOING_CAN_CLAIM => draw!.EndTime,
            _ => null,
        };
        Transform.LocalScale = end is null ? Vector3.Zero : Vector3.One;
        if (end is { } time)
        {
            RoundButton button = SceneObject.GetScript<RoundButton>()!;
            button.SetRawText(TimeManager.GetTimeStr(time - localTime));
            (button.Icon, button.Skin) = state switch
            {
                eState.WARM_UP_NOT_JOIN => ("item-MondayLuckyChest", Skin.Deep),
                eState.WARM_UP_JOINED => ("ticket", Skin.Deep),
                _ => ("item-MondayLuckyChest", Skin.Sun),
            };
        }
    }
}
