using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>The village's short effects, by name. One without a file is passed over.</summary>
public static class VillageEffects
{
    public const string Tap = "TapBubbles";
    public const string Bitten = "Bitten";
    public const string Caught = "Caught";
    public const string Panic = "Panic";
    public const string Whistle = "Whistle";

    private const string Folder = "village/effects/";

    /// <summary>Shows an effect in the water for some seconds.</summary>
    public static void Show(GameEngine engine, string name, Vector3 place, float seconds = 3) =>
        engine.Assets.Load<Template>(Folder + name)?.Copy(null, place, Quaternion.Identity).Destroy(seconds);

    public static SceneObject? Attach(SceneObject creature, string name) => Attach(creature, creature.Engine.Assets.Load<Template>(Folder + name));

    /// <summary>Shows an effect that goes with a creature and keeps its own size.</summary>
    public static SceneObject? Attach(SceneObject creature, Template? template)
    {
        SceneObject? effect = template?.Copy(creature);
        if (effect is not null)
        {
            effect.Transform.LocalScale /= creature.Transform.WorldScale;
            BasicFunc.ChangeLayersRecursively(effect, creature.Layer);
        }

        return effect;
    }
}
