/*
 * Turns the arguments into a filter, applies it to all the player's sharks and opens the list page
 * at the first match. An unknown form does nothing, and an empty result is logged as an error.
 */
using ZOLT.Client;

namespace ZOLT;

/// <summary>Opens the page of the player's sharks: all, those of a star ("s"), of the arena team ("b") or of some levels ("l").</summary>
internal static class SharkCheat
{
    public static void ExcuteCmd(ConsoleLine line)
    {
        if (FilterOf(line) is not { } isWanted)
        {
            return;
        }

        List<FishData> sharks = DataManager.Fishes!.GetAll().FindAll(isWanted);
        if (sharks.Count == 0)
        {
            line.Engine.Log.Error("No Fish");
            return;
        }

        line.Open(PageEnum.SHARK_LIST_INFO, new SharkInfoPanelCustomizer().Display(sharks[0]).In(sharks), PageAnimationType.SHOW_FROM_RIGHT);
    }

    /// <summary>
    /// "ss:l:10" takes level 10 and above, "ss:l:10:20" levels 10 to 20 with both ends included.
    /// "ss:s" without a star throws a FormatException from Number.
    /// </summary>
    private static Predicate<FishData>? FilterOf(ConsoleLine line) => line.Parts switch
    {
        [_] => static _ => true,
        [_, "s", ..] when line.Number(2) is var star => shark => shark.Breed.Star == star,
        [_, "b", ..] => static shark => DataManager.Arena!.BattleFishes.Contains(shark.Id),
        [_, "l", _] => Levels(line.Number(2), int.MaxValue),
        [_, "l", _, _] => Levels(line.Number(2), line.Number(3)),
        _ => null,
    };

    private static Predicate<FishData> Levels(int least, int most) => shark => shark.Level >= least && shark.Level <= most;
}
