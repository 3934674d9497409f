/*
 * Decides by the id of a row's first shark whether the row shows cards or a banner. SetData
 * removes the banner of the previous data, lets CreateBanner build a new one or return null for
 * real sharks, and gives the base class a row without cards when there is a banner. For rows of
 * cards, ShowState passes each card the state that the row holds for its shark.
 */
using Vantor;

namespace ZOLT;

/// <summary>A row of candidates. One that begins with a placeholder shows a banner in place of its cards.</summary>
public sealed class SharkFarmChooseRowView : SharkBattleChooseRowView
{
    private SceneObject? blockBanner;

    public Template UnbornBanner { get; set; } = null!;

    public Template RecipeBanner { get; set; } = null!;

    public Template NullBanner { get; set; } = null!;

    public override void SetData(SharkListItemData data)
    {
        BattleChooseSharkRowData row = (BattleChooseSharkRowData)data;
        blockBanner.OrNull()?.Destroy();
        // The row needs at least one card with a shark. Looking at the first is enough, as
        // FarmerAssigner puts a placeholder alone in its group.
        blockBanner = CreateBanner(row.Cards[0].GetShark()!);
        base.SetData(blockBanner is null ? row : row with { Cards = [] });
    }

    protected override void ShowState(int place, SharkCardListItemController card)
    {
        base.ShowState(place, card);
        BattleChooseSharkRowData row = (BattleChooseSharkRowData)Row!;
        ((SharkCardFarmCandidateController)card).ShowState(row.StateOf(row.Cards[place].GetShark()!));
    }

    private SceneObject? CreateBanner(FishData shark)
    {
        return Is(FarmerAssigner.FARMER_ASSIGNER_UNBORN_SHARK_ID) ? Create(UnbornBanner, GoToNest, isGrey: false)
            : Is(FarmerAssigner.FARMER_ASSIGNER_RECIPE_SHARK_ID)
                ? Create(RecipeBanner, Breed, isGrey: !GoBreedingHelper.CanOpenUI(shark.BreedId))
            : Is(FarmerAssigner.FARMER_ASSIGNER_NULL_DISPLAY_DUMMY) ? NullBanner.Copy(SceneObject)
            : null;

        // Unborn and recipe ids carry a room or species after the constant, so equality would miss
        // them.
        bool Is(string placeholder) => shark.Id.Contains(placeholder, StringComparison.Ordinal);

        SceneObject Create(Template template, Action go, bool isGrey)
        {
            SceneObject banner = template.Copy(SceneObject);
            banner.GetScript<SharkFarmAssignCandidateSuggestBannerBase>()!.Init(shark, go, isGrey);
            return banner;
        }

        void GoToNest()
        {
            CloseFarm();
            GoBreedingHelper.GoToBreedingRoom(shark.BreedId);
        }

        // Who cannot breed now is told why, and keeps the pages.
        void Breed()
        {
            // The same check greys the button, but it runs again at the tap, because the answer
            // may have changed since the banner was made.
            if (GoBreedingHelper.CanOpenUI(shark.BreedId))
            {
                CloseFarm();
            }

            GoBreedingHelper.OpenUI(shark.BreedId, "idle");
        }

        static void CloseFarm() =>
            AppFacade.Instance.GetManager<PageManager>(ManagerName.PageManager)!.DestroyAllPages(PageAnimationType.HIDE_FROM_BOTTOM);
    }
}
