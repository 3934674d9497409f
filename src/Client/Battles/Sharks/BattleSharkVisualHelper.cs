using Vantor;

namespace ZOLT;

/// <summary>Knows a shark model's joints, and the layers of its animator that belong to one feature only. Every model has one.</summary>
public sealed class BattleSharkVisualHelper : Base
{
    private const string Trunk = "ROOT/BODYW/Body01";
    private const string Mouth = Trunk + "/Head/Mouth_All";
    private const string Tail = Trunk + "/Body02/Body03/Body04";
    private const string Eyes = Mouth + "/Upper Mouth/Eye_All";
    private const string StageShow = "Stage";

    /// <summary>Places on a shark. Records store the numbers.</summary>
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

    /// <summary>The joint, or the shark itself where the model has none.</summary>
    public static Transform GetJoint(SceneObject shark, eJoint joint) => (shark.FindChild(PathOf(joint)) ?? shark).Transform;

    /// <summary>Lets the shark hover before a viewer, or swim as it does elsewhere.</summary>
    public void SetStageShowOn(bool isOn)
    {
        if (SceneObject.GetScript<Animator>() is { } animator)
        {
            animator.SetLayerWeight(animator.LayerOf(StageShow), isOn ? 1 : 0);
        }
    }

    private static string PathOf(eJoint joint) => joint switch
    {
        eJoint.BITE_MOUTH or eJoint.SKILL_TRIGGER_MOUTH => Mouth,
        eJoint.BITE_BACK_FIN => Trunk + "/fin_Dorsal _01",
        eJoint.BITE_TAIL_FIN or eJoint.SKILL_TRIGGER_TAIL => Tail,
        eJoint.BUFF_HEAD => Trunk + "/Head",
        eJoint.EYE_BALL_R => Eyes + "/Eye_R/Eyeball_R",
        eJoint.EYE_BALL_L => Eyes + "/Eye_L/Eyeball_L",
        _ => Trunk,
    };
}
