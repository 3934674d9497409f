using Vantor;
using ZOLT.Client;
using static ZOLT.ProsperityListItemData;

namespace ZOLT;

/// <summary>The steps of prosperity as a ladder, the highest on top. Sits beside a <see cref="CellList"/> without gaps or padding.</summary>
public sealed class ProsperityListView : Base
{
    private const float GrowTime = 0.3f;

    /// <summary>The first step that was taken stands this far down the window.</summary>
    private const float ViewShare = 0.72f;

    private List<ProsperityListItemData> data = [];

    public Template bigItemView { get; set; } = null!;

    public Template smallItemView { get; set; } = null!;

    public Template barView { get; set; } = null!;

    public float bigItemSize { get; set; } = 324;

    public float smallItemSize { get; set; } = 198;

    public ProsperityBar? Bar { get; private set; }

    private CellList List => SceneObject.GetScript<CellList>()!;

    /// <param name="start">The prosperity up to which all has been taken.</param>
    public void Init(int start)
    {
        data = DataManager.ProsperityProgress!.GetProsperities().ConvertAll(static step => step is LevelProsperity level
            ? new ProsperityListItemDataUnlock(level)
            : (ProsperityListItemData)new ProsperityListItemDataSmall((ExpProsperity)step));
        data.Reverse();
        SetStates(start, start);
        Bar = barView.Copy(List.Content).GetScript<ProsperityBar>()!;
        Bar.SceneObject.GetScript<Placement>()!.Height = data.Sum(SizeOf);
        Bar.SetProsperity(start, HeightOf(start), 0);
        List.Show(data, SizeOf, step => List.Take<ProsperityListItemView>(
            step is ProsperityListItemDataSmall ? smallItemView : bigItemView, cell => cell.Init(step)));
        List.JumpTo(Math.Max(0, data.FindIndex(static step => step.state == State.Claimed)), ViewShare, cellShare: 0.5f);
    }

    /// <summary>Steps up to the start have been taken, those up to the current prosperity can be.</summary>
    public void Refresh(int start, int current)
    {
        SetStates(start, current);
        Bar!.SetProsperity(current, HeightOf(current), GrowTime);
    }

    public void Claim(int value) => data.Find(step => step.prosperity.GetValue() == value)?.state = State.Claimed;

    /// <summary>How far above the ladder's foot a prosperity lies: evenly between the middles of two steps.</summary>
    public float HeightOf(int prosperity)
    {
        float height = SizeOf(data[^1]) / 2;
        for (int i = data.Count - 2; i >= 0; i--)
        {
            (int below, int above) = (data[i + 1].prosperity.GetValue(), data[i].prosperity.GetValue());
            float way = (SizeOf(data[i]) + SizeOf(data[i + 1])) / 2;
            if (prosperity < above)
            {
                return height + (way * (prosperity - below) / (above - below));
            }

            height += way;
        }

        return height;
    }

    private float SizeOf(ProsperityListItemData step) => step is ProsperityListItemDataSmall ? smallItemSize : bigItemSize;

    private void SetStates(int start, int current) => data.ForEach(step =>
        step.state = step.prosperity.GetValue() <= start ? State.Claimed : step.prosperity.GetValue() > current ? State.Lock : State.Claimable);
}
