using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The list of open objectives, new ones first. Sits beside a <see cref="CellList"/> and an <see cref="AnimatedList"/>.</summary>
public sealed class MilestoneListController : Base
{
    private const float ShrinkTime = 0.35f;

    private List<int> objectives = [];
    private bool isRemoving;

    public Template itemPrefab { get; set; } = null!;

    /// <summary>Shown instead of the list when there is nothing to strive for.</summary>
    public Label NoObjectiveHint { get; set; } = null!;

    /// <summary>Height of an objective without its quests.</summary>
    public float itemSize { get; set; } = 420;

    /// <summary>Height of each quest.</summary>
    public float itemComponetSize { get; set; } = 240;

    /// <summary>The objectives that the list shows.</summary>
    public IReadOnlyList<int> Objectives => objectives;

    private CellList List => SceneObject.GetScript<CellList>()!;

    private AnimatedList Motion => SceneObject.GetScript<AnimatedList>()!;

    /// <summary>Builds the list anew and shows an objective at its top.</summary>
    public void Init(int? snapToObjectiveID)
    {
        if (isRemoving)
        {
            return;
        }

        objectives = [
            .. DataManager.MilestoneObjective!.GetObjectiveList().OrderByDescending(static data => data.IsNew).Select(static data => data.ObjectiveID)];
        List.Show(objectives, SizeOf, id => List.Take<MilestoneObjectiveItemView>(itemPrefab, cell => cell.Init(id, this)), List.Fraction);
        if (snapToObjectiveID is { } wanted && objectives.IndexOf(wanted) is >= 0 and var index)
        {
            // The sign of a new objective reaches above it.
            List.JumpTo(index, cellShare: -List.Padding / SizeOf(wanted));
        }

        NoObjectiveHint.SceneObject.Active = objectives.Count == 0;
        NoObjectiveHint.SetLocalization(DataManager.PlayerStatus!.Level < DataManager.ConfigObjectiveQuest.GetLastObjectiveLevel()
            ? "OBJECTIVE_BLANK_HINT"
            : "OBJECTIVE_NOMORE");
    }

    public void EnableTouch()
    {
        if (!isRemoving)
        {
            Block(false);
        }
    }

    /// <summary>Rows that move take no touch.</summary>
    public void DisableTouch() => Block(true);

    /// <summary>Lets a claimed objective leave the list.</summary>
    public void Claim(int objectiveID)
    {
        if (objectives.IndexOf(objectiveID) is >= 0 and var index && !isRemoving)
        {
            isRemoving = true;
            Motion.RemoveSingleItem(index, 0, ShrinkTime, 0, Easing.CubicOut, () =>
            {
                isRemoving = false;
                EnableTouch();
                Init(null);
            });
        }
    }

    private float SizeOf(int objectiveID) => Motion.SizeOf(objectives.IndexOf(objectiveID))
        * (itemSize + (itemComponetSize * DataManager.ConfigObjectiveQuest.GetEnabledQuests(objectiveID).Count));

    private void Block(bool on)
    {
        if (Motion.raycastBlocker.Alive())
        {
            Motion.raycastBlocker.Active = on;
        }
    }
}
