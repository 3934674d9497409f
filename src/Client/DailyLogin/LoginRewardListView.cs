using Vantor;
using ZOLT.Client;

namespace ZOLT.UI.DailyLogin;

/// <summary>The days around today, with their gifts. Sits beside a <see cref="CellList"/>.</summary>
public sealed class LoginRewardListView : Base, ICellSource
{
    private const int DaysInRow = 4;
    private const int RowsBefore = 2;
    private const int RowsAfter = 8;
    private const float RowHeight = 291;

    private int firstDay;

    /// <summary>The player has touched today's gift.</summary>
    public event Action? Clicked;

    public Template ItemPrefab { get; set; } = null!;

    /// <summary>The day whose gift can be taken today, or was.</summary>
    public int Day { get; private set; }

    public Placement? Today => List.CellOf(Day - firstDay)?.SceneObject.GetScript<Placement>();

    private CellList List => SceneObject.GetScript<CellList>()!;

    public void RefreshAll()
    {
        DailyLoginProxy login = DataManager.DailyLogin!;
        float position = List.Area.Most > 0 ? List.Area.Offset / List.Area.Most : 0;
        Day = Math.Max(1, login.GetLoginDateCount() + (login.CanClaimBaseReward(PlayerDay.LocalTime) ? 1 : 0));
        int row = (Day - 1) / DaysInRow;
        firstDay = (Math.Max(0, row - RowsBefore) * DaysInRow) + 1;
        List.Source = this;
        List.Reload(position);
    }

    public void JumpToToday() => List.JumpTo(Day - firstDay);

    int ICellSource.CountCells(CellList list) => (((((Day - 1) / DaysInRow) + RowsAfter) * DaysInRow) + 1) - firstDay;

    float ICellSource.SizeOfCell(CellList list, int index) => RowHeight;

    Cell ICellSource.GetCell(CellList list, int index)
    {
        LoginRewardItemView cell = (LoginRewardItemView)list.Take(ItemPrefab, () =>
        {
            LoginRewardItemView made = ItemPrefab.Copy(list.Content).GetScript<LoginRewardItemView>()!;
            made.Clicked += () =>
            {
                if (made.Day == Day)
                {
                    Clicked?.Invoke();
                }
            };
            return made;
        });
        int day = firstDay + index;
        bool isOpen = day > Day || (day == Day && LoginRewardPanel.CanClaim);
        cell.Init(day, DataManager.ItemGenerator.SpawnItem(DataManager.DailyLogin!.GetBaseReward(day)[0]), day == Day, !isOpen);
        return cell;
    }
}
