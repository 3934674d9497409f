using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The choice of the food to ask the clan for, among those that the player's sharks eat.</summary>
public sealed class ClubSelectFoodPanel : PopupUIPanel
{
    private string? selectFoodId;

    public UIList foodList { get; set; } = null!;

    public Button confirmBtn { get; set; } = null!;

    public override void OnMessage(IMessage message)
    {
        selectFoodId = message.Body as string;
        confirmBtn.Disabled = selectFoodId is null;
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.CLUB_SELECT_FOOD);
        base.OnCreated();
        confirmBtn.AddButtonClickEvent(SendRequest);
    }

    protected override void OnStart()
    {
        base.OnStart();
        List<string> foods = DataManager.FoodFactoryCollection!.GetAllFood();
        foodList.Fill(foods.Select(static food => DataManager.ItemGenerator.SpawnItem(food, DataManager.Storage!.GetItemAmount(food))));
        facade.SendMessageCommand(NotiConst.CLUB_SELECT_FOOD, foods.FirstOrDefault());
    }

    /// <exception cref="NotSupportedException">Always: the server knows no action for it.</exception>
    private static void SendRequest() => throw new NotSupportedException("Clan SendRequest is not supported");
}
