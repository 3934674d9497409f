/*
 * Fills a family's header row with its name, the count of owned species and a chest button, read
 * from the player's data at each Refresh. SetData must come first, since the rest works on the
 * family it stores. CanClaim decides both how the chest is marked and what a press does: Claim
 * collects the reward and redraws the row, or opens the family's tips page when there is nothing
 * to take.
 */
using Dorvane.BaseGame;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>A family of the shark book.</summary>
public sealed record SharkPediaFamilyHeaderData(int FamilyId, List<string> Breeds) : SharkListItemHeaderData("");

/// <summary>Names a family, tells how complete it is, and pays when it is.</summary>
public sealed class SharkPediaFamilyHeaderView : SharkListCellView
{
    private SharkPediaFamilyHeaderData family = null!;

    public ITextWidget titleText { get; set; } = null!;

    public WaterBar amountText { get; set; } = null!;

    public IconView Face { get; set; } = null!;

    /// <summary>What the complete family brings; it shines when it can be taken.</summary>
    public RoundButton claimButton { get; set; } = null!;

    private AppFacade Facade => Engine.Part<AppFacade>();

    private PageManager Pages => Facade.GetManager<PageManager>(ManagerName.PageManager)!;

    private FishFamilyData? Record => DataManager.FishFamilyDatas!.Get(family.FamilyId);

    public override void SetData(SharkListItemData data)
    {
        family = (SharkPediaFamilyHeaderData)data;
        Refresh();
    }

    public override void Refresh()
    {
        int owned = family.Breeds.Count(DataManager.Fishes!.OwnsBreed);
        titleText.SetLocalization(LocalizeKeyEncoder.FamilyName(family.FamilyId));
        amountText.Text = $"{owned} / {family.Breeds.Count}";
        // The cast keeps the fraction: 3 of 4 gives 0.75, where whole numbers would give 0.
        amountText.Level = owned / (float)Math.Max(1, family.Breeds.Count);
        Face.Icon = $"shark-{DataManager.Breeds.GetBreedIdentifiable(family.Breeds[0]).VisualId}-round";
        // A family without a record compares as null here and so counts as not paid.
        bool isPaid = Record?.rewardState == FishFamilyData.eState.FINISHED;
        claimButton.Icon = isPaid ? "chest-open" : "chest";
        claimButton.Mark = CanClaim() ? "!" : "";
        claimButton.Skin = CanClaim() ? Skin.Sun : Skin.Pearl;
    }

    protected override void OnCreated() => claimButton.AddButtonClickEvent(Claim);

    /// <summary>
    /// A missing record, a reward already taken or an incomplete family gives false.
    /// </summary>
    private bool CanClaim() => Record is { } record
        && record.rewardState != FishFamilyData.eState.FINISHED
        && SharkFamilyHelper.IsCompleteCollected(record, DataManager.PlayerData!, DataManager.GameConfigCollection);

    private void Claim()
    {
        if (!CanClaim())
        {
            Pages.PopUpPage(PageEnum.SHARK_PEDIA_FAMILY_TIPS, PageAnimationType.SHOW_FROM_RIGHT, new SimpleObject<int>(family.FamilyId), single: true);
            return;
        }

        GameActionManager actions = Facade.GetManager<RemoteManager>(ManagerName.Remote)!.GameActions!;
        if (actions.TryRunAction(new CollectSharkFamilyReward { familyID = family.FamilyId }, out List<Item>? rewards))
        {
            // Reached only when the action succeeds; a null list of rewards is shown as an empty
            // one.
            Pages.PopUpPage(
                PageEnum.BASIC_GET_REWARD, PageAnimationType.SHOW_WITHOUT_ANIM, new GetRewardsParam { rewardItems = rewards ?? [] }, single: true);
            Refresh();
        }
    }
}
