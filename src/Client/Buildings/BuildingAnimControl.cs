using Vantor;

namespace ZOLT;

/// <summary>Tells a building's animator what happens to the building. Without an animator only the sounds play.</summary>
public sealed class BuildingAnimControl : Base
{
    private const string Bubble = "ZOLTUIBuildingBubble";

    private Animator? animator;
    private string mood = "";

    public void Tap()
    {
        SetTrigger("Tap");
        AudioManager.Play(Bubble);
    }

    /// <summary>It leaps for joy, and rests.</summary>
    public void ResetAll() => SetTrigger("Reset");

    public void PullUp() => SetTrigger("PullUp");

    public void PutDown()
    {
        SetTrigger("PutDown");
        AudioManager.Play(Bubble);
    }

    /// <summary>It shakes under the builders' hammers.</summary>
    public void ToUpgrading() => SetTrigger("toUpgrading");

    public void ToUpgraded() => SetTrigger("toUpgraded");

    public void ToIdle() => SetMood("toIdle");

    /// <summary>It breathes with its work.</summary>
    public void ToProduce() => SetMood("toProduce");

    /// <summary>It is full to bursting, and hops now and then.</summary>
    public void ToClaim() => SetMood("toClaim");

    public void SetTrigger(string name) => animator?.SetTrigger(name);

    protected override void OnCreated() => animator = SceneObject.GetScript<Animator>();

    /// <remarks>An animator that was hidden begins anew.</remarks>
    protected override void OnEnabled() => mood = "";

    /// <summary>Producers tell their state every second; only a change starts another movement.</summary>
    private void SetMood(string trigger)
    {
        if (trigger != mood)
        {
            SetTrigger(mood = trigger);
        }
    }
}
