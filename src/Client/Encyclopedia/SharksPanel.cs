/*
 * Shows the player's own sharks and the book of species as two tabs of one page. SetArg sorts the
 * data, then switches to the tab that the customizer asks for; each switch runs Show, which builds
 * a tab's list on the first visit. From then on OnMessage keeps the lists up to date and opens
 * SharkInfo for a chosen shark or species. The Category value is the index for tabs, loaded flags,
 * marks and backgrounds alike, so these must share one order. Leaving goes through CloseSelf,
 * OnDestroyed or both, and TellExit announces it a single time.
 */
using Vantor;
using ZOLT.Client;
using static ZOLT.GameplayBusGameplayState_UI;
using static ZOLT.SharksPanelCustomizer;

namespace ZOLT;

/// <summary>All sharks: those of the player, and the book of all species.</summary>
public sealed class SharksPanel : PopupUIPanel
{
    /// <summary>
    /// Show sets the flag of a tab on the first visit, so no list is built before it is looked at.
    /// There is one place for each of the two Category values; a third value would need a longer
    /// array.
    /// </summary>
    private readonly bool[] isLoaded = new bool[2];
    private List<FishData> mySharks = [];
    private Category category;
    private string? breedID;
    private bool hasLeft;

    public MySharkListView sharkList { get; set; } = null!;

    public SharkPediaListView pediaList { get; set; } = null!;

    public TabButtonList tabButtons { get; set; } = null!;

    /// <summary>For each tab the mark that says it has news.</summary>
    public List<SceneObject> newMarks { get; } = [];

    /// <summary>Stands below the player's sharks.</summary>
    public SellSharkButton Sell { get; set; } = null!;

    public ITextWidget titleText { get; set; } = null!;

    public Panel background { get; set; } = null!;

    /// <summary>What the page is made of on each tab.</summary>
    public List<Skin> backgroundSprite { get; } = [];

    /// <summary>The species through which the player can leaf: all but those that are still secret.</summary>
    public static List<string> GetDisplayableSharkBreeds() =>
    [
        .. DataManager.Breeds.GetBreedIDsWithConditon<IBreedGettable>(static breed => !SharkPediaHelper.IsSecret(breed.Id))
            .Order(new PediaComparer()),
    ];

    /// <summary>Takes a <see cref="SharksPanelCustomizer"/>; without one, the player's sharks show.</summary>
    public override void SetArg(object? argObj)
    {
        SharksPanelCustomizer customizer = argObj as SharksPanelCustomizer ?? new();
        breedID = customizer.GetBreedID();

        // What is new is noted first: showing a tab marks it as seen.
        SharkPediaDataCache.Instance.Compute();
        // Split puts the sorted sharks into groups, and SelectMany joins these again in group
        // order: groups (a, c) and (b) become a, c, b. The list is built from this sequence, and
        // SharkInfo leafs through the same one.
        mySharks = [.. MySharkListView.Split(DataManager.Fishes!.GetAll().Order(new MySharksComparer())).SelectMany(static group => group.Sharks)];
        sharkList.Unseen.UnionWith(mySharks.Where(static fish => fish.IsNew).Select(static fish => fish.Id));
        // Set before Switch, so that the first switch can already reach Show.
        tabButtons.Callback = index => Show((Category)index);
        tabButtons.Switch((int)customizer.GetCategory());
        facade.SendMessageCommand(NotiConst.ON_ENTER_SHARK_PEDIA);
    }

    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        // The page leaves with HIDE_FROM_LEFT whatever animType the caller passes. When IsValid is
        // false, nothing is closed, sent or cleared here.
        if (IsValid)
        {
            base.CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
            TellExit();
            facade.SendMessageCommand(NotiConst.VILLAGE_CAMERA_RELEASE);
            SharkPediaHelper.ClearNew(GameActionManager, category);
        }
    }

    public override void OnMessage(IMessage message)
    {
        switch (message.Name)
        {
            case NotiConst.SHARK_LIST_CHOOSE_ITEM when message.Body is FishData fish:
                sharkList.Unseen.Remove(fish.Id);
                SharkInfo.Open(PageManager!, new SharkInfoPanelCustomizer().Display(fish).In(mySharks));
                break;
            case NotiConst.ON_BREED_INFO_BUTTON_CLICKED when message.Body is string breed:
                SharkInfo.Open(PageManager!, new SharkInfoPanelCustomizer().Display(breed).In(GetDisplayableSharkBreeds()).Breedable());
                break;
            case NotiConst.SHARK_PEDIA_ITEM_VIEWED:
                pediaList.RefreshPedia();
                break;
            case NotiConst.SHARK_LIST_ITEM_VIEWED:
                // The id goes before the refresh, so that the list is redrawn without it. A body
                // that is neither null nor a string throws at the cast.
                sharkList.Unseen.Remove((string)message.Body!);
                sharkList.RefreshSharkList();
                break;
            case NotiConst.ON_SELL_SHARK:
                // The "as" binds tighter than "==", so a body that is not a string becomes null
                // and matches no shark that has an id.
                mySharks.RemoveAll(fish => fish.Id == message.Body as string);
                RebuildSharkList();
                pediaList.RefreshPedia();
                break;
        }
    }

    protected override void OnCreated()
    {
        // These are the same five messages that OnMessage has cases for; a change to one place
        // needs the same change in the other.
        MessageList.AddRange(
        [
            NotiConst.SHARK_LIST_CHOOSE_ITEM, NotiConst.ON_BREED_INFO_BUTTON_CLICKED, NotiConst.SHARK_LIST_ITEM_VIEWED,
            NotiConst.SHARK_PEDIA_ITEM_VIEWED, NotiConst.ON_SELL_SHARK,
        ]);
        base.OnCreated();
    }

    protected override void OnUpdate()
    {
        if (IsValid)
        {
            newMarks[(int)Category.SHARK_LIST].Active = SharkPediaHelper.ShouldShowNewForSharkList();
            newMarks[(int)Category.SHARK_PEDIA].Active = SharkPediaHelper.ShouldShowNewForSharkPedia();
        }
    }

    protected override void OnDestroyed()
    {
        // Covers a page that is destroyed without CloseSelf. After CloseSelf, hasLeft is already
        // set and the call sends nothing.
        TellExit();
        base.OnDestroyed();
        Engine.Part<SharkPediaDataCache>().Clear();
    }

    /// <summary>Tells once that the player is gone, also when a page closes all others.</summary>
    private void TellExit()
    {
        if (!hasLeft)
        {
            hasLeft = true;
            facade.SendMessageCommand(NotiConst.ON_EXIT_SHARK_PEDIA);
        }
    }

    private void RebuildSharkList()
    {
        // Before the first visit there is no list to renew. A shark sold by then is already gone
        // from mySharks, from which Show builds the list later.
        if (isLoaded[(int)Category.SHARK_LIST])
        {
            sharkList.InitSharkList(mySharks);
        }
    }

    private void Show(Category shown)
    {
        category = shown;
        bool isBook = shown == Category.SHARK_PEDIA;
        SharkPediaHelper.ClearNew(GameActionManager, shown);
        background.Skin = backgroundSprite[(int)shown];
        titleText.SetLocalization(isBook ? "SHARKPEDIA_TITLE" : "SHARKLIST_MY_SHARKS");
        (sharkList.SceneObject.Active, pediaList.SceneObject.Active) = (!isBook, isBook);
        Sell.SetVisible(!isBook);
        if (!isLoaded[(int)shown])
        {
            // The flag must be set before the build, because RebuildSharkList checks it and would
            // otherwise do nothing.
            isLoaded[(int)shown] = true;
            (isBook ? (Action)pediaList.InitPedia : RebuildSharkList)();
        }

        // breedID is kept after the jump, so each return to the book goes to that species again.
        if (isBook && breedID is not null)
        {
            pediaList.JumpToBreed(breedID);
        }

        TellSubState(isBook ? eUIPageSubState.SHARK_PANEL_PEDIA : eUIPageSubState.SHARK_PANEL_MY_SHARK);
    }
}
