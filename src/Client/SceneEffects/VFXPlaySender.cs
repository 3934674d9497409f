using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Sits beside an animator, whose clips call it for effects and sounds at the right moment.</summary>
public class VFXPlaySender : Base
{
    /// <summary>Shows an effect on the model. Its <see cref="DestroySelfDelay"/> says on which joint, and for how long.</summary>
    /// <param name="path">Of the effect's template.</param>
    public void PlayVFXInFrame(string path) => Play(Engine.Assets.Load<Template>(path));

    public void SND_ATK() => AudioManager.Play("ZOLT_SFX_BossAttack_Os");

    public void SND_ATKSMALL() => AudioManager.Play("ZOLT_SFX_BossAttackSmall_Rnd");

    public void SND_ENTER() => AudioManager.Play("ZOLT_Battle_BossSquidEnter_Os");

    public void SND_DIE()
    {
        foreach (string sound in (ReadOnlySpan<string>)["ZOLT_Battle_BossSquidDied_Os", "ZOLTBattleRoundSumOs", "ZOLT_Battle_FightSummary_Os"])
        {
            AudioManager.Play(sound);
        }
    }

    protected void Play(Template? effect)
    {
        if (effect?.Copy(SceneObject) is not { } copy)
        {
            return;
        }

        if (copy.GetScript<DestroySelfDelay>() is { m_TransformParent: { Length: > 0 } path } && SceneObject.FindChild(path) is { } joint)
        {
            copy.SetParent(joint, keepWorldPose: false);
        }

        copy.Transform.LocalPose = new TransformPose(Vector3.Zero, Quaternion.Identity, Vector3.One);
        BasicFunc.ChangeLayersRecursively(copy, SceneObject.Layer);
    }
}
