/*
 * Compares a newborn with its grown self and sells the growth, but neither pays nor changes a
 * shark: the button only sends BREED_RAPID_GROWTH, which BreedCongratulation answers.
 */
namespace ZOLT;

/// <summary>Offers a newborn at its highest level, and shows the two side by side.</summary>
public sealed class RapidGrowthPanel : PopupUIPanel
{
    public SharkCardController m_BabySharkCard { get; set; } = null!;

    public SharkCardController m_MaxSharkCard { get; set; } = null!;

    public CostButtonController m_MaxLevelButton { get; set; } = null!;

    /// <summary>Takes the newborn's species.</summary>
    public override void SetArg(object? argObj)
    {
        Breed breed = Need<Breed>(argObj);
        // Both fish exist for their cards alone, at level 1 and at the breed's highest level.
        m_BabySharkCard.Init(new FishData("0", "", breed, 1, null, isNew: false, skin: 0));
        m_MaxSharkCard.Init(new FishData("1", "", breed, breed.MaxLevel, null, isNew: false, skin: 0));
        m_MaxLevelButton.SetData(breed.GetFastMaxLevelCost());
        facade.SendMessageCommand(NotiConst.BREED_ENTER_RAPID_GROWTH, breed.BreedId);
    }

    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        // Each close sends the exit message that pairs with the enter message of SetArg, whether
        // the offer was accepted or not.
        base.CloseSelf(animType);
        facade.SendMessageCommand(NotiConst.BREED_EXIT_RAPID_GROWTH);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        m_MaxLevelButton.OnButtonClick = () =>
        {
            facade.SendMessageCommand(NotiConst.BREED_RAPID_GROWTH);
            AudioManager.Play("ZOLTUIEvolutionOs_ShortVer");
            CloseSelf();
        };
    }
}
