using ZOLT.Client;

namespace ZOLT;

/// <summary>How strong the shark is; of a species, how strong it can become.</summary>
public sealed class SharkCardPowerController : SharkCardComponentController
{
    private int power;
    private int startPower;
    private int targetPower;
    private float animTime = 1;
    private float duration;

    public override void Init(FishData fishData)
    {
        base.Init(fishData);
        SetPower(FishDataHelper.ComputeMatchmakingPower(fishData));
    }

    public override void Init(string breedId, SharkCardControllerExtra? extra = null)
    {
        base.Init(breedId, extra);
        SetPower(BreedFacade.ComputePower(DataManager.GameConfigCollection, breedId));
    }

    /// <remarks>Opponents never grow; what their cards say of them stays.</remarks>
    public override void Refresh()
    {
        if (animTime >= 1 && fishData is { } fish && DataManager.Fishes!.Get(fish.Id) is not null)
        {
            SetPower(FishDataHelper.ComputeMatchmakingPower(fish));
        }
    }

    /// <summary>Counts from the power shown now to another one.</summary>
    public override void RefreshWithAnimation(int power, float duration) =>
        (startPower, targetPower, animTime, this.duration) = (this.power, power, 0, duration);

    protected override void OnUpdate()
    {
        if (animTime < 1)
        {
            animTime = MathF.Min(1, animTime + (Engine.Time.FrameTime / MathF.Max(duration, float.Epsilon)));
            SetPower(animTime >= 1 ? targetPower : (int)float.Lerp(startPower, targetPower, animTime));
        }
    }

    private void SetPower(int value)
    {
        power = value;
        Face.Power = BattlePowerHelper.FormatPower(value);
    }
}
