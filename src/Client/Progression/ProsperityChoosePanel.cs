using Vantor;

namespace ZOLT;

/// <summary>Lets the player choose one of the rewards of a step of prosperity. Its argument is the id of that step.</summary>
/// <remarks>It books nothing: whoever opens it hears of the choice by message.</remarks>
public abstract class ProsperityChoosePanel : PopupUIPanel
{
    private int prosperityRewardId;
    private List<ProsperityBoostItemData> options = [];

    public UIList list { get; set; } = null!;

    /// <summary>Shows the chosen one large.</summary>
    public IconView targetImage { get; set; } = null!;

    public PressWidget selectButton { get; set; } = null!;

    public int defaultChoosed { get; set; }

    /// <summary>The place of the chosen reward in its row.</summary>
    [NotAuthored]
    public int SelectedIndex { get; private set; }

    public override void SetArg(object? argObj)
    {
        prosperityRewardId = Need<int>(argObj);
        options = GetOptions(prosperityRewardId);
        UpdateChoosed(Math.Min(defaultChoosed, options.Count - 1));
        selectButton.AddButtonClickEvent(Select);
    }

    protected abstract List<ProsperityBoostItemData> GetOptions(int rewardId);

    protected abstract void OnSelect();

    protected virtual void UpdateChoosed(int index)
    {
        SelectedIndex = index;
        targetImage.Icon = options[index].boostItemSprite;
        list.Fill(options.Select((option, place) => option with { IsChosen = place == index, callback = () => UpdateChoosed(place) }));
    }

    private void Select()
    {
        if (IsValid)
        {
            AudioManager.Play("ZOLT_Bonus_SharkBreedingResult");
            facade.SendMessageCommand(NotiConst.ON_PROSPERITY_REWARD_CLAIM, prosperityRewardId);
            OnSelect();
            AudioManager.Play("ZOLT_UI_GeneralSwitch_02_Os");
            CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
        }
    }
}
