using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>A family in the book: its name, how complete it is, and its species. A complete one turns golden.</summary>
public sealed class SharkPediaFamilyView : Cell
{
    private SharkPediaFamilyData family = null!;

    public enum FamilyState
    {
        UNCOLLECTED,
        COLLECTED,
    }

    public Label titleText { get; set; } = null!;

    public WaterBar amountText { get; set; } = null!;

    public SharkFamilyIconView titleFaceImage { get; set; } = null!;

    public Panel titleBGImage { get; set; } = null!;

    public Panel familyBGImage { get; set; } = null!;

    /// <summary>What only a complete family wears.</summary>
    public SceneObject titleDeco { get; set; } = null!;

    /// <summary>Tells about the family and its reward. It has a mark while that waits.</summary>
    public RoundButton infoButton { get; set; } = null!;

    /// <summary>The cards.</summary>
    public UIList list { get; set; } = null!;

    /// <summary>One for each state.</summary>
    public List<SharkPediaFamilyLook> looks { get; } = [];

    public FamilyState State => ComputeOwnedCount() >= ComputeWholeCount() ? FamilyState.COLLECTED : FamilyState.UNCOLLECTED;

    /// <param name="mostInARow">Rows are of equal length: where three have room, four species stand two by two.</param>
    public void Init(SharkPediaFamilyData data, int mostInARow)
    {
        family = data;
        titleText.SetLocalization(LocalizeKeyEncoder.FamilyName(data.familyID));
        titleFaceImage.Init(data.familyID);
        float rows = MathF.Ceiling(data.breeds.Count / (float)mostInARow);
        list.SceneObject.GetScript<Grid>()!.Columns = (int)MathF.Ceiling(data.breeds.Count / MathF.Max(1, rows));
        list.Reuse(data.breeds.ConvertAll(card => new SharkCardData(card.breedId) { Callback = _ => data.OnSharkSelected(card.breedId) }));
        Refresh();
    }

    public int ComputeOwnedCount() => family.breeds.Count(static card => DataManager.Fishes!.OwnsBreed(card.breedId));

    /// <summary>Nobody waits for the announced species.</summary>
    private int ComputeWholeCount() => family.breeds.Count(static card => DataManager.Breeds.Find<Breed>(card.breedId) is not null);

    public override void Refresh()
    {
        (int owned, int all) = (ComputeOwnedCount(), ComputeWholeCount());
        amountText.Text = $"{owned} / {all}";
        amountText.Show(owned / (float)all);
        SharkPediaFamilyLook look = looks[(int)State];
        titleText.Color = look.titleTextColor;
        amountText.Skin = look.amount;
        titleBGImage.Skin = look.titleBG;
        familyBGImage.Skin = look.familyBG;
        titleDeco.Active = titleFaceImage.IsGilded = State == FamilyState.COLLECTED;
        infoButton.Mark = SharkPediaHelper.IsRewardWaiting(family.familyID) ? "!" : "";
        foreach ((int i, SharkPediaCardData species) in family.breeds.Index())
        {
            SharkPediaFamilyCardView card = list[i].GetScript<SharkPediaFamilyCardView>()!;
            card.Refresh();
            card.UpdateSelectedGroup(species.selected);
        }
    }

    protected override void OnCreated() => infoButton.AddButtonClickEvent(() => AppFacade.Instance.GetManager<PageManager>(ManagerName.PageManager)!.PopUpPage(
        PageEnum.SHARK_PEDIA_FAMILY_TIPS, PageAnimationType.SHOW_FROM_RIGHT, new SimpleObject<int>(family.familyID), single: true));
}

/// <summary>The colours of a family in one of its states.</summary>
[Authored]
public sealed class SharkPediaFamilyLook
{
    public Rgba titleTextColor { get; set; } = HouseColors.Text;

    public Skin titleBG { get; set; } = Skin.Card;

    public Skin familyBG { get; set; } = Skin.Card;

    /// <summary>The water of its bar.</summary>
    public Skin amount { get; set; } = Skin.Lagoon;
}
