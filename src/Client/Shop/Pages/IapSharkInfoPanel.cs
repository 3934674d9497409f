using Vantor;

namespace ZOLT;

/// <summary>What a shark on offer can do in a fight.</summary>
public sealed class IapSharkInfoPanel : PopupUIPanel
{
    public required IapSharkView shark { get; set; }

    public required Label tHp { get; set; }

    public required Label tAttack { get; set; }

    public required Label tCritical { get; set; }

    public required UIList skillView { get; set; }

    /// <summary>Takes the shark's item.</summary>
    public override void SetArg(object? argObj)
    {
        FishData fish = (argObj as FishItem ?? throw new ArgumentException("The page needs a shark", nameof(argObj))).Preview();
        shark.Show(fish);
        tHp.SetRawText(Amounts.Write(fish.Breed.ComputeLife(fish.Level)));
        tAttack.SetRawText(Amounts.Write(fish.Breed.ComputeAttack(fish.Level)));
        tCritical.SetRawText($"{fish.Breed.CriticalRate}%");
        skillView.Fill(SkillSummary.Of(fish));
    }
}
