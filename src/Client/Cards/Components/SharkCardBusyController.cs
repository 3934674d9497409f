/*
 * Marks a busy shark's card and polls while the mark stands. Init for a shark starts the timer
 * only if Refresh set a mark, and Refresh stops it once the shark is free; a species gets neither.
 */
using ZOLT.Client;

namespace ZOLT;

/// <summary>What keeps the shark busy. It looks again every second until the shark is free.</summary>
public sealed class SharkCardBusyController : SharkCardComponentController
{
    private const string Poll = "busy";

    public override void Init(FishData fishData)
    {
        base.Init(fishData);
        StopTimer(Poll);
        Refresh();
        if (Face.Mark.Length > 0)
        {
            StartTimer(Poll, 1, Refresh, 1);
        }
    }

    public override void Init(string breedId, SharkCardControllerExtra? extra = null)
    {
        base.Init(breedId, extra);
        StopTimer(Poll);
        Face.Mark = "";
    }

    public override void Refresh()
    {
        if (fishData is not { } fish)
        {
            return;
        }

        // A shark missing from DataManager.Fishes counts as free, which also ends the polling.
        bool isBusy = DataManager.Fishes!.Get(fish.Id) is not null && fish.IsBusy();
        Face.Mark = isBusy ? FishActivityManager.GetActivityIcon(fish.Id) ?? "hourglass" : "";
        if (!isBusy)
        {
            StopTimer(Poll);
        }
    }
}
