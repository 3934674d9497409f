namespace ZOLT;

/// <summary>Shows on a card how it stands in the choice. It sits beside the card's face.</summary>
public sealed class BattleChooseItem : Base
{
    public void SetData(BattleChooseSharkItemData data)
    {
        SharkCardFace face = SceneObject.GetScript<SharkCardFace>()!;
        SetIsChangeTarget(data.selected, data.shaking);
        (face.ShowsPower, face.IsFaded) = (!data.showLevel, data.busy);
        foreach (BattleChooseExtra extra in SceneObject.Scripts.OfType<BattleChooseExtra>())
        {
            extra.Show(data.fish, data.customData);
        }
    }

    public void SetIsChangeTarget(bool isSelected, bool isChangeTarget)
    {
        SharkCardFace face = SceneObject.GetScript<SharkCardFace>()!;
        (face.Chosen, face.IsShaking) = (isSelected, !isSelected && isChangeTarget);
    }
}

/// <summary>Tells on a card what only one kind of event knows of the shark.</summary>
public abstract class BattleChooseExtra : Base
{
    /// <param name="customData">What the page gave the choice.</param>
    public abstract void Show(FishData fish, object? customData);
}
