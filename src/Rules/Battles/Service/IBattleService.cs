using Dorvane.BaseGame.Core.Config;

namespace ZOLT;

/// <summary>One battle as its parts see it.</summary>
public interface IBattleService : IBattleServiceCachedCommandSender
{
    Battle Data { get; }

    IBattleLogInfo Log { get; }

    /// <summary>Logic frames run so far, of 0.1 s each.</summary>
    int Frame { get; }

    BattleServiceMode ServiceMode { get; }

    BattleService.eVirtualMode VirtualMode { get; }

    BattleService.eGameplayMode GameplayMode { get; }

    /// <summary>This battle's own copy of the settings: what a lesson changes ends with the battle.</summary>
    BattleGlobalConfigData Settings { get; }

    /// <summary>The design tables.</summary>
    GameConfigCollection Configs { get; }

    /// <summary>Authored records.</summary>
    IBattleAssets Assets { get; }

    /// <summary>The fight rhythms that this battle has drawn.</summary>
    BattleSharkFightAnimationController Rhythms { get; }

    /// <summary>Takes lines about what happens; null when nobody reads them.</summary>
    BattleSubService_ServiceLog? Diary { get; }
}
