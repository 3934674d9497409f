/*
 * Shows one boss: Init fills in portrait, name and starting level, then each update compares the
 * boss's life with the last one shown and rewrites bar and text only on a change.
 */
using Vantor;

namespace ZOLT;

/// <summary>The card of a boss: its head, its name and what is left of its life.</summary>
public sealed class BattleHUDBossInstance : Base
{
    private IBattleSharkDataInfo? data;
    /// <summary>
    /// No life of zero or more equals -1, so the first update after Init writes the text.
    /// </summary>
    private int shownLife = -1;

    public WaterBar hpBar { get; set; } = null!;

    public Label Life { get; set; } = null!;

    public IconView bossPortrait { get; set; } = null!;

    public Label bossName { get; set; } = null!;

    public void Init(IBattleSharkDataInfo boss)
    {
        data = boss;
        bossPortrait.Icon = BattleClassLook.Face(boss.StaticData);
        bossName.SetRawText(BattleClassLook.Species(boss.StaticData));
        // The cast comes before the division, which would otherwise drop the fraction: 250 of 1000
        // gives 0.25, not 0.
        hpBar.Show((float)boss.Life / boss.MaxLife);
    }

    protected override void OnUpdate()
    {
        if (data is { } boss && boss.Life != shownLife)
        {
            shownLife = boss.Life;
            hpBar.Level = (float)boss.Life / boss.MaxLife;
            Life.Text = $"{Amounts.Write(boss.Life)} / {Amounts.Write(boss.MaxLife)}";
        }
    }
}
