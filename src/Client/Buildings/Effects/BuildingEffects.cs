using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT;

/// <summary>Shows the effects of <c>village/buildings</c> on one building.</summary>
internal sealed class BuildingEffects(BuildingBase building)
{
    private const string Folder = "village/buildings/";

    /// <summary>Effects that do not fit themselves are made for buildings of this width.</summary>
    private const float UsualWidth = 4 * ReefPlan.CellSize;

    private SceneObject? fxUpgradingGo;
    private SceneObject? fxUpgradedGo;

    /// <summary>The builders are at work.</summary>
    public void ShowUpgrading()
    {
        if (!fxUpgradingGo.Alive())
        {
            building.Motion.ToUpgrading();
            fxUpgradingGo = Show("Upgrading");
        }
    }

    /// <summary>The work is done and waits for the player.</summary>
    public void ShowUpgraded()
    {
        fxUpgradingGo.OrNull()?.Destroy();
        fxUpgradedGo = fxUpgradedGo.OrNull() ?? Show("Upgraded");
    }

    public void EndConstruction()
    {
        fxUpgradingGo.OrNull()?.Destroy();
        fxUpgradedGo.OrNull()?.Destroy();
        building.Motion.ToUpgraded();
    }

    public SceneObject? Show(string name)
    {
        if (building.Engine.Assets.Load<Template>(Folder + name)?.Copy(building.GetLocationOfVfx()) is not { } effect)
        {
            return null;
        }

        BoxCollider box = building.SceneObject.GetScript<BoxCollider>()!;
        if (effect.TryGetScript(out BuildingUpgradingVfxView? whole))
        {
            whole.Init(box);
        }
        else if (effect.TryGetScript(out BuildingUpgradedVfxView? inParts))
        {
            inParts.Init(box);
        }
        else
        {
            effect.Transform.LocalScale = new Vector3(box.Size.X / UsualWidth, 1, 1);
        }

        return effect;
    }
}
