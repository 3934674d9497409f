using ZOLT.Client;
using ZOLT.GameAction;
using ZOLT.GameAction.Pedia;
using static ZOLT.SharksPanelCustomizer;

namespace ZOLT;

/// <summary>Whether the two tabs have news, and what happens to them once the player has looked.</summary>
public static class SharkPediaHelper
{
    private static NewHintDataProxy Hints => DataManager.NewHint!;

    public static bool ShouldShowNew(Category category) => category == Category.SHARK_LIST
        ? Hints.Get(NewHintType.SHARK_GAIN_NEW_SHARK)
        : Hints.Get(NewHintType.SHARK_SHARK_READY_TO_REVEALED)
            || Hints.Get(NewHintType.SHARK_FAMILY_COLLECTION_REWARD)
            || Hints.Get(NewHintType.SHARK_BREED_UNLOCK);

    /// <summary>A tab was looked at. What waits to be taken keeps its mark.</summary>
    public static void ClearNew(GameActionManager actions, Category category)
    {
        if (category == Category.SHARK_LIST)
        {
            Clear(actions, NewHintType.SHARK_GAIN_NEW_SHARK);
            List<string> sharks = [.. DataManager.Fishes!.GetAll().Where(static fish => fish.IsNew).Select(static fish => fish.Id)];
            if (sharks.Count > 0)
            {
                actions.TryRunAction(new ViewShark { fishIds = sharks });
            }
        }
        else
        {
            Clear(actions, NewHintType.SHARK_FIRST_SHARK_FOR_BREED, NewHintType.SHARK_BREED_UNLOCK);
            if (DataManager.BreedCollections!.GetNewBreedIDs() is { Count: > 0 } breeds)
            {
                actions.TryRunAction(new ViewPedia { breedIds = breeds });
            }
        }
    }

    private static void Clear(GameActionManager actions, params NewHintType[] types)
    {
        Dictionary<string, bool> lit = types.Where(Hints.Get).ToDictionary(static type => type.ToString(), static _ => false);
        if (lit.Count > 0)
        {
            actions.TryRunAction(new NewHint { updates = lit });
        }
    }
}
