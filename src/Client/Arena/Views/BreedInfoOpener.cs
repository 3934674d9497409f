using Vantor;

namespace ZOLT;

/// <summary>Stands on a card of a species and opens its page when the card's button is pressed.</summary>
public sealed class BreedInfoOpener : Base
{
    public PressWidget button { get; set; } = null!;

    protected override void OnCreated() =>
        button.AddButtonClickEvent(() => SharkInfo.Open(PageManager!, SceneObject.GetScript<UIListItem>()!.GetData<SharkCardData>().breedId));
}
