using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Keeps the effects of a shark's buffs on its body for as long as the buffs last.</summary>
internal sealed class BattleSharkBuffVFXController
{
    private readonly BattleSharkVisualDisplayController shark;
    private readonly Dictionary<string, SceneObject> effects = [];

    /// <summary>Buffs that the shark already has are shown at once.</summary>
    public BattleSharkBuffVFXController(BattleSharkVisualDisplayController shark)
    {
        this.shark = shark;
        Refresh();
    }

    /// <summary>Shows new buffs and ends the effects of those that are gone.</summary>
    public void Refresh()
    {
        IReadOnlyList<IBattleBuffInfo> buffs = shark.SharkData.BuffsInfo;
        foreach ((string id, SceneObject effect) in effects.Where(shown => !buffs.Any(buff => buff.InstanceId == shown.Key)).ToList())
        {
            effect.OrNull()?.Destroy();
            effects.Remove(id);
        }

        foreach (IBattleBuffInfo buff in buffs.Where(buff => !effects.ContainsKey(buff.InstanceId)))
        {
            if (BattleBuffLook.Of(shark.Engine, buff.SO) is { } look)
            {
                effects.Add(buff.InstanceId, Show(look));
            }
        }
    }

    public void Clear()
    {
        foreach (SceneObject effect in effects.Values)
        {
            effect.OrNull()?.Destroy();
        }

        effects.Clear();
    }

    /// <remarks>The skin's colour goes with the effect.</remarks>
    private SceneObject Show(BattleBuffLook look)
    {
        SceneObject effect = look.VFX is not null
            ? shark.CreateBuffVFX(look.VFX, shark.Joint(look.VFXSkeletonNode))
            : new SceneObject("Buff", shark.SceneObject);
        if (look.Tint != Vector3.One)
        {
            shark.Skin.SendFalloffVFXOrder(
                new FalloffVFXOrderConfig
                {
                    Model = BattleSharkMaterialPatcher.eOrderModel.LOOP,
                    Events = [new() { HitColor = look.Tint, HitWeight = 0.6f }, new() { HitColor = look.Tint, TimeStamp = 0.5f },
                        new() { HitColor = look.Tint, HitWeight = 0.6f, TimeStamp = 1 }],
                },
                effect);
        }

        return effect;
    }
}
