namespace ZOLT;

/// <summary>Places on a shark's body. Records store the numbers.</summary>
public enum eJoint
{
    BITE_MOUTH = 0,
    BITE_BACK_FIN = 1,
    BITE_TAIL_FIN = 2,
    BUFF_HEAD = 3,
    BODY = 4,
    EYE_BALL_R = 5,
    EYE_BALL_L = 6,
    SKILL_TRIGGER_MOUTH = 7,
    SKILL_TRIGGER_TAIL = 8,
}
