using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Where sharks meet one by one, only those in the field show their cards.</summary>
public sealed class BattleHUDSharkInstanceVisibleHelper_DUEL_SOLO : Base
{
    private Vector3 originalScale;

    [NotAuthored]
    public IBattleSharkDataInfo? SharkInfo { get; set; }

    protected override void OnStart() => originalScale = Transform.LocalScale;

    /// <remarks>A card without size goes on with its work.</remarks>
    protected override void OnLateUpdate() => Transform.LocalScale = SharkInfo is { IsInBattleField: true } ? originalScale : Vector3.Zero;
}
