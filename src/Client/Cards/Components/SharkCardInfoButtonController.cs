using Vantor;

namespace ZOLT;

/// <summary>A button on the card that asks whoever shows it to tell more about the shark.</summary>
public sealed class SharkCardInfoButtonController : SharkCardComponentController
{
    public PressWidget? button { get; set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        button.AddButtonClickEvent(() =>
        {
            if (fishData is { } fish)
            {
                facade.SendMessageCommand("OnSharkInfoButtonClicked", fish);
            }
            else
            {
                facade.SendMessageCommand("OnBreedInfoButtonClicked", breedID);
            }
        });
    }
}
