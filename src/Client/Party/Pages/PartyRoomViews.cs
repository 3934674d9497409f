using System.Numerics;
using Vantor;
using ZOLT.Client;
using ZOLT.Party;

namespace ZOLT.UI.Party;

/// <summary>What a kind of party brings.</summary>
public sealed class PartyRoomRewardDescription : View
{
    private PartyConfigElement? data;

    /// <summary>Leads to the sharks that could gain from it.</summary>
    public PressWidget infoButton { get; set; } = null!;

    public Label descText { get; set; } = null!;

    public Label bubblesText { get; set; } = null!;

    public void SetData(PartyConfigElement kind)
    {
        data = kind;
        descText.SetLocalizationParameter(("LEVEL", kind.shark_level_reward));
        List<Item> goods = ItemPackService.UnpackItems([DataManager.ItemGenerator.SpawnItem(kind.animal_rewards[0])]);
        bubblesText.SetRawText(LumentaLocalization.TryGet("PARTY_REWARD_BUBBLES", ("ITEMS", string.Join(' ', goods.Select(ItemIcons.Price)))));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        infoButton.AddButtonClickEvent(ShowInfo);
    }

    private void ShowInfo() => PageManager?.PopUpPage(
        PageEnum.PARTY_SHARK_LIST, PageAnimationType.SHOW_FROM_RIGHT, new SimpleObject<PartyConfigElement>(data!), single: true);
}

/// <summary>The animal that a kind of party is named after, dancing on the page.</summary>
public sealed class PartyAnimalThreeDItemView : Script
{
    /// <summary>Degrees; flat animals would be a line from the side.</summary>
    private const float SeenFromAbove = 24;

    private SceneObject? model;

    /// <summary>From nose to tail, in units of the page.</summary>
    public float Length { get; set; } = 560;

    public Vector3 Turn { get; set; } = new(0, 128, 0);

    public void Refresh(PartyConfigElement config)
    {
        model?.Destroy();
        model = PartyAnimals.Copy(PartyAnimals.Row(config.breed_ids[0]), SceneObject, Length);
        model.Transform.LocalRotation = Angles.ToRotation(-SeenFromAbove, 0, 0) * Angles.ToRotation(Turn);
        model.GetScript<Animator>()!.SetTrigger(PartyAnimals.Dance);
    }
}
