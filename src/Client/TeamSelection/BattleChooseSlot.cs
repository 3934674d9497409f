using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>One place of a team: a shark's card, or a hollow that waits for one.</summary>
public class BattleChooseSlot : Base
{
    public SharkCardController? sharkCard { get; set; }

    public BattleChooseSlotEmptyView? emptyView { get; set; }

    /// <summary>Takes the shark out of the team; shows while the slot is chosen.</summary>
    public PressWidget? removeButton { get; set; }

    [NotAuthored]
    public int index { get; private set; }

    [NotAuthored]
    public FishData? fishData { get; private set; }

    protected BattleChooseStatus status { get; private set; } = null!;

    private BattleChooseItem CardState => sharkCard!.SceneObject.GetScript<BattleChooseItem>()!;

    public void Init(int place, BattleChooseStatus chooseStatus)
    {
        (index, status) = (place, chooseStatus);
        sharkCard!.SetCallback(_ => OnSharkSelected(), null);
        emptyView.AddButtonClickEvent(OnSharkSelected);
        removeButton.AddButtonClickEvent(Remove);
    }

    public virtual void SetData(FishData? fish, bool showLevel)
    {
        fishData = fish;
        sharkCard!.SceneObject.Active = fish is not null;
        emptyView!.SceneObject.Active = fish is null;
        if (fish is not null)
        {
            sharkCard.Init(fish);
        }

        Refresh(showLevel);
    }

    /// <summary>Shows whether the slot is chosen, or could be the other half of an exchange.</summary>
    public void Refresh(bool showLevel)
    {
        bool isChosen = status.CurrentChooseIndex == index;
        if (fishData is { } fish)
        {
            CardState.SetData(new(fish, isChosen, IsShake(), showLevel, customData: status.CustomData));
        }
        else
        {
            emptyView!.ChangeState(IsChangeTarget(), IsShake());
        }

        removeButton!.SceneObject.Active = isChosen && fishData is not null;
    }

    /// <summary>Whether the shark may be pulled to another place.</summary>
    public virtual bool CanMove() => fishData is not null;

    /// <summary>Whether a tap on the slot would change the team now.</summary>
    public virtual bool IsChangeTarget() =>
        status.IsModify && (status.CurrentChooseIndex == index || fishData is not null || status.ReplaceData is not null);

    protected virtual void OnSharkSelected()
    {
        if (!status.IsModify || fishData is null || IsChangeTarget())
        {
            AudioManager?.Play("ZOLTUIPediaSwitchOs");
            status.OnClickSlot(index);
        }
    }

    private bool IsShake() => IsChangeTarget() && status.CurrentChooseIndex != index;

    private void Remove()
    {
        FishData fish = fishData!;
        status.EndModify();
        status.RemoveFish(fish);
    }
}
