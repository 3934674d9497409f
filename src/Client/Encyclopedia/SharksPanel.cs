using ZOLT.Client;
using static ZOLT.SharksPanelCustomizer;

namespace ZOLT;

/// <summary>All sharks: those of the player, and the book of all species.</summary>
public sealed class SharksPanel : PopupUIPanel
{
    private readonly bool[] isLoaded = new bool[2];
    private Category category;
    private string? breedID;

    public MySharkListView sharkList { get; set; } = null!;

    public SharkPediaListView pediaList { get; set; } = null!;

    public TabButtonList tabButtons { get; set; } = null!;

    /// <summary>Takes a <see cref="SharksPanelCustomizer"/>; without one, the player's sharks show.</summary>
    public override void SetArg(object? argObj)
    {
        SharksPanelCustomizer customizer = argObj as SharksPanelCustomizer ?? new();
        breedID = customizer.breedID;
        tabButtons.Callback = index => Show((Category)index);
        tabButtons.Switch((int)customizer.category);
        facade.SendMessageCommand(NotiConst.ON_ENTER_SHARK_PEDIA);
    }

    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        if (IsValid)
        {
            SharkPediaHelper.ClearNew(GameActionManager!, category);
            base.CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
            facade.SendMessageCommand(NotiConst.ON_EXIT_SHARK_PEDIA);
            facade.SendMessageCommand(NotiConst.VILLAGE_CAMERA_RELEASE);
        }
    }

    public override void OnMessage(IMessage message)
    {
        if (isLoaded[(int)Category.SHARK_LIST])
        {
            sharkList.InitSharkList(GetSharks());
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.ON_SELL_SHARK);
        base.OnCreated();
        sharkList.OnSharkSelected += fish =>
            SharkInfo.Open(PageManager!, fish, among: [.. MySharkListView.Split(GetSharks()).SelectMany(static group => group.Sharks)]);
        pediaList.OnSharkSelected += breed => SharkInfo.Open(PageManager!, breed);
    }

    private static IEnumerable<FishData> GetSharks() => DataManager.Fishes!.GetAll().Order(new MySharksComparer());

    /// <remarks>Marks go when the player leaves a tab, so that he sees on it what is new.</remarks>
    private void Show(Category shown)
    {
        if (shown != category)
        {
            SharkPediaHelper.ClearNew(GameActionManager!, category);
        }

        category = shown;
        sharkList.SceneObject.Active = shown == Category.SHARK_LIST;
        pediaList.SceneObject.Active = shown == Category.SHARK_PEDIA;
        if (!isLoaded[(int)shown])
        {
            isLoaded[(int)shown] = true;
            if (shown == Category.SHARK_LIST)
            {
                sharkList.InitSharkList(GetSharks());
            }
            else
            {
                pediaList.InitPedia();
            }
        }

        if (shown == Category.SHARK_PEDIA && breedID is not null)
        {
            pediaList.JumpToBreed(breedID);
        }

        foreach (Category tab in Enum.GetValues<Category>())
        {
            string words = LumentaLocalization.TryGet(tab == Category.SHARK_LIST ? "SHARKLIST_MY_SHARKS" : "SHARKPEDIA_TITLE");
            tabButtons.SetText((int)tab, tab != shown && SharkPediaHelper.ShouldShowNew(tab) ? words + " !" : words);
        }

        facade.SendMessageCommand(NotiConst.GAMEPLAY_BUS, new GameplayBusMVCCommand_Trigger(
            GameplayBusMVCCommand_Trigger.eTriggerType.UI_PARAM_UPDATED,
            new GameplayBusTriggerUIChangeSubStateParam
            {
                page = PageEnum.SHARK_LIST,
                subState = shown == Category.SHARK_LIST
                ? GameplayBusGameplayState_UI.eUIPageSubState.SHARK_PANEL_MY_SHARK
                : GameplayBusGameplayState_UI.eUIPageSubState.SHARK_PANEL_PEDIA,
            }));
    }
}
