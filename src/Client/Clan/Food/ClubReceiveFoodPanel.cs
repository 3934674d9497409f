using Vantor;

namespace ZOLT;

/// <summary>What one member has given.</summary>
public sealed record DonateFoodInfo(string? playerName, long donateCount);

/// <summary>A food that has come while the player was away, and from whom.</summary>
public sealed record ReceivedFood(string FoodId, List<DonateFoodInfo> Donors);

public sealed class ClubReceiveFoodPanel : PopupUIPanel
{
    private const int MaxDisplayCount = 9;

    public UIList receivedList { get; set; } = null!;

    /// <summary>Stands for the donors that the list has no room for.</summary>
    public SceneObject receiveMore { get; set; } = null!;

    public IconView foodIcon { get; set; } = null!;

    public ITextWidget totalAmount { get; set; } = null!;

    /// <summary>Takes a <see cref="ReceivedFood"/>.</summary>
    public override void SetArg(object? argObj)
    {
        ReceivedFood food = Need<ReceivedFood>(argObj);
        foodIcon.Icon = ItemIcons.Of(food.FoodId);
        totalAmount.SetRawText("+" + Amounts.Write(food.Donors.Sum(static donor => donor.donateCount)));
        receivedList.Fill(food.Donors.Take(MaxDisplayCount));
        receiveMore.Active = food.Donors.Count > MaxDisplayCount;
    }
}

public sealed class ClubReceiveFoodItemView : UIListItemView<DonateFoodInfo>
{
    public ITextWidget donatePlayerText { get; set; } = null!;

    public ITextWidget donateAmountText { get; set; } = null!;

    public override void SetData(DonateFoodInfo item)
    {
        donatePlayerText.SetPlayerText(item.playerName);
        donateAmountText.SetRawText(Amounts.Write(item.donateCount));
    }
}
