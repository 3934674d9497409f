using Dorvane.BaseGame;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Celebrates a player's new level with what it brings: species, buildings and things.</summary>
public sealed class PlayerLevelUpPanel : PopupUIPanel
{
    private PlayerLevelUpCommandParam? levelUp;

    public RewardStage? Rewards { get; set; }

    public Label? Title { get; set; }

    public LevelRing? Level { get; set; }

    public override void SetArg(object? argObj)
    {
        levelUp = argObj switch
        {
            SimpleObject<PlayerLevelUpCommandParam> holder => holder.val,
            PlayerLevelUpCommandParam param => param,
            _ => throw new ArgumentException($"The page of a new level got {argObj ?? "nothing"}", nameof(argObj)),
        };
        Title!.SetRawText(LumentaLocalization.TryGet("PLAYER_LEVEL_UP_TITLE", ("LEVEL", levelUp.level)));
        (Level!.Text, Level.Level) = (Amounts.Write(levelUp.level), 1);
        Rewards!.Play(GiftsOf(levelUp));
    }

    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        if (!IsValid)
        {
            return;
        }

        facade.SendMessageCommand("OnProsperityRewardClaim");
        foreach (BreedItem recipe in PageManager?.IsPageRegistered(PageEnum.BASIC_UNLOCK_RECIPE) == true ? levelUp!.rewards.OfType<BreedItem>() : [])
        {
            PageManager?.PopUpPage(PageEnum.BASIC_UNLOCK_RECIPE, arg: new SimpleObject<string?>(recipe.BreedId));
            AudioManager?.Play("ZOLT_UI_Prosperity_Unlocked_Os");
        }

        base.CloseSelf(animType);
    }

    /// <summary>Species first, then buildings, then things.</summary>
    private static List<Gift> GiftsOf(PlayerLevelUpCommandParam levelUp)
    {
        PlayerLevelUpRewardBuilding buildings = new(DataManager.GameConfigCollection, levelUp.level);
        List<Gift> gifts = [.. new PlayerLevelUpRewardBreed(DataManager.GameConfigCollection, levelUp.level).Breeds.Select(Gifts.OfShark)];
        if (buildings.NewFoodFactory || buildings.PlusFoodFactory)
        {
            gifts.Add(new Gift("food", LumentaLocalization.TryGet("PLAYER_LEVEL_UP_FARM"), Skin.Kelp, buildings.NewFoodFactory));
        }

        gifts.AddRange(buildings.NewElemets.Select(static id => Gifts.OfBuilding(id, isNew: true)));
        gifts.AddRange(buildings.PlusElemets.Select(static id => Gifts.OfBuilding(id, isNew: false)));
        gifts.AddRange(Gifts.Of(levelUp.rewards));
        return gifts;
    }
}
