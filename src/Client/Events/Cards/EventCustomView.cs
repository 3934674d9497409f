using Vantor;

namespace ZOLT;

/// <summary>Adds to a card what only one kind of event has, and leaves the cards of other kinds alone.</summary>
public abstract class EventCustomView : Base
{
    public abstract void Init(BaseEvent shown);
}

/// <summary>Shows the species that the player can breed as a young shark.</summary>
public sealed class ExclusiveBreedingEventCustomView : EventCustomView
{
    private const int Level = 5;

    public override void Init(BaseEvent shown)
    {
        if (shown is ExclusiveBreedingEvent exclusive && exclusive.GetRecipes() is [{ } recipe, ..])
        {
            SceneObject.GetScript<BaseEventView>()!.CreateReward(new EventRewardUIDataFish { BreedId = recipe.Child, Level = Level });
        }
    }
}

/// <summary>Shows the largest bonus of a promotion.</summary>
public sealed class ShopPromotionEventCustomView : EventCustomView
{
    public Badge PromotionPercent { get; set; } = null!;

    public override void Init(BaseEvent shown)
    {
        if (shown is ShopPromotionEvent promotion)
        {
            PromotionPercent.SceneObject.Active = true;
            PromotionPercent.SetRawText($"+{promotion.Percent}%");
        }
    }
}
