using Vantor;

namespace ZOLT;

/// <summary>Says on a shark's page what keeps it busy and for how long, and sells the rest of the time. It is away while the shark is free.</summary>
public sealed class SharkInfoActivityStateView : Base
{
    private string fishId = "";

    /// <summary>All that is seen of it.</summary>
    public SceneObject Plate { get; set; } = null!;

    public IconView Icon { get; set; } = null!;

    public ITextWidget Words { get; set; } = null!;

    public CooldownTimeBar cooldownTimeBar { get; set; } = null!;

    public CostButtonController costButtonController { get; set; } = null!;

    public void Refresh(string shark)
    {
        fishId = shark;
        CheckCooldown();
        StopTimer(nameof(CheckCooldown));
        StartTimer(nameof(CheckCooldown), 1, CheckCooldown, 1);
    }

    protected override void OnCreated() => costButtonController.OnButtonClick = () => FishActivityManager?.SkipActivity(fishId, CheckCooldown);

    private void CheckCooldown()
    {
        FishActivity? activity = FishActivityManager.CreateActivity(fishId);
        FishActivityData? data = activity?.GetActivityData(fishId);
        Plate.Active = data is not null;
        if (activity is null || data is null)
        {
            return;
        }

        int left = data.CanSkip ? data.LeftTime() : 0;
        Icon.Icon = activity.GetActivityIcon(fishId);
        Words.SetRawText(!data.CanSkip ? activity.GetActivityCannotSkipDescription()
            : left > 0 ? activity.GetActivityDescription()
            : activity.GetActivityFinishDescription());
        cooldownTimeBar.SceneObject.Active = costButtonController.SceneObject.Active = left > 0;
        if (left > 0)
        {
            cooldownTimeBar.UpdateCooldownView(left, data.NeedTime);
            costButtonController.SetData(data.Cost());
        }
    }
}
