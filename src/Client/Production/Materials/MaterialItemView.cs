using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>A kind of material that a room could search for.</summary>
/// <param name="Price">Of the upgrade that opens it; empty unless that can be had now.</param>
public sealed record MaterialOffer(ProduceConfigItem Row, bool IsLock, List<Item> Price, Action<MaterialItemView, ProduceConfigItem> Touched);

/// <summary>Shows what one search for a material brings, how long it takes, and how much of it the player has.</summary>
public sealed class MaterialItemView : UIListItemView<MaterialOffer>
{
    private const string SwitchSound = "ZOLTUIPediaSwitchOs";

    private MaterialOffer? offer;
    private bool selected;

    public Panel m_bgImage { get; set; } = null!;

    public IconView m_materialImage { get; set; } = null!;

    public Label m_orderLimitText { get; set; } = null!;

    public Label m_timeText { get; set; } = null!;

    /// <summary>On a locked kind it says what opens it.</summary>
    public Label m_storageAmountText { get; set; } = null!;

    public SceneObject m_lockImage { get; set; } = null!;

    public Animator m_animator { get; set; } = null!;

    public override void SetData(MaterialOffer item)
    {
        offer = item;
        ProduceConfigItem row = item.Row;
        m_bgImage.Skin = item.IsLock ? Skin.Imprint : Skin.Card;
        (m_materialImage.Icon, m_materialImage.Grey) = (ItemIcons.Of(row.item_id), item.IsLock ? .9f : 0);
        m_orderLimitText.SetRawText("+" + Amounts.Write((long)(row.generate_duration / row.generate_rate)));
        m_timeText.SetRawText("[clock]" + TimeManager.GetTimeStr(row.generate_duration / 1000));
        m_storageAmountText.SetRawText(
            !item.IsLock ? LumentaLocalization.TryGet("MATERIAL_STOCK", ("NUM", Amounts.Write(DataManager.Storage!.GetItemAmount(row.item_id))))
            : item.Price.Count > 0 ? string.Join(" ", item.Price.Select(ItemIcons.Price))
            : LumentaLocalization.TryGet("HUD_LEVEL", ("LEVEL", row.serial_id + 1)));
        m_lockImage.Active = item.IsLock;
    }

    public void Select()
    {
        selected = true;
        AudioManager.Play(SwitchSound);
        m_animator.SetTrigger("Open");
    }

    public void CancelSelected()
    {
        if (selected)
        {
            selected = false;
            AudioManager.Play(SwitchSound);
            m_animator.SetTrigger("Close");
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneObject.GetScript<PressCard>()!.Clicked += () => offer?.Touched(this, offer.Row);
    }
}
