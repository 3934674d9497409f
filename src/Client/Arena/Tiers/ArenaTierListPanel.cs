using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>All tiers, the highest first, with what waits where each begins.</summary>
public sealed class ArenaTierListPanel : PopupUIPanel
{
    private List<ArenaConfigItem> tiers = [];

    public CellList List { get; set; } = null!;

    public Template Row { get; set; } = null!;

    public ArenaScoreBar _scoreBar { get; set; } = null!;

    public float RowHeight { get; set; } = 300;

    protected override void OnStart()
    {
        base.OnStart();
        tiers = [.. DataManager.ConfigArena.GetAll().OrderByDescending(static row => row.tier)];
        List.Show(tiers, _ => RowHeight, tier => List.Take<ArenaTierItemView>(Row, row => row.SetData(tier)));
        RefreshScoreBar();
    }

    /// <summary>A tier begins in the middle of its row; the list opens where the water stands.</summary>
    private void RefreshScoreBar()
    {
        ArenaProxy arena = DataManager.Arena!;
        int start = arena.GetRoomConfig().score;
        float progress = DataManager.ConfigArena.Get(arena.Tier + 1) is { } next ? (arena.CurrentScore - start) / (float)(next.score - start) : 0;
        _scoreBar.SetScore(arena.CurrentScore, (arena.Tier + progress) * RowHeight, List.Padding + (RowHeight / 2), 0);
        List.JumpTo(tiers.FindIndex(row => row.tier == arena.Tier), 0.5f, 0.5f - progress);
    }
}
