using Vantor;

namespace ZOLT;

/// <summary>What a shark can do in a fight: bite, life and power, what the next level adds, and its skills.</summary>
public sealed class SharkStrengths : Script
{
    public StrengthRow? Bite { get; set; }

    public StrengthRow? Life { get; set; }

    public StrengthRow? Power { get; set; }

    public UIList? Skills { get; set; }

    /// <param name="rolls">Lets the numbers run to their new values.</param>
    public void Show(FishData fish, bool rolls)
    {
        Breed breed = fish.Breed;
        int next = Math.Min(fish.Level + 1, breed.MaxLevel);
        int skillPower = breed.ComputeSkillPower(fish.GetSkillLevel());
        Bite!.Show(breed.ComputeAttack(fish.Level), breed.ComputeAttack(next), breed.MaxAttack, rolls);
        Life!.Show(breed.ComputeLife(fish.Level), breed.ComputeLife(next), breed.MaxLife, rolls);
        Power!.Show(breed.ComputePower(fish.Level) + skillPower, breed.ComputePower(next) + skillPower, breed.MaxPower + skillPower, rolls);
        Skills!.Fill(SkillSummary.Of(fish));
    }
}
