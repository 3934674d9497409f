using Vantor;

namespace ZOLT;

/// <summary>A model that names joints of its own. What it leaves open is searched below its base, where sharks have it.</summary>
public interface IBattleSharkJointOwner
{
    Transform? JOINT_BITE_MOUTH { get; }

    Transform? JOINT_BITE_BACK_FIN { get; }

    Transform? JOINT_BITE_TAIL_FIN { get; }

    Transform? JOINT_BODY { get; }

    Transform? JOINT_BUFF_HEAD { get; }

    Transform JOINT_BASE { get; }

    Transform? JOINT_SKILL_TRIGGER_MOUTH { get; }

    Transform? JOINT_SKILL_TRIGGER_TAIL { get; }
}
