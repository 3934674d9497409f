using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Shows a boss: who it is, how strong, and how much life it has left.</summary>
public sealed class BossStatusView : Base
{
    public PageShark _threeDView { get; set; } = null!;

    public ITextWidget _tName { get; set; } = null!;

    public ITextWidget _tPower { get; set; } = null!;

    public ITextWidget number { get; set; } = null!;

    public WaterBar _hpBar { get; set; } = null!;

    /// <param name="life">Below 0 the boss is unhurt.</param>
    public void Refresh(string breedId, int level, int life)
    {
        BossBreed boss = DataManager.Breeds.Get<BossBreed>(breedId);
        _threeDView.Show(boss.VisualId);
        _tName.SetRawText(LumentaLocalization.TryGet(LocalizeKeyEncoder.BreedName(boss)));
        _tPower.SetRawText($"[duel]{BattlePowerHelper.FormatPower(boss.ComputePower(level))}");
        number.SetRawText($"{level}");
        ShowLife(life, boss.ComputeLife(level));
    }

    public void ShowLife(float life, int total)
    {
        life = life < 0 ? total : life;
        _hpBar.Show(life / Math.Max(1, total));
        _hpBar.Text = $"{Amounts.Write((long)life)}/{Amounts.Write(total)}";
    }
}
