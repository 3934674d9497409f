using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>How farming sharks fight intruders.</summary>
[Authored]
public sealed class WanderFightSetting
{
    public float FightSharkDashSpeed = 15;

    /// <summary>Run-ups a second: the farm's shark takes the inverse of it.</summary>
    public float FightPlayerSharkDashSpeed = 1.6f;

    /// <summary>From the intruder to where that run-up ends.</summary>
    public Vector3 FightPlayerSharkDashOffSet = new(-2, 0, 0);

    /// <summary>Both sharks circle this point.</summary>
    public Vector3 FightTaregtPos;

    /// <summary>The intruder comes from here, and flees there.</summary>
    public Vector3 FightOpponentBornAnchor = new(6, 1, 0);

    /// <summary>Seconds of biting.</summary>
    public float FightBitingAnimationDuration = 4.8f;

    public Vector3 FightPlayerCelebratePos;
    public float FightWinPoseDuration = 1.6f;

    /// <summary>Where a beaten intruder was.</summary>
    public Template? DefeatVFX;
}
