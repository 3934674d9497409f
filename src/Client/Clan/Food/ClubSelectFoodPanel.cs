using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.ClanNext;

namespace ZOLT;

/// <summary>The choice of the food to ask the clan for, among those that the player's sharks eat.</summary>
public sealed class ClubSelectFoodPanel : PopupUIPanel
{
    private string? selectFoodId;

    public UIList foodList { get; set; } = null!;

    public Button confirmBtn { get; set; } = null!;

    private static int Amount => ClanFoodHelper.RuleOf(DataManager.GameConfigCollection, DataManager.PlayerData!).request_amount;

    public override void OnMessage(IMessage message)
    {
        selectFoodId = message.Body as string;
        confirmBtn.Disabled = selectFoodId is null;
        confirmBtn.Detail = selectFoodId is null ? "" : $"[{ItemIcons.Of(selectFoodId)}]{Amounts.Write(Amount)}";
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

    private void SendRequest()
    {
        if (IsValid && ClanManager!.ClanId.Length > 0 && ClanManager.TryRunOnBoard(new RequestClanFood { foodId = selectFoodId }, out string? name))
        {
            ClanManager.CreateLocalMessage(name!, new ClubMessageDataFoodRequest
            {
                requestProfileId = DataManager.ProfileId!,
                requestPlayerName = DataManager.ProfileName,
                requestFood = new(selectFoodId!, Amount),
            });
        }

        CloseSelf();
    }
}
