namespace ZOLT.Art.Sharks;

/// <summary>The joints that move a shark's skin. Their numbers stand in the mesh.</summary>
public enum SharkJoint
{
    Body,
    Head,
    Snout,
    Jaw,
    Tongue,
    RightEye,
    LeftEye,
    RightLid,
    LeftLid,
    DorsalFin,
    Body2,
    Body3,
    Body4,
    Tail1,
    Tail2,
    Tail3,
    RightFin,
    RightFinTip,
    LeftFin,
    LeftFinTip,

    /// <summary>Those from here on belong to the few species that have barbels.</summary>
    RightBarbel,
    RightBarbelTip,
    LeftBarbel,
    LeftBarbelTip,
}
