using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>An area that can be opened now, and the species that come with it.</summary>
public sealed class ArenaExploreControlPanel : GlobePopUp
{
    private const float LockTime = 0.75f;
    private const float ShineTime = 1.5f;

    private int areaId;
    private List<SharkCardData> breeds = [];
    private bool hasExplored;

    public PressWidget infoBtn { get; set; } = null!;

    public PressWidget exploreBtn { get; set; } = null!;

    public ArenaLevelTitle title { get; set; } = null!;

    public UIList rewardList { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        areaId = Need<ArenaBattleControlPanelData>(argObj).explorationView.AreaId;
        title.Init(areaId);
        breeds = ArenaLevelInfoPanel.BreedsOf(areaId);
        rewardList.SceneObject.Active = breeds.Count > 0;
        rewardList.Fill(breeds);
    }

    /// <remarks>
    /// A player who has opened the area needn't wait for its species: however the sheet closes, the globe hears that the choice is made. It
    /// hears it a frame later, since a turn that has just begun closes the sheet too.
    /// </remarks>
    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        if (IsValid && hasExplored)
        {
            facade.SendAsynMessageCommand(NotiConst.ARENA_SELECT_AREA_END);
        }

        base.CloseSelf(animType);
    }

    protected override void OnStart()
    {
        base.OnStart();
        infoBtn.AddButtonClickEvent(() =>
        {
            AudioManager.Play("ZOLTPlaceholderOs");
            ArenaLevelInfoPanel.Open(this, areaId, ExplorationGroupState.EXPLORING);
        });
        exploreBtn.AddButtonClickEvent(Explore);
    }

    private void Explore()
    {
        List<int> locked = [.. Enumerable.Range(0, breeds.Count).Where(i => !DataManager.BreedCollections!.IsUnlocked(breeds[i].breedId))];
        if (!GameActionManager.TryRunAction(new ArenaExploreArea { areaId = areaId }))
        {
            return;
        }

        hasExplored = true;
        AudioManager.Play("ZOLTUIUnlockNewAreaOs");
        facade.SendMessageCommand(NotiConst.ARENA_SELECT_AREA_START);
        exploreBtn.SceneObject.Active = false;
        StartRoutine(Unlock(locked));
    }

    /// <summary>The species that were locked until now light up one after the other.</summary>
    private IEnumerator<Wait?> Unlock(List<int> locked)
    {
        if (locked.Count > 0)
        {
            locked.ForEach(card => rewardList[card].GetScript<SharkCardRecipeRewardItem>()!.StartUnlock());
            yield return Wait.Seconds(LockTime);
            foreach (int card in locked)
            {
                rewardList.SetData(card, breeds[card]);
                rewardList[card].GetScript<SharkCardRecipeRewardItem>()!.EndUnlock();
            }

            yield return Wait.Seconds(ShineTime);
        }

        yield return null;
        CloseSelf();
    }
}
