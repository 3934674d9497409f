using Vantor;

namespace ZOLT;

/// <summary>The life that an endless event has left to a shark.</summary>
public sealed class EndlessEventHpView : BattleChooseExtra
{
    public WaterBar hpBar { get; set; } = null!;

    /// <summary>Lies over a shark without life; cards that never show one do without.</summary>
    public SceneObject? oDeathView { get; set; }

    /// <summary>From 0 to 1; a negative life is a whole one.</summary>
    public static float ShareOf(FishData fish, int life) =>
        life < 0 ? 1 : Math.Clamp(life / (float)new FishDataBattleWrapper(fish).Life, 0, 1);

    public override void Show(FishData fish, object? customData) =>
        SetHp(customData is MapEventInstanceBattleEvent battle ? battle.GetPlayerFishHp(fish.Id) : MapEventInstanceBattleEvent.FullHp, fish);

    public void SetHp(int life, FishData fish)
    {
        hpBar.Level = ShareOf(fish, life);
        oDeathView?.Active = life == 0;
    }
}
