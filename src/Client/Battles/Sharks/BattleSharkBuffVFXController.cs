using Vantor;

namespace ZOLT;

/// <summary>Keeps the effects of a shark's buffs on its body for as long as the buffs last.</summary>
internal sealed class BattleSharkBuffVFXController
{
    private readonly BattleSharkVisualDisplayController shark;
    private readonly List<BattleSharkBuffVFX> effects = [];

    /// <summary>Buffs that the shark already has are shown at once.</summary>
    public BattleSharkBuffVFXController(BattleSharkVisualDisplayController shark)
    {
        this.shark = shark;
        OnBuffAttached();
    }

    /// <summary>Shows the buffs that are not shown yet. The material and the mesh of a later one replace those of an earlier one.</summary>
    public void OnBuffAttached()
    {
        foreach (IBattleBuffInfo buff in shark.SharkData.BuffsInfo)
        {
            if (effects.Exists(shown => shown.InstanceId == buff.InstanceId) || BattleBuffLook.Of(shark.Engine, buff.SO) is not { VFX: { } effect } look)
            {
                continue;
            }

            effects.Add(new BattleSharkBuffVFX(buff.InstanceId, look, shark.CreateBuffVFX(effect, shark.Joint(look.VFXSkeletonNode))));
            if (look.Material is { } coat)
            {
                shark.SwitchMaterial(coat.Over(shark.DefaultSharkMaterial));
            }

            if (look.Mesh is { } crust)
            {
                shark.SwitchMesh(crust.Over(shark.DefaultSharkMesh));
            }
        }
    }

    /// <summary>Ends the effects of the buffs that are gone.</summary>
    public void OnBuffRemoved() => End(effects.FindAll(shown => !shark.SharkData.BuffsInfo.Any(buff => buff.InstanceId == shown.InstanceId)));

    public void Clear() => End([.. effects]);

    /// <remarks>What a later buff has put on stays on.</remarks>
    private void End(List<BattleSharkBuffVFX> ended)
    {
        foreach (BattleSharkBuffVFX effect in ended)
        {
            if (effect.Look.Material?.Name == shark.SwitchedMaterialName)
            {
                shark.ResetMaterial();
            }

            if (effect.Look.Mesh?.Name == shark.SwitchedMeshName)
            {
                shark.ResetMesh();
            }

            effects.Remove(effect);
            effect.VFX.OrNull()?.Destroy();
        }
    }

    private sealed record BattleSharkBuffVFX(string InstanceId, BattleBuffLook Look, SceneObject VFX);
}
