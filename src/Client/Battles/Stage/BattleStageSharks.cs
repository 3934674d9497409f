using System.Numerics;
using Vantor;
using ZOLT.Art.Sharks;
using ZOLT.OTA;

namespace ZOLT;

/// <summary>Puts the sharks of a battle on its stage and takes the dead away.</summary>
/// <param name="lens">Keeps them in the picture.</param>
internal sealed class BattleStageSharks(Base owner, BattleLens lens)
{
    /// <summary>Cameras of battles see sharks apart from the level behind them.</summary>
    public const int Layer = 16;

    /// <summary>Two sharks of one species are told apart by the light behind them: the same colours as on the stands of their friends.</summary>
    private static readonly Vector4 OwnLight = new(0.1f, 0.95f, 1.35f, 1);
    private static readonly Vector4 FoesLight = new(1.7f, 0.32f, 0.08f, 1);

    private readonly Dictionary<string, SceneObject> sharks = [];

    public static Template? ModelOf(IUnitFightable shark) =>
        ResourceManager.LoadResource<Template>(new SharkVisual(shark.VisualId, Skin: shark.Skin > 0 ? SharkVisual.Master : "").Path);

    public SceneObject? Find(string id) => sharks.GetValueOrDefault(id).OrNull();

    /// <summary>Makes a shark that stands on its holder, in the size of its level.</summary>
    public SceneObject Build(IBattleSharkDataInfo shark, Transform holder, float growth = 1)
    {
        SceneObject model = (ModelOf(shark.StaticData) ?? throw new FileNotFoundException($"There is no model of \"{shark.StaticData.VisualId}\"."))
            .Copy(holder.SceneObject);
        model.Name = $"BattleShark_{shark.StaticData.BreedId}_{shark.StaticData.Id}";
        model.Transform.LocalScale *= growth * owner.Engine.Part<VillageSettings>().SharkScale
            .GetSharkScale(GlobalSharkScaleConfig.eFeature.BATTLE, shark.StaticData.Level);
        BasicFunc.ChangeLayersRecursively(model, Layer);
        model.Transform.LocalScale *= ShownGrowth(model);
        foreach (SkinnedMeshRenderer skin in model.GetScriptsInTree<SkinnedMeshRenderer>(includeInactive: true))
        {
            skin.Overrides.SetVector("ownBackLight", shark.Group == ZOLT.Battle.BattleGroup.PLAYER ? OwnLight : FoesLight);
        }

        lens.Subjects.Add(model.AddScript<FighterFigure>());
        sharks.Add(shark.StaticData.Id, model);
        return model;
    }

    /// <summary>The round is over: who has no life left is seen no more.</summary>
    public void RemoveDead(Members members)
    {
        foreach (BattleSharkData shark in members.All.Where(static shark => shark.IsDead))
        {
            Find(shark.Id)?.Destroy();
        }
    }

    /// <summary>A dogfish and a giant must both fill their half of the picture.</summary>
    private float ShownGrowth(SceneObject model)
    {
        const float medium = 4, difference = 0.4f;
        SharkRecipe recipe = model.GetScript<SharkMotion>()!.Recipe!;
        float length = recipe.Front + recipe.Back;
        return BattleVisualConfigData.Of(owner.Engine).BattleSharkLength / length * MathF.Pow(length / medium, difference);
    }
}
