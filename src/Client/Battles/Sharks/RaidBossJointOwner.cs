using Vantor;

namespace ZOLT;

/// <summary>The joints of a boss, which is not built like a shark. For those that are not set, the whole boss stands in.</summary>
public sealed class RaidBossJointOwner : Script, IBattleSharkJointOwner
{
    public Transform? JOINT_BITE_BACK_FIN { get => field ?? Transform; set; }

    public Transform? JOINT_BITE_TAIL_FIN { get => field ?? Transform; set; }

    public Transform? JOINT_BODY { get => field ?? Transform; set; }

    public Transform? JOINT_BUFF_HEAD { get => field ?? Transform; set; }

    public Transform JOINT_BASE => Transform;

    /// <summary>A boss has no mouth: effects that were made for sharks go to its head.</summary>
    public Transform? JOINT_BITE_MOUTH => JOINT_BUFF_HEAD;

    public Transform? JOINT_SKILL_TRIGGER_MOUTH => JOINT_BUFF_HEAD;

    public Transform? JOINT_SKILL_TRIGGER_TAIL => JOINT_BITE_TAIL_FIN;

    /// <summary>Names the joints of a squid: its mantle and the mantle's tip take the places of fins.</summary>
    public static void AddToSquid(SceneObject model) => model.AddScript<RaidBossJointOwner>(joints =>
    {
        SceneObject body = model.FindChild("ROOT/BODYW/Body01")!;
        joints.JOINT_BODY = body.Transform;
        joints.JOINT_BUFF_HEAD = body.FindChild("Head")!.Transform;
        joints.JOINT_BITE_BACK_FIN = body.FindChild("Body02/Body03")!.Transform;
        joints.JOINT_BITE_TAIL_FIN = body.FindChild("Body02/Body03/Tip")!.Transform;
    });
}
