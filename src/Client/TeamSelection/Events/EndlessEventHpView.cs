using Vantor;

namespace ZOLT;

/// <summary>The life that an endless event has left to a shark.</summary>
public sealed class EndlessEventHpView : BattleChooseExtra
{
    public WaterBar hpBar { get; set; } = null!;

    /// <summary>From 0 to 1; a negative life is a whole one.</summary>
    public static float ShareOf(FishData fish, int life) =>
        life < 0 ? 1 : Math.Clamp(life / (float)new FishDataBattleWrapper(fish).Life, 0, 1);

    public override void Show(FishData fish, object? customData) =>
        SetHp(customData is MapEventInstanceBattleEvent battle ? battle.GetPlayerFishHp(fish.Id) : MapEventInstanceBattleEvent.FullHp, fish);

    /// <summary>A shark without life wears the sign of what would bring it back.</summary>
    public void SetHp(int life, FishData fish)
    {
        hpBar.Level = ShareOf(fish, life);
        SceneObject.GetScript<SharkCardFace>()!.Mark = life == 0 ? "heart" : "";
    }
}
