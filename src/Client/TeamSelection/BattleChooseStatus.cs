using ZOLT.Client;

namespace ZOLT;

/// <summary>Which sharks are chosen for a fight, and what the next tap does.</summary>
/// <remarks>
/// Nothing is under way, or a slot waits for a shark, or a shark of the list waits for a slot. Every change ends in the first of
/// the three.
/// </remarks>
/// <param name="teamFishCount">Sharks in a team.</param>
/// <param name="customData">What the page gives its slots and cards to read, such as an event.</param>
public sealed class BattleChooseStatus(int teamFishCount, object? customData = null)
{
    private readonly List<FishData?> selectedTeam = [.. Enumerable.Repeat<FishData?>(null, teamFishCount)];

    /// <summary>Another team is chosen.</summary>
    public event Action? TeamChanged;

    /// <summary>Another slot or shark waits.</summary>
    public event Action? ChoiceChanged;

    /// <summary>One entry a slot; null in a free one.</summary>
    public IReadOnlyList<FishData?> SelectedTeam => selectedTeam;

    /// <summary>The slot that waits for a shark, or -1.</summary>
    public int CurrentChooseIndex { get; private set; } = -1;

    /// <summary>The shark that waits for another place.</summary>
    public FishData? ReplaceData { get; private set; }

    public bool IsModify { get; private set; }

    public object? CustomData { get; set; } = customData;

    /// <summary>An event has lent the shark: it is none of the player's.</summary>
    public static bool IsEventFish(FishData? fish) => fish is not null && DataManager.Fishes?.Get(fish.Id) is null;

    public bool SlotSelected() => CurrentChooseIndex >= 0;

    public bool Contains(string fishId) => selectedTeam.Exists(fish => fish?.Id == fishId);

    public bool TeamContainEventFish() => selectedTeam.Exists(IsEventFish);

    public void InitSelectedTeam(IReadOnlyList<FishData?> team)
    {
        for (int i = 0; i < Math.Min(team.Count, selectedTeam.Count); i++)
        {
            selectedTeam[i] = team[i];
        }

        TeamChanged?.Invoke();
    }

    /// <summary>A tap on a slot: chooses it, lets two slots change places, or puts the waiting shark there.</summary>
    public void OnClickSlot(int index)
    {
        if (!IsModify)
        {
            StartModify(index, selectedTeam[index]);
        }
        else if (!SlotSelected())
        {
            selectedTeam[index] = ReplaceData;
            EndModify();
        }
        else if (CurrentChooseIndex == index)
        {
            EndModify();
        }
        else
        {
            int other = CurrentChooseIndex;
            bool isNothingMoved = selectedTeam[index] is null && selectedTeam[other] is null;
            (selectedTeam[index], selectedTeam[other]) = (selectedTeam[other], selectedTeam[index]);
            EndModify();
            if (isNothingMoved)
            {
                OnClickSlot(index);
            }
        }
    }

    /// <summary>A tap on a shark of the list: it takes the waiting slot or a free one; in a full team it waits for a slot.</summary>
    public void OnClickFish(FishData data)
    {
        if (Contains(data.Id))
        {
            return;
        }

        if (SlotSelected())
        {
            selectedTeam[CurrentChooseIndex] = data;
            EndModify();
        }
        else if (IsModify && ReplaceData?.Id == data.Id)
        {
            EndModify();
        }
        else
        {
            int free = IsModify ? -1 : selectedTeam.IndexOf(null);
            StartModify(-1, data);
            if (free >= 0)
            {
                OnClickSlot(free);
            }
        }
    }

    /// <summary>Puts a shark into the waiting slot or the first free one. What waits goes on waiting.</summary>
    public void AddFish(FishData data)
    {
        int index = SlotSelected() ? CurrentChooseIndex : selectedTeam.IndexOf(null);
        if (index >= 0 && !Contains(data.Id))
        {
            selectedTeam[index] = data;
            TeamChanged?.Invoke();
        }
    }

    /// <summary>Taps the first free slot from a given one on, round the team.</summary>
    public void FindNextEmptySlot(int previousIndex)
    {
        int later = selectedTeam.IndexOf(null, Math.Clamp(previousIndex, 0, selectedTeam.Count));
        int index = later >= 0 ? later : selectedTeam.IndexOf(null);
        if (index >= 0)
        {
            OnClickSlot(index);
        }
    }

    /// <summary>Takes a shark out of the team; those behind it move up.</summary>
    public void RemoveFish(FishData data)
    {
        if (selectedTeam.Remove(data))
        {
            selectedTeam.Add(null);
            TeamChanged?.Invoke();
        }
    }

    public void StartModify(int index, FishData? data)
    {
        IsModify = true;
        ReplaceData = data;
        CurrentChooseIndex = index;
        ChoiceChanged?.Invoke();
    }

    public void EndModify()
    {
        if (IsModify)
        {
            IsModify = false;
            ReplaceData = null;
            CurrentChooseIndex = -1;
            ChoiceChanged?.Invoke();
            TeamChanged?.Invoke();
        }
    }
}
