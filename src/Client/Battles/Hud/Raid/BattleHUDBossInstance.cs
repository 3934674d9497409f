using System.Globalization;
using Vantor;

namespace ZOLT;

/// <summary>The card of a boss: its head, its name and what is left of its life.</summary>
public sealed class BattleHUDBossInstance : Base
{
    private IBattleSharkDataInfo? data;

    public required WaterBar hpBar { get; set; }

    public required Label Life { get; set; }

    public required IconView bossPortrait { get; set; }

    public required Label bossName { get; set; }

    public void Init(IBattleSharkDataInfo boss)
    {
        data = boss;
        bossPortrait.Icon = BattleClassLook.Face(boss.StaticData);
        bossName.SetRawText(BattleClassLook.Species(boss.StaticData));
        hpBar.Show((float)boss.Life / boss.MaxLife);
    }

    protected override void OnUpdate()
    {
        if (data is { } boss)
        {
            hpBar.Level = (float)boss.Life / boss.MaxLife;
            Life.Text = string.Create(CultureInfo.InvariantCulture, $"{boss.Life} / {boss.MaxLife}");
        }
    }
}
