using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.Pedia;

namespace ZOLT;

/// <summary>The page of a shark or a species: it swims in the waters of its family, and below stands all about it.</summary>
/// <remarks>Its argument is a <see cref="SharkInfoPanelCustomizer"/>; <see cref="SharkInfo"/> opens it.</remarks>
public sealed partial class SharkInfoPanel : PopupUIPanel
{
    private SharkInfoPanelCustomizer customizer = new();
    private List<IUnitDisplayable> units = [];
    private SharkStageBg? sharkStageView;

    public ThreeDSharkListController listObj { get; set; } = null!;

    /// <summary>The list's item for a shark.</summary>
    public Template SharkItem { get; set; } = null!;

    /// <summary>The same for a species of the book.</summary>
    public Template PediaItem { get; set; } = null!;

    /// <summary>The same for a species that another page has asked about.</summary>
    public Template BreedInfoItem { get; set; } = null!;

    /// <summary>Shows the waters of its family behind the shark.</summary>
    public ScenePicture Backdrop { get; set; } = null!;

    /// <summary>Soft light behind the shark, in the colour of its waters.</summary>
    public Glow Haze { get; set; } = null!;

    /// <summary>The open water, where the shark can be touched.</summary>
    public ClickArea Water { get; set; } = null!;

    public ThreeDSharkInfoView infoView { get; set; } = null!;

    public BattleGroupView battleView { get; set; } = null!;

    public SharkInfoTabs tabGroup { get; set; } = null!;

    /// <summary>The buttons at the foot of a shark's page.</summary>
    public SceneObject sharkView { get; set; } = null!;

    public SharkPediaInfoRecipeTabView pediaView { get; set; } = null!;

    public SharkInfoActivityView activityView { get; set; } = null!;

    public SharkInfoStatesView statesView { get; set; } = null!;

    /// <summary>Takes the shark into the list from which the page was opened.</summary>
    public PressWidget Choose { get; set; } = null!;

    /// <summary>Leads from a species to its golden master.</summary>
    public PressWidget Master { get; set; } = null!;

    /// <summary>The shark or species that shows.</summary>
    [NotAuthored]
    public IUnitDisplayable? unit { get; private set; }

    /// <summary>Null for a species, and for a shark that is somebody else's or only lent for an event.</summary>
    private FishData? OwnShark => unit is FishDataDisplayWrapper { Fish: var fish } && DataManager.Fishes!.Get(fish.Id) == fish ? fish : null;

    private int Place => units.FindIndex(other => other.EqualTo(unit));

    public override void SetArg(object? argObj)
    {
        if (argObj is not SharkInfoPanelCustomizer given)
        {
            return;
        }

        customizer = given;
        (units, unit) = (customizer.GetDisplayableList(), customizer.GetDisplayableUnit());
        if (Place < 0)
        {
            units.Insert(0, unit);
        }

        listObj.itemPrefab = customizer.HasShark() ? SharkItem : customizer.IsBreedable() ? PediaItem : BreedInfoItem;
        pediaView.interactive = customizer.IsBreedable();
        Choose.SceneObject.Active = customizer.IsChoosable();
        Master.SceneObject.Active = !customizer.HasShark();
        RefreshAll();
        stateMachine.Init(this);
    }

    /// <summary>Turns the open page to something outside of its list. Whoever opened it still hears when it closes.</summary>
    public void Visit(SharkInfoPanelCustomizer other) => SetArg(other.OnClose(customizer.GetCloseAction()));

    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        if (!IsValid)
        {
            return;
        }

        base.CloseSelf(animType);
        if (customizer.HasShark())
        {
            ViewShark();
            facade.SendMessageCommand(NotiConst.SHARK_LIST_ITEM_VIEWED, unit!.Id);
        }

        customizer.GetCloseAction()?.Invoke();
    }

    public override void OnMessage(IMessage message)
    {
        if (!IsValid || unit is null)
        {
            return;
        }

        switch (message.Name)
        {
            case NotiConst.ON_SELL_SHARK:
                OnSellShark(message.Body as string);
                break;
            case PlayerDataUpdateEventConst.FISH_LEVEL_UP:
                CatchUp();
                break;
            case PlayerDataUpdateEventConst.FISH_UNLOCK when message.Body as string == unit.Id:
                AudioManager.Play("ZOLT_UI_UnlockSecretShark_Os");
                listObj.Celebrate();
                Refresh();
                break;
            case PlayerDataUpdateEventConst.FISH_UNLOCK:
                tabGroup.Show(unit);
                break;
            case NotiConst.SHARK_PEDIA_CHOOSE_ITEM:
                ShowSpecies((string)message.Body!);
                break;
            default:
                Refresh();
                break;
        }
    }

    protected override void OnCreated()
    {
        MessageList.AddRange(
        [
            NotiConst.TOGGLE_SHARK_STAGE_FEED, NotiConst.TOGGLE_SHARK_STAGE_TRAIN, NotiConst.SOCIAL_TRAINING_END, NotiConst.MAP_EVENT_FINISH,
            NotiConst.ON_SELL_SHARK, NotiConst.SHARK_PEDIA_CHOOSE_ITEM, PlayerDataUpdateEventConst.BREED_FINISHED,
            PlayerDataUpdateEventConst.MAP_EVENT_DATA_REFRESH, PlayerDataUpdateEventConst.FISH_LEVEL_UP, PlayerDataUpdateEventConst.FISH_UNLOCK,
        ]);
        base.OnCreated();
        Water.Clicked += listObj.Touch;
        Master.AddButtonClickEvent(() => PageManager?.PopUpPage(PageEnum.SHARK_BREED_INFO, arg: new SimpleObject<string?>(unit!.BreedId), single: true));
        Choose.AddButtonClickEvent(() =>
        {
            CloseSelf();
            facade.SendMessageCommand(NotiConst.SHARK_LIST_ON_OK_BUTTON_CLICKED, ((FishDataDisplayWrapper)unit!).Fish);
        });
    }

    private void RefreshAll()
    {
        listObj.Init(units, Place, OnTargetPageChanged);
        Refresh();
    }

    private void Refresh()
    {
        IUnitDisplayable shown = unit!;
        FishData? own = OwnShark;
        shown.Sync();
        tabGroup.Show(shown);
        sharkView.Active = own is not null || customizer.IsChoosable();
        activityView.Init(own);
        statesView.Refresh(own);
        infoView.Refresh(shown);
        listObj.Refresh();
        battleView.Refresh(shown, customizer.GetTargetLevel());
        lastLevel = shown.Level;
        sharkStageView ??= Backdrop.Open().GetScript<SharkStageBg>()!;
        sharkStageView.Refresh(shown.BreedId);
        Haze.Color = sharkStageView.Haze.Fade(Haze.Color.A);
    }

    private void OnTargetPageChanged(int page)
    {
        ViewShark();
        if (page != Place)
        {
            unit = units[page];
            Refresh();
            stateMachine.Trigger("switch_shark");
        }
    }

    private void ViewShark()
    {
        if (OwnShark is { IsNew: true } fish)
        {
            GameActionManager.TryRunAction(new ViewShark { fishIds = [fish.Id] });
        }
    }

    /// <summary>The shark that followed the sold one takes its place.</summary>
    private void OnSellShark(string? sellSharkId)
    {
        int index = Place;
        units.RemoveAll(other => other.Id == sellSharkId);
        if (units.Count == 0)
        {
            CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
            return;
        }

        unit = units[Math.Min(index, units.Count - 1)];
        RefreshAll();
    }

    /// <summary>A parent of a recipe was tapped.</summary>
    private void ShowSpecies(string breedId)
    {
        int page = units.FindIndex(other => other.Id == breedId);
        if (page >= 0)
        {
            listObj.Switch(page);
            return;
        }

        SharkInfoPanelCustomizer parent = new SharkInfoPanelCustomizer().Display(breedId);
        Visit(customizer.IsBreedable() ? parent.Breedable() : parent);
    }
}
