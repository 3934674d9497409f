using System.Numerics;
using Vantor;
using static ZOLT.BattleSharkVisualHelper;

namespace ZOLT.Tests.Battles;

public sealed class SharkModelTests : IDisposable
{
    private readonly HeadlessGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void AJointIsTheOneThatTheModelNamesOrTheUsualOneOrTheModelItself()
    {
        SceneObject shark = new("Shark"), boss = new("Boss");
        // The constructor takes the parent second, so this nests Body01 under BODYW under ROOT
        // under the shark, while the lure hangs directly from the shark.
        SceneObject body = new("Body01", new SceneObject("BODYW", new SceneObject("ROOT", shark))), lure = new("Lure", shark);
        shark.AddScript<BattleSharkVisualHelper>(helper => helper.JOINT_BUFF_HEAD = lure.Transform);
        _ = new SceneObject("Body01", new SceneObject("BODYW", new SceneObject("ROOT", boss)));
        boss.AddScript<RaidBossJointOwner>();

        Assert.Same(lure.Transform, GetJoint(shark, eJoint.BUFF_HEAD));
        Assert.Same(body.Transform, GetJoint(shark, eJoint.BODY));
        // Neither a named joint nor a usual one exists for the eye here, so the lookup falls back
        // to the shark itself.
        Assert.Same(shark.Transform, GetJoint(shark, eJoint.EYE_BALL_R));
        // The boss has the same ROOT, BODYW, Body01 chain as the shark, yet its joint owner script
        // makes the model itself the answer.
        Assert.Same(boss.Transform, GetJoint(boss, eJoint.BODY));
        Assert.Same(boss.Transform, GetJoint(boss, eJoint.BITE_MOUTH));
    }

    [Fact]
    public void ALimpSharkHangsFromItsFirstBody()
    {
        SceneObject shark = new("Shark");
        Animator animator = shark.AddScript<Animator>();
        Body[] bodies = [.. Enumerable.Range(0, 3).Select(i => new SceneObject($"Bone {i}", shark).AddScript<Body>())];
        // The bones are added first, because SetRigid works on the bodies that it finds.
        shark.AddScript<BattleSharkVisualHelper>().SetRigid(true);
        Assert.False(animator.Enabled);
        // The first body is kinematic and weightless and so holds still, while the two others fall
        // and hang from it.
        Assert.Equal([(false, true), (true, false), (true, false)], bodies.Select(static body => (body.UsesGravity, body.IsKinematic)));
    }

    [Fact]
    public void ASilhouetteDarkensOneSharkAloneAndHidesItsEffects()
    {
        Material shared = new(Shaders.Skin);
        SceneObject shark = new("Shark"), glow = new("Glow", shark);
        SkinnedMeshRenderer skin = shark.AddScript<SkinnedMeshRenderer>(renderer => renderer.SharedMaterial = shared);
        shark.AddScript<BattleSharkVisualHelper>(helper => helper.vfx.Add(glow)).Sihouette();
        // The renderer's own material carries the flag while the shared one stays at 0, so other
        // sharks with that material keep their look.
        Assert.Equal((1, 0, false), (skin.Material!.Values.GetFloat("_EnableSihouette"), shared.Values.GetFloat("_EnableSihouette"), glow.Active));
    }

    [Fact]
    public void WithoutABattleAStandInFollowsItsHolder()
    {
        Transform holder = new SceneObject("Holder").Transform;
        BattleSceneShark standIn = new SceneObject("Stand-in").AddScript<BattleSceneShark>(shark => shark.Holder = holder);
        holder.Position = new Vector3(1, 2, 3);
        game.Frames(2);
        Assert.Equal(holder.Position, standIn.Transform.Position);
    }
}
