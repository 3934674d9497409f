using Vantor;

namespace ZOLT;

/// <summary>The children of several pairs side by side: a finger pulls them along, and they glide to the next one.</summary>
public sealed class BreedingEntranceThreeDSharkListController : Base
{
    private int pageCount;
    private float targetPosition;
    private bool isDraging;
    private Action<int>? onTargetPageChange;

    public UIList list { get; set; } = null!;

    public ScrollArea scrollRect { get; set; } = null!;

    /// <summary>The share of the way left that it glides in a second.</summary>
    public float smooting { get; set; } = 5;

    /// <summary>A pull longer than this share of the whole list turns the page.</summary>
    public float swipeThreshold { get; set; } = 0.01f;

    public PressWidget? leftButton { get; set; }

    public PressWidget? rightButton { get; set; }

    public BreedingEntrancePagePointListView pagePointList { get; set; } = null!;

    public SceneObject touchBlocker { get; set; } = null!;

    public int currentPage { get; private set; }

    [NotAuthored]
    public bool Scrollable
    {
        get => !touchBlocker.Active;
        set => touchBlocker.Active = !value;
    }

    /// <param name="candidates">One page for each.</param>
    /// <param name="newPage">The one to show first.</param>
    /// <param name="pageChanged">Hears of every later one.</param>
    public void Init(IReadOnlyList<BreedingCandidate> candidates, int newPage, Action<int> pageChanged)
    {
        (pageCount, onTargetPageChange) = (candidates.Count, pageChanged);
        list.Fill(candidates);
        pagePointList.Init(pageCount);
        pagePointList.SetVisible(pageCount > 1);
        Show(newPage);
    }

    public void SwitchPrev() => SwitchIfThere(currentPage - 1);

    public void SwitchNext() => SwitchIfThere(currentPage + 1);

    public void Switch(int page)
    {
        Show(page);
        onTargetPageChange?.Invoke(page);
    }

    public float ComputePositonWigPage(int page) => pageCount < 2 ? 0 : page / (pageCount - 1f);

    /// <summary>The page to which a pull from one position to another leads.</summary>
    public int ComputePageWithPosition(float from, float to) =>
        from - to > swipeThreshold && currentPage > 0 ? currentPage - 1
        : to - from > swipeThreshold && currentPage < pageCount - 1 ? currentPage + 1
        : (int)MathF.Round(Math.Max(0, pageCount - 1) * Math.Clamp(to, 0, 1));

    protected override void OnCreated()
    {
        leftButton.AddButtonClickEvent(() => Turn("ZOLTUIScrollLeftButtonOs", SwitchPrev));
        rightButton.AddButtonClickEvent(() => Turn("ZOLTUIScrollRightButtonOs", SwitchNext));
        scrollRect.Dragged += isHeld =>
        {
            isDraging = isHeld;
            if (!isHeld)
            {
                Switch(ComputePageWithPosition(targetPosition, scrollRect.Position));
            }
        };
    }

    protected override void OnLateUpdate()
    {
        if (!isDraging)
        {
            scrollRect.Position = Blend.Lerp(scrollRect.Position, targetPosition, Engine.Time.FrameTime * smooting);
        }
    }

    private void Turn(string sound, Action turn)
    {
        AudioManager.Play(sound);
        turn();
    }

    private void SwitchIfThere(int page)
    {
        if (page >= 0 && page < pageCount)
        {
            Switch(page);
        }
    }

    private void Show(int page)
    {
        (currentPage, targetPosition) = (page, ComputePositonWigPage(page));
        pagePointList.SetPage(page);
        leftButton?.SceneObject.Active = page > 0;
        rightButton?.SceneObject.Active = page < pageCount - 1;
    }
}
