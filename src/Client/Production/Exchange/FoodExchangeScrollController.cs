using Vantor;

namespace ZOLT;

/// <summary>A row of foods without end. The one that rests in its middle is chosen. Sits beside a <see cref="CellList"/>.</summary>
public sealed class FoodExchangeScrollController : Script
{
    private const float Middle = 0.5f;

    private IReadOnlyList<string> foods = [];
    private Action<int>? onFoodSelect;
    private Action? onFoodClick;
    private bool isResting;
    private bool isHeld;

    public Template CellTemplate { get; set; } = null!;

    public float m_CellSize { get; set; } = 252;

    /// <summary>-1 while the row moves, or rests on a food that is locked.</summary>
    [NotAuthored]
    public int SelectIndex { get; private set; } = -1;

    public string? SelectedFood => SelectIndex < 0 ? null : foods[SelectIndex];

    public FoodExchangeItemView? m_Selected => SelectIndex < 0 ? null : List.CellOf(SelectIndex) as FoodExchangeItemView;

    private CellList List => SceneObject.GetScript<CellList>()!;

    /// <param name="foodIds">The row's foods.</param>
    /// <param name="startIndex">The one that is in the middle first.</param>
    /// <param name="selected">Hears every change of <see cref="SelectIndex"/>.</param>
    /// <param name="clicked">Hears taps on the chosen food.</param>
    public void Init(IReadOnlyList<string> foodIds, int startIndex, Action<int> selected, Action clicked)
    {
        foods = foodIds;
        onFoodSelect = selected;
        onFoodClick = clicked;
        List.Show(foodIds, _ => m_CellSize, food => List.Take<FoodExchangeItemView>(CellTemplate, cell => cell.SetData(food, this)));
        List.Snapped += SelectFood;
        List.Area.Scrolled += ResetSelect;
        List.Area.Dragged += held => isHeld = held;
        List.JumpTo(startIndex, Middle, Middle, done: () => SelectFood(startIndex));
    }

    /// <summary>A tap counts on the chosen food, and brings any other into the middle.</summary>
    public void OnCellClick(int index)
    {
        if (index == SelectIndex)
        {
            onFoodClick?.Invoke();
        }
        else
        {
            ResetSelect();
            List.JumpTo(index, Middle, Middle, List.SnapEasing, List.SnapTime, () => SelectFood(index));
        }
    }

    /// <summary>The stocks have changed.</summary>
    public void RefreshCellViews()
    {
        foreach (FoodExchangeItemView cell in List.ActiveCells.Cast<FoodExchangeItemView>())
        {
            cell.SetAmount();
        }
    }

    public void UpdateExchangeAmount(bool valid, long amount) => m_Selected?.SetDelta(valid, amount);

    /// <summary>The list snaps by itself after a throw, but not after the mouse's wheel or a finger that has stopped it.</summary>
    protected override void OnUpdate()
    {
        if (!isResting && !isHeld && !List.Area.IsMoving)
        {
            List.Snap();
        }
    }

    private void SelectFood(int index)
    {
        isResting = true;
        SelectIndex = FoodExchangePanel.IsEaten(foods[index]) ? index : -1;
        m_Selected?.Select(true);
        onFoodSelect?.Invoke(SelectIndex);
    }

    private void ResetSelect()
    {
        isResting = false;
        if (SelectIndex >= 0)
        {
            m_Selected?.Select(false);
            SelectIndex = -1;
            onFoodSelect?.Invoke(-1);
        }
    }
}
