using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Shows a boss: who it is, how strong, and how much life it has left.</summary>
public sealed class BossStatusView : Base
{
    public PageShark _threeDView { get; set; } = null!;

    public ITextWidget _tName { get; set; } = null!;

    public ITextWidget _tPower { get; set; } = null!;

    public BossLevelView levelView { get; set; } = null!;

    public WaterBar _hpBar { get; set; } = null!;

    /// <summary>What the boss can do, in the order in which it does.</summary>
    public IconView[] _skillList { get; set; } = [];

    /// <param name="life">Below 0 the boss is unhurt.</param>
    public void Refresh(string breedId, int level, int life)
    {
        BossBreed boss = DataManager.Breeds.Get<BossBreed>(breedId);
        _threeDView.Show(boss.VisualId);
        _tName.SetRawText(SharkNames.Of(boss));
        _tPower.SetRawText($"[energy]{BattlePowerHelper.FormatPower(boss.ComputePower(level))}");
        levelView.Init(breedId, level);
        ShowLife(life, boss.ComputeLife(level));
        List<List<BattleSharkSkillData>> skills = BattleManager.Sources.Assets.GetSkillDataList(boss.VisualId).SkillDataList;
        for (int i = 0; i < _skillList.Length; i++)
        {
            _skillList[i].SceneObject.Active = i < skills.Count;
            _skillList[i].Icon = i < skills.Count ? $"skill-{skills[i][0].Icon}" : "";
        }
    }

    public void ShowLife(float life, int total)
    {
        life = life < 0 ? total : life;
        _hpBar.Show(life / Math.Max(1, total));
        _hpBar.Text = $"{Amounts.Write((long)life)}/{Amounts.Write(total)}";
    }
}

/// <summary>A boss's level, on the medal of its kind.</summary>
public sealed class BossLevelView : Base
{
    public ITextWidget number { get; set; } = null!;

    public IconView icon { get; set; } = null!;

    public void Init(string breedId, int level)
    {
        icon.Icon = $"shark-{DataManager.Breeds.Get<BossBreed>(breedId).VisualId}-round";
        number.SetRawText(Amounts.Write(level));
    }
}
