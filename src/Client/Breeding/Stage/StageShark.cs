using System.Numerics;
using Vantor;
using ZOLT.Art.Sharks;

namespace ZOLT;

/// <summary>Puts sharks on the stages of breeding and growing up.</summary>
internal static class StageShark
{
    public static string BabyOf(Breed breed) => new SharkVisual(breed.VisualId, SharkQuality.High, IsBaby: true).Path;

    /// <summary>The shark turns about its middle. A holder's scale is the length of a usual shark in it.</summary>
    public static SceneObject Create(SceneObject holder, string model, GlobalSharkScaleConfig.eFeature feature, int level)
    {
        holder.Engine.Part<GameArt>();
        SceneObject shark = new("Shark", holder);
        shark.Transform.LocalScale = new Vector3(VillageSettings.Instance.SharkScale.GetSharkScale(feature, level));
        if (holder.Engine.Assets.Load<Template>(model)?.Copy(shark) is { } body && body.GetScript<SharkStand>() is { } stand)
        {
            (body.Transform.LocalPosition, body.Transform.LocalScale) = (stand.Position, stand.Scale);
            body.GetScript<BattleSharkVisualHelper>()?.SetStageShowOn(false);
        }

        return shark;
    }
}
