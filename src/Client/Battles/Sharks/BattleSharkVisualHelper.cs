using Vantor;
using ZOLT.Art.Sharks;

namespace ZOLT;

/// <summary>Knows a shark model's joints, the layers of its animator and the light on its skin. Every shark's model has one.</summary>
public sealed class BattleSharkVisualHelper : Base, IBattleSharkJointOwner, IShiningSkin
{
    private const string Trunk = "ROOT/BODYW/Body01";
    private const string Mouth = Trunk + "/Head/Mouth_All";
    private const string Tail = Trunk + "/Body02/Body03/Body04";
    private const string Eyes = Mouth + "/Upper Mouth/Eye_All";
    private const string StageShow = "Stage";

    public Transform? JOINT_BITE_MOUTH { get; set; }

    public Transform? JOINT_BITE_BACK_FIN { get; set; }

    public Transform? JOINT_BITE_TAIL_FIN { get; set; }

    public Transform? JOINT_BODY { get; set; }

    public Transform? JOINT_BUFF_HEAD { get; set; }

    public Transform JOINT_BASE => Transform;

    public Transform? JOINT_SKILL_TRIGGER_MOUTH { get; set; }

    public Transform? JOINT_SKILL_TRIGGER_TAIL { get; set; }

    /// <summary>The model hovers before a viewer from the beginning.</summary>
    public bool m_StageShowInit { get; set; }

    /// <summary>Leaves the model's bodies as they were made, in place of holding them.</summary>
    public bool Debug { get; set; }

    /// <summary>The layers take the weights of <see cref="AnimatorLayerConfig"/> from the beginning.</summary>
    public bool AutoUpdateAnimatorLayer { get; set; }

    public GlobalSharkAnimatorLayerConfig.eFeature AnimatorLayerConfig { get; set; } = GlobalSharkAnimatorLayerConfig.eFeature.BATTLE;

    /// <summary>Effects that belong to the model; a silhouette has none.</summary>
    public List<SceneObject> vfx { get; } = [];

    /// <summary>The joint, or the shark itself where the model has none.</summary>
    public static Transform GetJoint(SceneObject shark, eJoint joint)
    {
        IBattleSharkJointOwner? owner = shark.GetScript<BattleSharkVisualHelper>();
        owner ??= shark.GetScript<RaidBossJointOwner>();
        return owner is null ? shark.Transform : Named(owner, joint) ?? (owner.JOINT_BASE.SceneObject.FindChild(PathOf(joint)) ?? shark).Transform;
    }

    /// <summary>Gives the layers of an animator the weights that they have in a feature.</summary>
    public static void UpdateFeatureAnimatoryLayer(Animator animator, GlobalSharkAnimatorLayerConfig.eFeature feature)
    {
        foreach (SharkAnimatorLayerConfig layer in animator.Engine.Part<VillageSettings>().SharkLayers.GetSharkAnimatorLayerConfigs(feature))
        {
            animator.SetLayerWeight(layer.LayerIndex, layer.Weight);
        }
    }

    /// <summary>How the species of a model swims and hunts in the village.</summary>
    public static BattleSharkVisualVillageConfig GetVillageSceneConfig(SceneObject shark) =>
        VillageSettings.Instance.SharkHabits.Of(shark.GetScript<SharkMotion>()!.Recipe!);

    /// <summary>Lets the shark hover before a viewer, or swim as it does elsewhere.</summary>
    public void SetStageShowOn(bool isOn)
    {
        if (SceneObject.GetScript<Animator>() is { } animator)
        {
            animator.SetLayerWeight(animator.LayerOf(StageShow), isOn ? 1 : 0);
        }
    }

    /// <summary>Hands a model with bodies over to gravity, or back to its animator. The first body always keeps its place.</summary>
    public void SetRigid(bool on)
    {
        List<Body> bodies = SceneObject.GetScriptsInTree<Body>(includeInactive: true);
        if (bodies.Count > 0)
        {
            SceneObject.GetScript<Animator>()?.Enabled = !on;
            bodies.ForEach(body => (body.UsesGravity, body.IsKinematic) = (on, !on));
            (bodies[0].UsesGravity, bodies[0].IsKinematic) = (false, true);
        }
    }

    /// <summary>Even light on the skin beside that of the scene; 0 is none.</summary>
    public void SetAmbientIntensity(float intensity) => SetOnSkin("_AmbientIntensity", intensity);

    /// <inheritdoc/>
    public void SetEmission(float emission) => SetOnSkin("_Emission", emission);

    /// <summary>Leaves only a dark shape of the shark.</summary>
    public void Sihouette()
    {
        SetOnSkin("_EnableSihouette", 1);
        vfx.ForEach(static effect => effect.Active = false);
    }

    /// <summary>For clips and files, which know code by its names only.</summary>
    public void OnComponentSharkAnimationTrigger(string aniTrigger) => SceneObject.GetScript<Animator>()?.SetTrigger(aniTrigger);

    protected override void OnCreated()
    {
        if (!Debug)
        {
            SetRigid(false);
        }

        if (m_StageShowInit)
        {
            SetStageShowOn(true);
        }

        if (AutoUpdateAnimatorLayer && SceneObject.GetScript<Animator>() is { } animator)
        {
            UpdateFeatureAnimatoryLayer(animator, AnimatorLayerConfig);
        }
    }

    protected override void OnStart()
    {
        if (SceneObject.GetScriptInTree<SkinnedMeshRenderer>() is { Mesh: null })
        {
            Engine.Log.Error($"_error : {SceneObject.Name} miss skin mesh!{(SceneObject.Parent is { } parent ? $" in {parent.Name}" : "")}");
        }
    }

    private void SetOnSkin(string name, float value) =>
        SceneObject.GetScriptsInTree<SkinnedMeshRenderer>(includeInactive: true).ForEach(skin => skin.Material?.Values.SetFloat(name, value));

    private static Transform? Named(IBattleSharkJointOwner owner, eJoint joint) => joint switch
    {
        eJoint.BITE_MOUTH => owner.JOINT_BITE_MOUTH,
        eJoint.BITE_BACK_FIN => owner.JOINT_BITE_BACK_FIN,
        eJoint.BITE_TAIL_FIN => owner.JOINT_BITE_TAIL_FIN,
        eJoint.BUFF_HEAD => owner.JOINT_BUFF_HEAD,
        eJoint.BODY => owner.JOINT_BODY,
        eJoint.SKILL_TRIGGER_MOUTH => owner.JOINT_SKILL_TRIGGER_MOUTH,
        eJoint.SKILL_TRIGGER_TAIL => owner.JOINT_SKILL_TRIGGER_TAIL,
        _ => null,
    };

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
