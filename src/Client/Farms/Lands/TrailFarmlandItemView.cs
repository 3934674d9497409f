/*
 * Fills one card of the farm list and decides which of its parts can be seen. Init stores the
 * section, sets the name, the island and the views that depend on the area, then calls Refresh,
 * which works out lock, battle mark, reward, shine and button from the player's progress. Refresh
 * is also handed to the family view as its callback, so taking the reward redraws the card.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The card of a land in the list of all farms.</summary>
public sealed class TrailFarmlandItemView : Base
{
    private string sectionID = "";
    private bool inProducing;

    public ITextWidget nameView { get; set; } = null!;

    public IconView island { get; set; } = null!;

    public FarmlandFamilyView familyView { get; set; } = null!;

    public FamilyFarmProduceSpeedView produceSpeedView { get; set; } = null!;

    public FamilyFarmSharkCollectionView sharkCollectionView { get; set; } = null!;

    public SceneObject lockView { get; set; } = null!;

    /// <summary>Marks the land for which the player fights next.</summary>
    public SceneObject battleIcon { get; set; } = null!;

    /// <summary>Turns the globe to the land.</summary>
    public Button checkButton { get; set; } = null!;

    /// <summary>Shines while the reward for a complete family waits.</summary>
    public SceneObject Shine { get; set; } = null!;

    public void Init(string section)
    {
        sectionID = section;
        nameView.SetRawText(FarmLand.NameOf(section));
        island.Icon = TrialManager.TrialBattleConfiguration.GetSectionConfig(section)!.UIEntrySprite;
        string area = FarmLand.AreaOf(section);
        familyView.Init(area);
        produceSpeedView.Init(area);
        sharkCollectionView.Init(area);
        Refresh();
    }

    public void Refresh()
    {
        bool isNext = TrialManager.GetNextLevel()?.Section == sectionID;
        inProducing = DataManager.FamilyFarm!.IsLandUnlocked(FarmLand.AreaOf(sectionID));
        // Open if the land already produces, or if it is the next fight and its section is
        // unlocked. A next section that is not unlocked stays locked and so gets no battle mark
        // either.
        lockView.Active = !inProducing && !(isNext && DataManager.Trial!.IsSectionUnlocked(sectionID));
        battleIcon.Active = !lockView.Active && isNext;
        produceSpeedView.SceneObject.Active = sharkCollectionView.SceneObject.Active = inProducing;
        familyView.RefreshFamilyReward(inProducing, Refresh);
        Shine.Active = inProducing && familyView.AreAllCollected;
        // Reads battleIcon and Shine, so both must be set before it. The button gives way while
        // the family's reward waits.
        checkButton.SceneObject.Active = (battleIcon.Active || inProducing) && !Shine.Active;
        checkButton.Icon = battleIcon.Active ? "duel" : "sign-next";
        checkButton.Skin = battleIcon.Active ? Skin.Coral : Skin.Lagoon;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        checkButton.AddButtonClickEvent(GoToFarmLand);
    }

    private void GoToFarmLand()
    {
        if (inProducing)
        {
            // TrialFarmEntryDiveDeeperTapHint switches this flag off again when its hint goes.
            facade.SetBusFlag(GameplayBusGameplayState_Flag.eFlag.TRIAL_FARM_DIVE_DEEPER_AVAILABLE_HINT, isOn: true);
        }

        facade.SendMessageCommand(NotiConst.TRIAL_FOCUS_CAMERA, new TrialWorldFocusData(sectionID));
    }
}
