/*
 * Keeps the phase that was set last; UpdateAniState takes any state after any other, so the order
 * of phases rests with the caller.
 */
namespace ZOLT;

/// <summary>Which part of a bite a shark shows.</summary>
public sealed class BattleSharkBehaviourAnimation
{
    public enum eAniState
    {
        IDLE = 0,
        BITE_LAUNCH = 1,
        BITE_SUFFER = 2,
        BITE_BREAK = 3,
        BITE_ESCAPE = 4,
        END_LOSE = 5,
        END_WIN = 6,
    }

    public eAniState AniState { get; private set; }

    public bool IsSufferDamgeLoop { get; set; }

    public void UpdateAniState(eAniState state) => AniState = state;
}
