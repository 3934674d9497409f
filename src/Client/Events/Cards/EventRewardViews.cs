/*
 * Puts the details of a reward on the copied template. BaseEventView.CreateReward copies the
 * template and calls Init on the EventRewardBaseView it finds there; a template without one stays
 * as it is. Each Init casts to one data class and throws for another.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Sits on the template of a reward that looks different from event to event.</summary>
public abstract class EventRewardBaseView : Script
{
    public abstract void Init(EventRewardUIData reward);
}

public sealed class EventBreedRewardView : EventRewardBaseView
{
    public SharkCardController sharkCard { get; set; } = null!;

    public override void Init(EventRewardUIData reward) => sharkCard.Init(((EventRewardUIDataBreed)reward).BreedId);
}

/// <summary>A chest that rocks in the current.</summary>
public sealed class EventChestRewardView : EventRewardBaseView
{
    private const float RockDegrees = 3;
    private const double RockSeconds = 3;

    public IconView chestIcon { get; set; } = null!;

    /// <summary>The kinds of chest that don't look like the one of the template.</summary>
    public Dictionary<eChestVisualType, string> Icons { get; set; } = [];

    /// <summary>
    /// The current icon is the fallback, so a kind without an entry keeps the template's picture.
    /// </summary>
    public override void Init(EventRewardUIData reward) => chestIcon.Icon = Icons.GetValueOrDefault(((EventRewardUIDataChest)reward).ChestType, chestIcon.Icon);

    /// <summary>
    /// A sine wave with a period of 3 seconds: 0.75 seconds into a period the chest is turned by 3
    /// degrees, at 2.25 seconds by -3.
    /// </summary>
    protected override void OnUpdate() => chestIcon.Turn = RockDegrees * (float)Math.Sin(Engine.Time.RealNow / RockSeconds * Math.Tau);
}

/// <summary>A living shark; where there is room, with its card and its power.</summary>
public sealed class EventFishRewardView : EventRewardBaseView
{
    public PageShark sharkModel { get; set; } = null!;

    public SharkCardController? sharkCard { get; set; }

    public Label? powerView { get; set; }

    public override void Init(EventRewardUIData reward)
    {
        EventRewardUIDataFish shark = (EventRewardUIDataFish)reward;
        Breed breed = DataManager.Breeds.Get<Breed>(shark.BreedId);
        // Made up for display: the power formula and the card need a whole record, not just
        // species and level. Nothing here stores it.
        FishData record = new("", "", breed, shark.Level, null, isNew: false, skin: 0);
        int power = FishDataHelper.ComputeMatchmakingPower(record);
        sharkModel.Show(breed);
        sharkCard?.Init(record);
        // At the highest level the text with its own key for that case is used; both keys get the
        // same values.
        powerView?.SetRawText(LumentaLocalization.TryGet(
            record.IsMaxLevel ? "EVENT_POWER_MAX" : "EVENT_POWER", ("NUM", BattlePowerHelper.FormatPower(power)), ("LEVEL", shark.Level)));
    }
}

public sealed class EventNStarBreedRewardView : EventRewardBaseView
{
    public StarRow starList { get; set; } = null!;

    public override void Init(EventRewardUIData reward)
    {
        EventRewardUIDataNStarBreed species = (EventRewardUIDataNStarBreed)reward;
        (starList.Icon, _, starList.Of) = GlobalAssetbundleReference.GetInstance().SharkStars.Get(species.Star, species.StarQuality, 1);
        // Must follow the lookup, which sets Of. With Count equal to it, the row counts as
        // complete.
        starList.Count = starList.Of;
    }
}
