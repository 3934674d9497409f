using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>One side of a test battle: its three places, and the player's grown sharks to fill them with.</summary>
public sealed class SharkTrialList : Base
{
    private const float RowHeight = 96;

    private FishData?[] fishes = [];
    private int chooseSlot;
    private Action? changed;

    public List<SharkTrialSlot> slots { get; } = [];

    public CellList items { get; set; } = null!;

    public Template itemTemplate { get; set; } = null!;

    public bool chooseFinish => fishes.Length > 0 && !fishes.Contains(null);

    public List<FishData> Team => [.. fishes.OfType<FishData>()];

    public void Init(Action onChanged)
    {
        changed = onChanged;
        fishes = new FishData?[slots.Count];
        List<FishData> adults = DataManager.Fishes!.GetAdults();
        foreach ((int index, SharkTrialSlot slot) in slots.Index())
        {
            slot.clickArea.Clicked += () =>
            {
                chooseSlot = index;
                UpdateChooseData();
            };
        }

        items.Show(adults, static _ => RowHeight, shark => items.Take<SharkTrialItem>(itemTemplate, item => item.Init(shark, this)));
        UpdateChooseData();
    }

    /// <summary>The place of a shark, from 0; -1 when it has none.</summary>
    public int SlotOf(FishData shark) => Array.IndexOf(fishes, shark);

    /// <summary>Puts a shark into the chosen place, out of the one it had, and chooses the next free place.</summary>
    public void OnClickItem(FishData? shark)
    {
        if (shark is null)
        {
            return;
        }

        if (SlotOf(shark) is >= 0 and var old)
        {
            fishes[old] = null;
        }

        fishes[chooseSlot] = shark;
        chooseSlot = Enumerable.Range(chooseSlot, fishes.Length).Select(i => i % fishes.Length).FirstOrDefault(i => fishes[i] is null, chooseSlot);
        UpdateChooseData();
    }

    private void UpdateChooseData()
    {
        foreach ((int index, SharkTrialSlot slot) in slots.Index())
        {
            slot.SetData(fishes[index], isChosen: index == chooseSlot);
        }

        items.Refresh();
        changed?.Invoke();
    }
}
