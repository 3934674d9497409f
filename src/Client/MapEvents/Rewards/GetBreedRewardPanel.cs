/*
 * Tells the player that a species can now be bred, or that something else was paid in its place.
 * GetBreedRewardParam.Of fills either breedId or replaceReward and leaves the other null. SetArg
 * shows the half of the popup whose value is present, and uses replaceState only to pick the hint.
 */
using Vantor;

namespace ZOLT;

/// <summary>
/// Says which kind of promise was replaced; NULL goes with a species that was really given.
/// </summary>
public enum eReplaceState
{
    NULL = 0,
    SINGLE_BREED_UNLOCKED = 1,
    BREED_GROUP_UNLOCKED = 2,
}

/// <param name="breedId">The species that can be bred now; null when the player could breed it before.</param>
/// <param name="replaceReward">What the player got instead.</param>
public sealed record GetBreedRewardParam(string? breedId, Item? replaceReward, eReplaceState replaceState)
{
    /// <summary>
    /// The kind of given decides first; reward counts only for a replacement. If food is given
    /// where a BreedItem was promised, the result is (null, food, SINGLE_BREED_UNLOCKED); where a
    /// pack was promised, the state is BREED_GROUP_UNLOCKED.
    /// </summary>
    public static GetBreedRewardParam Of(Item given, Item reward) => given is BreedItem breed
        ? new(breed.BreedId, null, eReplaceState.NULL)
        : new(null, given, reward is BreedItem ? eReplaceState.SINGLE_BREED_UNLOCKED : eReplaceState.BREED_GROUP_UNLOCKED);
}

/// <summary>An event has paid a species, or something else to whoever has it.</summary>
public sealed class GetBreedRewardPanel : PopupUIPanel
{
    public SharkCardController card { get; set; } = null!;

    public SceneObject cardPlace { get; set; } = null!;

    public SceneObject replaceRewardObject { get; set; } = null!;

    public IconView replaceIcon { get; set; } = null!;

    public ITextWidget replaceRewardCount { get; set; } = null!;

    public ITextWidget title { get; set; } = null!;

    public ITextWidget hint { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        var param = Need<GetBreedRewardParam>(argObj);
        cardPlace.Active = param.breedId is not null;
        replaceRewardObject.Active = param.replaceReward is not null;
        title.SetLocalization(param.breedId is null ? "GENERAL_IMPRESSIVE" : "GENERAL_BREED_UNLOCK");
        hint.SetLocalization(param.replaceState switch
        {
            eReplaceState.SINGLE_BREED_UNLOCKED => "EVENT_RECIPE_REWARD_HINT_1",
            eReplaceState.BREED_GROUP_UNLOCKED => "EVENT_RECIPE_REWARD_HINT_2",
            _ => "HINT_BREED_UNLOCK",
        });
        if (param.breedId is not null)
        {
            card.Init(param.breedId);
        }

        if (param.replaceReward is { } instead)
        {
            replaceIcon.Icon = ItemIcons.Of(instead.ItemId);
            replaceRewardCount.SetRawText($"x{Amounts.Write(instead.Amount)}");
        }
    }
}
