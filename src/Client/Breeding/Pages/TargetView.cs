/*
 * Shows one slot of the wheel with its odds, its gain and a button that raises the odds. Init
 * fills it from the GamblingStep, while the purchase itself is left to whoever sets Raise. After a
 * turn, ShowReward can send the slot's consolation to its counter, using the reward that Init
 * kept.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>One outcome of the wheel: its odds, what it brings, and better odds for diamonds.</summary>
public sealed class TargetView : Base
{
    /// <summary>
    /// Compared with GetPossibility, which gives whole percent, not with the shares of 1 from
    /// GetPossibilities.
    /// </summary>
    private const int Full = 100;

    private int index;
    private Item? reward;
    private Breed breed = null!;

    public ITextWidget possibilityText { get; set; } = null!;

    public Panel Ground { get; set; } = null!;

    public IconView Portrait { get; set; } = null!;

    /// <summary>The consolation, or the child's name.</summary>
    public ITextWidget Gain { get; set; } = null!;

    public CostButtonController increaseCostButtonController { get; set; } = null!;

    /// <summary>Leads to the page of the species.</summary>
    public PressWidget infoButton { get; set; } = null!;

    /// <summary>Buys better odds for an outcome.</summary>
    [NotAuthored]
    public Action<int>? Raise { get; set; }

    public void Init(int slot, GamblingStep step)
    {
        index = slot;
        breed = step.Candidate.GetCandidate(slot);
        bool isChild = slot == IncreaseFoalPossibilityHelper.ChildIndex;
        // Null marks the child's slot: Gain then shows a name instead of a price, and ShowReward
        // does nothing.
        reward = isChild ? null : step.GetReward(slot);
        Rgba color = WheelPanel.Colors[slot];
        // The copy changes only the two colours and keeps the rest of the skin.
        Ground.Skin = Ground.Skin with { Top = color, Bottom = Rgba.Mix(color, Rgba.Ink, .3f) };
        Portrait.Icon = ItemIcons.OfShark(breed);
        possibilityText.SetRawText($"{step.GetPossibility(slot)}%");
        Gain.SetRawText(reward is null ? LumentaLocalization.TryGet(LocalizeKeyEncoder.BreedName(breed)) : ItemIcons.Price(reward));
        ShowRaise(step, isChild);
    }

    /// <summary>Lets the consolation fly to its counter.</summary>
    public void ShowReward()
    {
        if (reward is not null)
        {
            facade.SendMessageCommand(NotiConst.COLLECT_CURRENCY, new CurrencyGainData(reward, Portrait.Placement.ScreenMiddle, orderinlayer: -1));
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        infoButton.AddButtonClickEvent(() => SharkInfo.Open(PageManager!, breed.BreedId));
        // Reads index and Raise at the click, so both may be set after this; without a Raise the
        // click does nothing.
        increaseCostButtonController.OnButtonClick = () => Raise?.Invoke(index);
        increaseCostButtonController.OnButtonDisabled = () =>
            facade.SendMessageCommand(NotiConst.SHOW_HINT, LumentaLocalization.TryGet("BREEDING_POSSIBILITY_MAXED"));
    }

    /// <remarks>The first breeding always succeeds, so its parents need no help.</remarks>
    private void ShowRaise(GamblingStep step, bool isChild)
    {
        ItemActionContext items = ItemService.CreateItemActionContext();
        // At 100 percent the button gets no price, shows the maximum text and is disabled, so a
        // click brings the hint. Below that it shows the price and the gain, such as +5% when the
        // next step is 5.
        bool isFull = step.GetPossibility(index) >= Full;
        // Only the parents' buttons are hidden in the first breeding; the child's stays.
        increaseCostButtonController.SceneObject.Active = isChild || !BreedingActionHelper.IsFirstBreeding(DataManager.PlayerData!);
        increaseCostButtonController.SetButtonEnabled(!isFull);
        increaseCostButtonController.SetData(
            isFull ? null : IncreaseFoalPossibilityHelper.GetIncCost(items, step.RoomId, index),
            isFull
                ? LumentaLocalization.TryGet("BREEDING_MAX")
                : $"+{IncreaseFoalPossibilityHelper.GetIncPossibility(DataManager.GameConfigCollection, DataManager.PlayerData!, step.RoomId, index)}%");
    }
}
