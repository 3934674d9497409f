using Dorvane.BaseGame;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Lets the player choose what a material room searches for. Each level of the room opens one more kind.</summary>
public sealed class MaterialChooseView : PopupUIPanel
{
    private BuildingData buildingData = null!;
    private BuildingUpgradePanelHelper helper = null!;
    private ProduceConfigItem? m_produceData;

    public ITextWidget titleText { get; set; } = null!;

    public UIList list { get; set; } = null!;

    public Button m_startButton { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        if (argObj is SimpleObject<string?> { val: { } uid } && DataManager.Buildings?.Get(uid) is { } building)
        {
            buildingData = building;
            helper = SceneObject.AddScript<BuildingUpgradePanelHelper>();
            helper.Init(uid);
            helper.Callback = () => CloseSelf();
            titleText.SetLocalization(building.Name);
            Refresh();
        }
    }

    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        if (IsValid)
        {
            base.CloseSelf(animType);
            facade.SendMessageCommand(NotiConst.VILLAGE_CAMERA_RELEASE);
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        m_startButton.AddButtonClickEvent(SearchStart);
    }

    private bool IsLock(int serialId) => buildingData.Level <= serialId;

    private void Refresh()
    {
        m_startButton.Disabled = m_produceData is null;
        list.Fill(
            from row in DataManager.GameConfigCollection.GetProduceConfig().GetAllByBuildingLevelId(buildingData.LevelConfig.id)
            orderby row.serial_id
            select new MaterialOffer(row, IsLock(row.serial_id), row == m_produceData, PriceOf(row), () => Choose(row)));
    }

    /// <summary>What the upgrade costs that opens a kind, if it is the next one.</summary>
    private List<Item> PriceOf(ProduceConfigItem row) => row.serial_id == buildingData.Level && helper.CanUpgrade() ? helper.GetCosts() : [];

    private void Choose(ProduceConfigItem row)
    {
        if (IsLock(row.serial_id))
        {
            Unlock(row.serial_id);
        }
        else if (row != m_produceData)
        {
            m_produceData = row;
            AudioManager?.Play("ZOLTUIPediaSwitchOs");
            Refresh();
        }
    }

    private void Unlock(int serialId)
    {
        if (buildingData.GetLevelDataByLevel(serialId) is not { } level)
        {
            Say(LumentaLocalization.TryGet("VILLAGE_BUILDING_MAX_LEVEL"));
        }
        else if (DataManager.PlayerStatus!.Level < level.unlock_level)
        {
            Say(LumentaLocalization.TryGet("VILLAGE_BUILDING_MISS_UPGRADE_PLAYER_LEVEL_LIMIT", ("RANK", level.unlock_level), ("LEVEL", serialId + 1)));
        }
        else if (IsLock(serialId - 1))
        {
            Say(LumentaLocalization.TryGet("MATERIAL_UNLOCK_SEQUENCE", ("MATERIALLEVEL", serialId)));
        }
        else
        {
            helper.UpgradeBuilding();
        }
    }

    private void SearchStart()
    {
        if (IsValid && m_produceData is { } chosen)
        {
            AudioManager?.Play("ZOLTPlaceholderOs");
            facade.SendMessageCommand(NotiConst.MATERIAL_SEARCH_STARTING, new SimpleObject<string?, int>(buildingData.Id, chosen.serial_id));
            CloseSelf();
        }
    }

    private void Say(string text) => facade.SendMessageCommand(NotiConst.SHOW_HINT, text);
}
