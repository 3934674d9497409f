/*
 * Shows lent sharks under a header with their quota, and the player's own below. One
 * BattleChooseRandomPickStatus, made in Init, reads the live team and is shared by the header, the
 * tap handling and the shaking. Once the quota is full, a further lent shark can only be held
 * ready for an exchange, which the slots then complete.
 */
using Vantor;

namespace ZOLT;

/// <summary>The sharks that an event lends, above the player's own.</summary>
public sealed class BattleChooseListViewRandomPick : BattleChooseListView
{
    /// <summary>
    /// Matches the order in which the page passes its groups: lent sharks first, own sharks second.
    /// </summary>
    private const int EventGroup = 0;

    private BattleChooseRandomPickStatus randomPickStatus = null!;

    public Template eventHeader { get; set; } = null!;

    public float eventHeaderSize { get; set; } = 120;

    public override void Init(BattleChooseStatus chooseStatus, List<List<FishData>> groups)
    {
        // Set before the base call, since CreateGroup passes it to the header.
        randomPickStatus = new(chooseStatus);
        base.Init(chooseStatus, groups);
    }

    /// <summary>The group of lent sharks keeps a line when it is empty.</summary>
    protected override SharkListData CreateGroup(int groupId, List<FishData> group)
    {
        SharkListData data = base.CreateGroup(groupId, group);
        return groupId != EventGroup ? new() { header = new(LumentaLocalization.TryGet("TEAM_OWN")), rows = data.rows } : new()
        {
            header = new BattleChooseEventHeaderViewData(randomPickStatus),
            rows = data.rows.Count > 0 ? data.rows : [new BattleChooseSharkRowData([], fish => StateOf(groupId, fish))],
        };
    }

    protected override float GetCellViewSize(SharkListItemData data) => data is BattleChooseEventHeaderViewData ? eventHeaderSize : base.GetCellViewSize(data);

    protected override SharkListCellView GetCellView(SharkListItemData data) =>
        data is BattleChooseEventHeaderViewData ? Take(eventHeader) : base.GetCellView(data);

    protected override void OnSharkSelected(int groupId, FishData fish)
    {
        // With a quota of 1 and one lent shark in the team, a tap on a second lent one fails this
        // test unless a lent shark is already being exchanged. Own sharks pass whatever the quota.
        if (!BattleChooseStatus.IsEventFish(fish) || !randomPickStatus.Locked || BattleChooseStatus.IsEventFish(status.ReplaceData))
        {
            base.OnSharkSelected(groupId, fish);
        }
        else if (!status.IsModify)
        {
            // It waits for the place of the other lent shark, also when one is free.
            status.StartModify(-1, fish);
        }
    }

    /// <summary>
    /// The answer is the same for each card, as fishId plays no part: a slot must be selected, and
    /// with a full quota its shark must be a lent one.
    /// </summary>
    protected override bool IsShaking(string fishId) =>
        status.SlotSelected() && status.ReplaceData is { } picked && (!randomPickStatus.Locked || BattleChooseStatus.IsEventFish(picked));
}

/// <summary>
/// Holds the status and not its numbers, so the header reads the current count whenever its data is
/// set.
/// </summary>
public sealed record BattleChooseEventHeaderViewData(BattleChooseRandomPickStatus randomPickStatus) : SharkListItemHeaderData("");

/// <summary>Above the lent sharks: how many of them have joined, and whether another may.</summary>
public sealed class BattleChooseEventHeaderView : SharkListCellView
{
    public Label progressNormal { get; set; } = null!;

    public Label progressLock { get; set; } = null!;

    public SceneObject hintNomal { get; set; } = null!;

    public SceneObject hintLock { get; set; } = null!;

    public override void SetData(SharkListItemData data)
    {
        BattleChooseRandomPickStatus quota = ((BattleChooseEventHeaderViewData)data).randomPickStatus;
        progressNormal.Text = progressLock.Text = $"{quota.CurrentChooseCount}/{quota.MaxChooseCount}";
        // Two label and hint pairs share one place: 0/1 shows the normal pair, 1/1 the locked one.
        progressLock.SceneObject.Active = hintLock.Active = quota.Locked;
        progressNormal.SceneObject.Active = hintNomal.Active = !quota.Locked;
    }
}
