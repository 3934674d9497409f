/*
 * Fills its labels and skill list from one preview of the shark item that SetArg receives.
 */
using Vantor;

namespace ZOLT;

/// <summary>What a shark on offer can do in a fight.</summary>
public sealed class IapSharkInfoPanel : PopupUIPanel
{
    public IapSharkView shark { get; set; } = null!;

    public Label tHp { get; set; } = null!;

    public Label tAttack { get; set; } = null!;

    public Label tCritical { get; set; } = null!;

    public UIList skillView { get; set; } = null!;

    /// <summary>Takes the shark's item.</summary>
    public override void SetArg(object? argObj)
    {
        // Preview makes a FishData with empty ids from the item's breed and level, so the player
        // need not own the shark.
        FishData fish = Need<FishItem>(argObj).Preview();
        shark.Show(fish);
        tHp.SetRawText(Amounts.Write(fish.Breed.ComputeLife(fish.Level)));
        tAttack.SetRawText(Amounts.Write(fish.Breed.ComputeAttack(fish.Level)));
        tCritical.SetRawText($"{fish.Breed.CriticalRate}%");
        skillView.Fill(SkillItemViewData.Of(fish));
    }
}
