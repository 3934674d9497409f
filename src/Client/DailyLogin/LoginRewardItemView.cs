using Vantor;

namespace ZOLT.UI.DailyLogin;

/// <summary>A day of the calendar.</summary>
public sealed class LoginRewardItemView : Cell
{
    public event Action? Clicked;

    public Panel Ground { get; set; } = null!;

    public IconView Icon { get; set; } = null!;

    public Label Amount { get; set; } = null!;

    public Label DayText { get; set; } = null!;

    public SceneObject Light { get; set; } = null!;

    public SceneObject Done { get; set; } = null!;

    public int Day { get; private set; }

    public void Init(int day, Item reward, bool isToday, bool isClaimed)
    {
        Day = day;
        Gift gift = Gifts.Of(reward);
        Icon.Icon = gift.Icon;
        Icon.Grey = isClaimed ? 0.7f : 0;
        Amount.SetRawText(gift.Text);
        DayText.SetRawText(LumentaLocalization.TryGet(isToday ? "LOGIN_REWARD_TODAY" : "LOGIN_REWARD_DAY", ("NUM", day)));
        Done.Active = isClaimed;
        Light.Active = isToday && !isClaimed;
        Ground.Skin = isClaimed ? Skin.Imprint : isToday ? Skin.Owned with { Top = Rgba.Hex(0xFFF3B8), Bottom = Rgba.Hex(0xFFC94A) } : Skin.Owned;
    }

    protected override void OnCreated() => SceneObject.GetScript<ClickArea>()!.Clicked += () => Clicked?.Invoke();
}
