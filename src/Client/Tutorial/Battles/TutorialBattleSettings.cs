using Vantor;

namespace ZOLT;

/// <summary>What lessons have changed in the settings that all battles share. It is put back when the lesson ends.</summary>
public sealed class TutorialBattleSettings
{
    private Action? restore;

    public TutorialBattleSettings(GameEngine _)
    {
    }

    /// <summary>A lesson lets the battle stand still, not the player: the pause page stays away.</summary>
    public bool HoldsBattle { get; set; }

    public static TutorialBattleSettings Of(Base call) => call.Engine.Part<TutorialBattleSettings>();

    /// <summary>Changes the battle that runs and those to come.</summary>
    public void Change(BattleManager battles, Action<BattleGlobalConfigData> change)
    {
        BattleGlobalConfigData settings = battles.Sources.Settings;
        if (restore is null)
        {
            (float damage, float time) = (settings.DamageFactor, settings.PrepareTime);
            restore = () => (settings.DamageFactor, settings.PrepareTime) = (damage, time);
        }

        change(settings);
        if (battles.Service?.Settings is { } running)
        {
            change(running);
        }
    }

    public void Restore()
    {
        restore?.Invoke();
        (restore, HoldsBattle) = (null, false);
    }
}
