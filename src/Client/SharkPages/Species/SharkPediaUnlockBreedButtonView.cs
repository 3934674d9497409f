/*
 * Decides whether a species can be bought, is announced for a later level, or shows neither. Init
 * must run first, since it stores the id that Unlock spends on and hooks Unlock to the button.
 */
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.Pedia;

namespace ZOLT;

/// <summary>Unlocks a species for social points, where the player may.</summary>
public sealed class SharkPediaUnlockBreedButtonView : Base
{
    private string breedID = "";

    public CostButtonController costButtonController { get; set; } = null!;

    /// <summary>Names the level from which the species can be bought, to a player below it.</summary>
    public Label? cannotSocialPointUnlockText { get; set; }

    public void Init(string breedId)
    {
        breedID = breedId;
        Breed? breed = DataManager.Breeds.Find<Breed>(breedId);
        // A missing breed makes this false, which is what lets the later lines use breed without a
        // null check. A required level of 0 means not for sale.
        bool isForSale = breed is { IsHidenType: false, FastUnlockRequiredPlayerLevel: > 0 }
            && SharkPediaDataCache.Instance.Get(breedId) is { IsOwned: false, IsUnlocked: false }
            && DataManager.IsOpen(FeatureUnlockConfigItem.eFeature.SocialPoint);
        // With a required level of 12, a player at 11 sees only the text and one at 12 only the
        // button.
        bool canBuy = isForSale && DataManager.PlayerStatus!.Level >= breed!.FastUnlockRequiredPlayerLevel;
        costButtonController.SceneObject.Active = canBuy;
        if (canBuy)
        {
            costButtonController.OnButtonClick = Unlock;
            costButtonController.SetData(breed!.GetFastPointUnlockCost());
        }

        cannotSocialPointUnlockText?.SetRawText(
            isForSale && !canBuy ? LumentaLocalization.TryGet("PEDIA_UNLOCK_FROM", ("PLAYERLEVEL", breed!.FastUnlockRequiredPlayerLevel)) : "");
    }

    private void Unlock()
    {
        if (GameActionManager.TryRunAction(new UnlockBreed { breedId = breedID, fromPedia = true }))
        {
            // The cache changes only after the action has succeeded; a refused one leaves the
            // button for another try.
            SharkPediaDataCache.Instance.Unlock(breedID);
            costButtonController.SceneObject.Active = false;
        }
    }
}
