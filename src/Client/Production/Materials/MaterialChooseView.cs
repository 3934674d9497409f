/*
 * Lists what one material room can search for, and turns a tap on a kind into a choice, an upgrade
 * or a hint. SetArg takes the room and fills the list, whose items report back to Choose. An open
 * kind goes through ShowChoice, which arms the start button; a locked one goes to Unlock. Start
 * then plays the leaving animation, and only after it the search is announced with the room's id
 * and the kind's serial_id.
 */
using System.Numerics;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Lets the player choose what a material room searches for. Each level of the room opens one more kind.</summary>
public sealed class MaterialChooseView : PopupUIPanel
{
    private const float HideSeconds = 1.5f;
    private const float MoveSeconds = 0.3f;
    private const string PressSound = "ZOLTPlaceholderOs";

    private BuildingData buildingData = null!;
    private BuildingUpgradePanelHelper helper = null!;
    private ProduceConfigItem? produceData;
    /// <summary>
    /// Set once by Start and not cleared here, so that neither a second press nor another choice
    /// can disturb a search that is setting off.
    /// </summary>
    private bool isStarting;

    public ITextWidget titleText { get; set; } = null!;

    public UIList list { get; set; } = null!;

    public Button m_startButton { get; set; } = null!;

    public Button m_backButton { get; set; } = null!;

    /// <summary>The chance of a find, in percent.</summary>
    public ITextWidget m_goldText { get; set; } = null!;

    /// <summary>Holds the chance, which is none before the player has chosen: it keeps its place, but isn't seen.</summary>
    public SceneObject Chance { get; set; } = null!;

    /// <summary>The room as it goes down.</summary>
    public IconView bell { get; set; } = null!;

    public Animator m_animator { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        // Only a wrapped id of a known building fills the page; with anything else the list stays
        // empty and no helper is made.
        if (argObj is SimpleObject<string?> { val: { } uid } && DataManager.Buildings?.Get(uid) is { } building)
        {
            buildingData = building;
            // The helper must stand before the list is filled, because PriceOf asks it for each
            // row whether the upgrade can be had and what it costs.
            helper = SceneObject.AddScript<BuildingUpgradePanelHelper>();
            helper.Init(uid);
            helper.Callback = () => CloseSelf();
            titleText.SetLocalization(building.Name);
            bell.Icon = BuildingPictures.Of(building);
            list.Fill(
                from row in DataManager.ConfigProduce.GetAllByBuildingLevelId(building.LevelConfig.id)
                orderby row.serial_id
                select new MaterialOffer(row, IsLock(row.serial_id), PriceOf(row), Choose));
        }
    }

    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        // Guards the camera message: a call on a page that is no longer valid does not release the
        // camera again.
        if (IsValid)
        {
            base.CloseSelf(animType);
            facade.SendMessageCommand(NotiConst.VILLAGE_CAMERA_RELEASE);
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        m_startButton.AddButtonClickEvent(Start);
        m_backButton.AddButtonClickEvent(() =>
        {
            AudioManager.Play(PressSound);
            CloseSelf(PageAnimationType.SHOW_WITHOUT_ANIM);
        });
        // Without a choice the start button is disabled and the chance is scaled to nothing.
        ShowChoice(null);
    }

    protected override void OnStart()
    {
        base.OnStart();
        m_animator.SetTrigger("PlayAnimation");
    }

    /// <summary>
    /// Serial ids lag one behind levels: at level 3 the kinds 0, 1 and 2 are open, kind 3 is the
    /// next to open, and kind 4 needs level 5.
    /// </summary>
    private bool IsLock(int serialId) => buildingData.Level <= serialId;

    private void ShowChoice(ProduceConfigItem? row)
    {
        (produceData, m_startButton.Disabled) = (row, row is null);
        m_goldText.SetRawText(row is null ? "0" : "100");
        Chance.Transform.LocalScale = row is null ? Vector3.Zero : Vector3.One;
    }

    /// <summary>What the upgrade costs that opens a kind, if it is the next one.</summary>
    private List<Item> PriceOf(ProduceConfigItem row) => row.serial_id == buildingData.Level && helper.CanUpgrade() ? helper.GetCosts() : [];

    private void Choose(MaterialItemView item, ProduceConfigItem row)
    {
        if (isStarting || row == produceData)
        {
            return;
        }

        if (IsLock(row.serial_id))
        {
            Unlock(row.serial_id);
            return;
        }

        // The old choice must be cancelled before the new one is selected, since this loop reaches
        // the tapped item too and would close it again. Items that weren't selected ignore the
        // call.
        list.SceneObject.GetScriptsInTree<MaterialItemView>().ForEach(static other => other.CancelSelected());
        item.Select();
        ShowChoice(row);
    }

    /// <summary>
    /// Upgrades only for the very next kind. At level 3 a tap on kind 3 passes, as IsLock(2) is
    /// false, while kind 4 gets the hint to open 3 first. A missing level row means that the room
    /// can't grow so far, and the player's own level is checked before the sequence.
    /// </summary>
    private void Unlock(int serialId)
    {
        if (buildingData.GetLevelDataByLevel(serialId) is not { } level)
        {
            facade.ShowHint("VILLAGE_BUILDING_MAX_LEVEL");
        }
        else if (DataManager.PlayerStatus!.Level < level.unlock_level)
        {
            facade.ShowHint("VILLAGE_BUILDING_MISS_UPGRADE_PLAYER_LEVEL_LIMIT", ("RANK", level.unlock_level), ("LEVEL", serialId + 1));
        }
        else if (IsLock(serialId - 1))
        {
            facade.ShowHint("MATERIAL_UNLOCK_SEQUENCE", ("MATERIALLEVEL", serialId));
        }
        else
        {
            helper.UpgradeBuilding();
            CloseSelf(PageAnimationType.SHOW_WITHOUT_ANIM);
        }
    }

    private void Start()
    {
        if (IsValid && !isStarting && produceData is { } chosen)
        {
            isStarting = true;
            AudioManager.Play(PressSound);
            StartRoutine(SearchStart(chosen));
        }
    }

    /// <summary>The choice makes way for the bell, which rocks and dives.</summary>
    private IEnumerator<Wait?> SearchStart(ProduceConfigItem chosen)
    {
        m_animator.SetTrigger("Hide");
        yield return Wait.Seconds(HideSeconds);
        m_animator.SetTrigger("Move");
        yield return Wait.Seconds(MoveSeconds);
        // Sent 1.8 seconds after the press, when both animations have had their time.
        facade.SendMessageCommand(NotiConst.MATERIAL_SEARCH_STARTING, new SimpleObject<string?, int>(buildingData.Id, chosen.serial_id));
        CloseSelf(PageAnimationType.SHOW_WITHOUT_ANIM);
    }
}
