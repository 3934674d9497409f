using Vantor;

namespace ZOLT;

/// <summary>A place in a test team, with the shark that swims in it.</summary>
public sealed class SharkTrialSlot : Script
{
    private FishData? data;

    public Button clickArea { get; set; } = null!;

    public Label breedName { get; set; } = null!;

    public PageShark sharkArea { get; set; } = null!;

    /// <param name="isChosen">The next shark comes here.</param>
    public void SetData(FishData? shark, bool isChosen)
    {
        clickArea.Chosen = isChosen;
        breedName.Text = shark is null ? "" : SharkTrialItem.Describe(shark);
        sharkArea.SceneObject.Active = shark is not null;
        if (shark is not null && shark != data)
        {
            sharkArea.Show(shark.Breed);
        }

        data = shark;
    }
}
