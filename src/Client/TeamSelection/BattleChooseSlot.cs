using Vantor;

namespace ZOLT;

/// <summary>One place of a team: a shark's card, or a hollow that waits for one.</summary>
public class BattleChooseSlot : Base
{
    public SharkCardBattleChoose sharkCard { get; set; } = null!;

    public BattleChooseSlotEmptyView emptyView { get; set; } = null!;

    /// <summary>Tells in the hollow which turn the place has, on pages whose sharks take turns.</summary>
    public BattleSharkOrderView orderView { get; set; } = null!;

    /// <summary>Marks a shark that an event has lent, on pages that give it a picture.</summary>
    public IconView eventIcon { get; set; } = null!;

    [NotAuthored]
    public int index { get; private set; }

    [NotAuthored]
    public FishData? fishData { get; private set; }

    protected BattleChooseStatus status { get; private set; } = null!;

    public void Init(int place, BattleChooseStatus chooseStatus)
    {
        (index, status) = (place, chooseStatus);
        sharkCard.SetCallback(_ => OnSharkSelected(), null);
        sharkCard.InfoButtonCallback = fish => SharkInfo.Open(PageManager!, fish);
        emptyView.AddButtonClickEvent(OnSharkSelected);
    }

    public void SetData(FishData? fish, bool showLevel)
    {
        bool isOther = fish is not null && fish.Id != fishData?.Id;
        fishData = fish;
        sharkCard.SceneObject.Active = fish is not null;
        emptyView.SceneObject.Active = fish is null;
        eventIcon.SceneObject.Active = BattleChooseStatus.IsEventFish(fish);
        if (fish is not null)
        {
            sharkCard.Init(fish);
        }

        if (isOther)
        {
            sharkCard.SceneObject.GetScript<SharkCardFace>()!.Arrive();
        }

        Refresh(showLevel);
    }

    /// <summary>Shows whether the slot is chosen, or could be the other half of an exchange.</summary>
    public void Refresh(bool showLevel)
    {
        if (fishData is { } fish)
        {
            sharkCard.SceneObject.GetScript<BattleChooseItem>()!.SetData(
                new(fish, status.CurrentChooseIndex == index, IsShake(), showLevel, customData: status.CustomData));
        }
        else
        {
            emptyView.ChangeState(IsChangeTarget(), IsShake());
        }
    }

    /// <summary>Whether a tap on the slot would change the team now.</summary>
    public virtual bool IsChangeTarget() =>
        status.IsModify && (status.CurrentChooseIndex == index || fishData is not null || status.ReplaceData is not null);

    public virtual void OnSharkSelected()
    {
        if (!status.IsModify || fishData is null || IsChangeTarget())
        {
            status.OnClickSlot(index);
        }
    }

    private bool IsShake() => IsChangeTarget() && status.CurrentChooseIndex != index;
}
