using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The button that asks the clan for food. After a request it shows the time until the next.</summary>
/// <remarks>No view holds it, for clans take no requests for food from players.</remarks>
public sealed class ClubDonateFoodButtonPanel : Base
{
    public Button requestBtn { get; set; } = null!;

    private static int Level => DataManager.PlayerStatus!.Level;

    private bool CanAsk => DataManager.ClubStatus!.CanRequestFood(Level, TimeUtil.ServerTime);

    protected override void OnStart()
    {
        requestBtn.AddButtonClickEvent(OnRequestBtnClicked);
        requestBtn.Refused += OnRequestBtnClicked;
        StartTimer(nameof(Tick), 0, Tick, 1);
    }

    private void Tick()
    {
        requestBtn.Disabled = !CanAsk;
        requestBtn.SetRawText(CanAsk
            ? LumentaLocalization.TryGet("FOOD_DONATION_ASK")
            : TimeManager.GetTimeStr(DataManager.ClubStatus!.GetFoodRequestCoolDownTime(Level, TimeUtil.ServerTime)));
    }

    private void OnRequestBtnClicked()
    {
        bool hasStorage = DataManager.Buildings!.GetWithType(BuildingType.STORAGE).Count > 0;
        string? obstacle = !hasStorage ? "FOOD_DONATION_NO_STORAGE" : !CanAsk ? "FOOD_DONATION_COOLDOWN" : null;
        if (obstacle is null)
        {
            FeaturePages.PopUp(PageEnum.CLAN_REQUEST_FOOD, PageAnimationType.SHOW_FROM_RIGHT);
        }
        else
        {
            facade.ShowHint(obstacle);
        }
    }
}
