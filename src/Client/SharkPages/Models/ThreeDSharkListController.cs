using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Shows one living shark of a list at a time, with arrows to leaf through the others.</summary>
public sealed class ThreeDSharkListController : Base
{
    /// <summary>How far beside its place a shark begins that the player has leafed to.</summary>
    private const float SwimsFrom = 900;

    private IReadOnlyList<IUnitDisplayable> datas = [];
    private Action<int>? onTargetPageChange;

    public PressWidget? leftButton { get; set; }

    public PressWidget? rightButton { get; set; }

    /// <summary>Carries a <see cref="ThreeDSharkItemView"/>.</summary>
    [NotAuthored]
    public Template itemPrefab { get; set; } = null!;

    public InfoSharkVisualFactory sharkVisualFactory { get; set; } = null!;

    public SceneObject sharkHolder { get; set; } = null!;

    /// <summary>Stands beside whichever shark shows.</summary>
    public ThreeDSharkInfoView info { get; set; } = null!;

    public int currentPage { get; private set; } = -1;

    public ThreeDSharkItemView? Item { get; private set; }

    /// <summary>The shark has gained a level that its model has not cheered yet.</summary>
    public bool HasGrown => Item is ThreeDSharkItemMySharkView { HasGrown: true };

    /// <param name="listData">Sharks or species.</param>
    /// <param name="newPage">The one to show first.</param>
    /// <param name="pageChanged">Hears of every page, the first one included, two frames after it has come.</param>
    public void Init(IReadOnlyList<IUnitDisplayable> listData, int newPage, Action<int> pageChanged)
    {
        datas = [.. listData];
        currentPage = -1;
        onTargetPageChange = pageChanged;
        UpdateButton(newPage);
        Switch(newPage);
    }

    public void Switch(int targetPage)
    {
        if (targetPage == currentPage)
        {
            return;
        }

        float from = currentPage < 0 ? 0 : MathF.Sign(targetPage - currentPage) * SwimsFrom;
        Item.OrNull()?.SceneObject.Destroy();
        currentPage = targetPage;
        Item = itemPrefab.Copy(sharkHolder).GetScript<ThreeDSharkItemView>()!;
        Item.Init(datas[targetPage], sharkVisualFactory, info);
        Item.SwimIn(from);
        StopRoutines();
        StartRoutine(OnSwitch());
    }

    public void Refresh() => Item?.RefreshCellView();

    public void Touch() => Item?.sharkVisual.IdelPose();

    /// <summary>The shark cheers although the list has not seen it grow.</summary>
    public void Celebrate() => Item?.Celebrate();

    protected override void OnCreated()
    {
        leftButton.AddButtonClickEvent(() => Turn(-1, "ZOLTUIScrollLeftButtonOs"));
        rightButton.AddButtonClickEvent(() => Turn(1, "ZOLTUIScrollRightButtonOs"));
    }

    private void Turn(int by, string sound)
    {
        AudioManager.Play(sound);
        Switch(Math.Clamp(currentPage + by, 0, datas.Count - 1));
    }

    private IEnumerator<Wait?> OnSwitch()
    {
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        UpdateButton(currentPage);
        onTargetPageChange?.Invoke(currentPage);
    }

    private void UpdateButton(int page)
    {
        leftButton?.SceneObject.Active = page > 0;
        rightButton?.SceneObject.Active = page < datas.Count - 1;
    }
}
