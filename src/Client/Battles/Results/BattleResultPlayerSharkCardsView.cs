using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The player's sharks as they entered the battle. Later they grow into what it has made of them.</summary>
public sealed class BattleResultPlayerSharkCardsView : Base
{
    private readonly List<BattleResultPlayerSharkCardView> cards = [];

    public Template cardPrefab { get; set; } = null!;

    public void Init(IEnumerable<FishData> fishData)
    {
        foreach (FishData fish in fishData)
        {
            cards.Add(cardPrefab.Copy<BattleResultPlayerSharkCardView>(SceneObject));
            cards[^1].Init(fish);
        }
    }

    /// <summary>Lent and invented sharks stay as they are.</summary>
    public void RefreshFishWithAnimation() => cards.ForEach(static card => card.Refresh(card.Now));
}

/// <summary>One of these cards, with the shark's way to its next level.</summary>
public sealed class BattleResultPlayerSharkCardView : Base
{
    public SharkCardController sharkCardController { get; set; } = null!;

    /// <summary>Only for sharks that the battle has taught something.</summary>
    public WaterBar expBar { get; set; } = null!;

    [NotAuthored]
    public FishData lastFishData { get; private set; } = null!;

    /// <summary>The shark as the battle has left it.</summary>
    public FishData Now => DataManager.Fishes!.Get(lastFishData.Id) ?? lastFishData;

    public void Init(FishData fishData)
    {
        lastFishData = fishData;
        sharkCardController.Init(fishData);
        expBar.Show(ShareOfLevel(fishData));
        expBar.SceneObject.Active = (Now.Level, Now.Exp) != (fishData.Level, fishData.Exp);
    }

    public void Refresh(FishData fishData)
    {
        sharkCardController.Init(fishData);
        if (fishData.Level > lastFishData.Level)
        {
            SharkCardFace face = sharkCardController.SceneObject.GetScript<SharkCardFace>()!;
            face.Tag = LumentaLocalization.TryGet("BATTLE_LEVEL_UP");
            face.Arrive();
            expBar.Show(0);
        }

        expBar.Level = ShareOfLevel(fishData);
    }

    private static float ShareOfLevel(FishData fish) => fish.IsMaxLevel ? 1 : fish.Exp / (float)Math.Max(1, fish.Exp + fish.MissingExp);
}
