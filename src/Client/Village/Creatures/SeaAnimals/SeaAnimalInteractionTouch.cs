/*
 * Collects a sea animal's rewards when the player taps it: the base class hooks OnClick to the
 * touch listener, OnClick runs the completing action, and GetRewards then shows the items one
 * after another.
 */
using System.Numerics;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.SeaAnimalInteraction;

namespace ZOLT;

/// <summary>Takes what a sea animal has brought.</summary>
public sealed class SeaAnimalInteractionTouch : SeaAnimalTouch
{
    private const float SecondsApart = 0.6f;
    private const float EffectSeconds = 10;

    private string animalId = "";

    public void Init(string seaAnimalId) => animalId = seaAnimalId;

    public override void OnClick(TouchEventData data)
    {
        // The action runs only for an animal with an id and an open interaction, and nothing is
        // shown unless it succeeds.
        if (animalId.Length > 0 && DataManager.SeaAnimalInteraction?.ContainsAnimal(animalId) == true
            && GameActionManager.TryRunAction(new CompleteSeaAnimalInteraction { animalId = animalId }, out List<Item>? rewards))
        {
            VillageEffects.Show(Engine, VillageEffects.Tap, data.raycastHitPosition);
            StartRoutine(GetRewards(data.mouseDownPosition, rewards ?? []));
        }
    }

    private IEnumerator<Wait?> GetRewards(Vector2 place, List<Item> rewards)
    {
        VillageEffects.Attach(SceneObject, CommonVFXReferenceConfig.Instance.SeaAnimalInteractionSuccess)?.Destroy(EffectSeconds);
        foreach (Item item in rewards)
        {
            facade.SendMessageCommand(NotiConst.COLLECT_CURRENCY, new CurrencyGainData(item, place, orderinlayer: -1));
            // Spaces the items out: three of them appear at 0, 0.6 and 1.2 seconds.
            yield return Wait.Seconds(SecondsApart);
        }
    }
}
