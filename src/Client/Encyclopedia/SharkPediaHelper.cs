using ZOLT.Client;
using ZOLT.GameAction.Pedia;
using static ZOLT.SharksPanelCustomizer;

namespace ZOLT;

/// <summary>Whether the two tabs have news, and what happens to them once the player has looked.</summary>
public static class SharkPediaHelper
{
    private static NewHintDataProxy Hints => DataManager.NewHint!;

    /// <summary>The player is still to find out that there is such a species: only the book says so, with a card that tells nothing.</summary>
    public static bool IsSecret(string breedId) =>
        DataManager.Breeds.Find<IBreedGettable>(breedId) is { IsHidenType: true } breed && !breed.IsUnlocked(DataManager.PlayerData!);

    public static bool ShouldShowNewForSharkList() => Hints.Get(NewHintType.SHARK_GAIN_NEW_SHARK);

    public static bool ShouldShowNewForSharkPedia() => Hints.Get(NewHintType.SHARK_SHARK_READY_TO_REVEALED)
        || Hints.Get(NewHintType.SHARK_FAMILY_COLLECTION_REWARD)
        || Hints.Get(NewHintType.SHARK_BREED_UNLOCK);

    /// <summary>The family is complete, and the player has not fetched its reward from its farm.</summary>
    public static bool IsRewardWaiting(int familyID) =>
        DataManager.FishFamilyDatas!.Get(familyID) is { rewardState: not FishFamilyData.eState.FINISHED } && IsWhole(familyID);

    /// <summary>The player owns every species of the family.</summary>
    public static bool IsWhole(int familyID) => DataManager.FishFamilyDatas!.Get(familyID) is { } family
        && SharkFamilyHelper.IsCompleteCollected(family, DataManager.PlayerData!, DataManager.GameConfigCollection);

    /// <summary>A tab is looked at. What waits to be taken keeps its mark.</summary>
    public static void ClearNew(GameActionManager actions, Category category)
    {
        if (category == Category.SHARK_LIST)
        {
            NewHints.Send(actions, NewHintType.SHARK_GAIN_NEW_SHARK, isNew: false);
            actions.TryRunAction(new ViewShark { fishIds = [.. DataManager.Fishes!.GetAll().Where(static fish => fish.IsNew).Select(static fish => fish.Id)] });
            return;
        }

        NewHints.Send(actions, NewHintType.SHARK_FIRST_SHARK_FOR_BREED, isNew: false);
        NewHints.Send(actions, NewHintType.SHARK_BREED_UNLOCK, isNew: false);
        if (DataManager.Breeds.GetBreedIDsWithConditon<Breed>(static breed => DataManager.BreedCollections!.IsNew(breed.Id)) is { Count: > 0 } breeds)
        {
            actions.TryRunAction(new ViewPedia { breedIds = breeds });
        }
    }
}
