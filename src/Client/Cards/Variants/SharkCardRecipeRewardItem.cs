using Vantor;

namespace ZOLT;

/// <summary>A species that an area brings. When the player wins it, its padlock rattles and bursts.</summary>
public sealed class SharkCardRecipeRewardItem : SharkCardListItemController
{
    public Animator anim { get; set; } = null!;

    /// <summary>Chooses the card in place of its neighbours, or lets it go.</summary>
    public void Toggle()
    {
        if (isSelected)
        {
            OnReset();
            return;
        }

        foreach (UIListItem other in SceneObject.Parent!.GetScriptsInTree<UIListItem>())
        {
            other.Reset();
        }

        OnClick();
    }

    /// <remarks>The card is a hollow until it is given its species again, whatever the player's record says by now.</remarks>
    public void StartUnlock()
    {
        (Face.IsPrint, Face.IsLocked) = (true, false);
        Face.Portrait = SharkPictures.PrintOf(Client.DataManager.Breeds.GetBreedIdentifiable(Data.breedId));
        anim.Play("SharkCardInfoLock");
    }

    public void EndUnlock()
    {
        anim.Play("SharkCardShine");
        Face.Arrive();
    }

    /// <summary>A tap toggles it, and does what the list wants besides.</summary>
    public override void Click()
    {
        Data.Callback?.Invoke(Data.CallbackContext);
        Toggle();
    }
}
