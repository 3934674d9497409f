using Vantor;

namespace ZOLT;

/// <summary>Leafs through records, one to a line: a swipe of any length moves on by one.</summary>
public sealed class GridPageView : GridView
{
    private float grabbedAt;

    /// <summary>The player has leafed to the record of this number.</summary>
    public event Action<int>? OnSwitch;

    /// <summary>The higher, the sooner a record comes to rest.</summary>
    public float smooting { get; set; } = 5;

    /// <summary>A swipe shorter than this share of the window falls back.</summary>
    public float swipeThreshold { get; set; } = 0.05f;

    public int currentDataIndex { get; private set; }

    public bool IsTuningPos => List.Area.IsMoving;

    /// <summary>Shows the records, beginning with one of them.</summary>
    public void InitView(int currentPage)
    {
        InitView();
        MoveTo(currentPage, 0);
    }

    /// <summary>Glides to a record without telling anybody.</summary>
    public void Switch(int index) => MoveTo(index, 2 / smooting);

    public void SwitchNext() => Leaf(1);

    public void SwitchPrev() => Leaf(-1);

    protected override void OnEnabled() => List.Area.Dragged += OnDragged;

    protected override void OnDisabled() => List.Area.Dragged -= OnDragged;

    private void OnDragged(bool held)
    {
        ScrollArea area = List.Area;
        if (held)
        {
            grabbedAt = area.Offset;
            return;
        }

        float way = area.Offset - grabbedAt;
        Leaf(MathF.Abs(way) > swipeThreshold * area.ViewLength ? MathF.Sign(way) : 0);
    }

    private void Leaf(int step)
    {
        int before = currentDataIndex;
        Switch(before + step);
        if (currentDataIndex != before)
        {
            OnSwitch?.Invoke(currentDataIndex);
        }
    }

    private void MoveTo(int index, float seconds)
    {
        currentDataIndex = Math.Clamp(index, 0, Math.Max(0, Count - 1));
        List.JumpTo(currentDataIndex, 0.5f, 0.5f, Easing.CubicOut, seconds);
    }
}
