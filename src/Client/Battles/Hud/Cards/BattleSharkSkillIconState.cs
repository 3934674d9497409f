using Vantor;

namespace ZOLT;

/// <summary>One look of a skill's button, with the skill's picture.</summary>
public class BattleSharkSkillIconState : Base
{
    public List<IconView> icons { get; } = [];

    public virtual void Init(IBattleSharkSkillInfo skill) => icons.ForEach(icon => icon.Icon = "skill-" + skill.SO.Icon);
}

/// <summary>The look of a skill that waits for its turn. It is made anew for every order, so that each springs in.</summary>
public sealed class BattleSharkSkillIconStateOrder : BattleSharkSkillIconState
{
    private const float AnimationDelay = 0.1f;

    private BattleSharkSkillIconStateOrderView? iconObject;

    public Template prefab { get; set; } = null!;

    public override void Init(IBattleSharkSkillInfo skill)
    {
        base.Init(skill);
        Clear();
        iconObject = prefab.Copy<BattleSharkSkillIconStateOrderView>(SceneObject);
        iconObject.Init(skill);
        StartRoutine(DelayFunc(AnimationDelay, () => iconObject?.PlayAnimation()));
    }

    protected override void OnDisabled() => Clear();

    private void Clear()
    {
        iconObject.OrNull()?.SceneObject.Destroy();
        iconObject = null;
    }
}

/// <summary>The picture of an ordered skill, which hops.</summary>
public sealed class BattleSharkSkillIconStateOrderView : BattleSharkSkillIconState
{
    public Animator anim { get; set; } = null!;

    public void PlayAnimation() => anim.SetTrigger("Bookskill");
}
