using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Lets a shark flash and glow for a while. The skin's own colours come back by themselves.</summary>
public sealed class BattleSharkMaterialPatcher : Base
{
    private readonly List<Order> orders = [];
    private SkinnedMeshRenderer[] renders = [];

    public enum eOrderModel
    {
        ONE_SHOT = 0,

        /// <summary>Goes on until its source is gone.</summary>
        LOOP = 1,
    }

    public enum eTimeModel
    {
        /// <summary>Stands still with the game.</summary>
        TIME_SCALE = 0,
        REAL_TIME = 1,
    }

    /// <param name="source">The order ends with it.</param>
    public void SendFalloffVFXOrder(FalloffVFXOrderConfig config, SceneObject source)
    {
        if (config.Duration > 0)
        {
            orders.Add(new Order(source, config, Now(config), [.. config.Events.OrderBy(static point => point.TimeStamp)]));
        }
    }

    public override void ManageUpdate()
    {
        if (orders.Count == 0)
        {
            return;
        }

        Vector3 color = Vector3.One;
        orders.RemoveAll(order => !order.Source.Alive()
            || (order.Config.Model == eOrderModel.ONE_SHOT && Now(order.Config) - order.LaunchTime >= order.Config.Duration));
        foreach (Order order in orders)
        {
            // The latest order is seen where several run.
            color = ColorOf(order.Points, (float)(Now(order.Config) - order.LaunchTime) % order.Config.Duration) ?? color;
        }

        foreach (SkinnedMeshRenderer render in renders)
        {
            render.Overrides.SetVector("tint", new Vector4(color, 1));
        }
    }

    protected override void OnStart()
    {
        renders = [.. SceneObject.GetScriptsInTree<SkinnedMeshRenderer>(includeInactive: true)];
        RegisterUpdateScript();
    }

    private static Vector3? ColorOf(FalloffVFXOrderEventConfig[] points, float passed)
    {
        int next = Array.FindIndex(points, point => passed <= point.TimeStamp);
        return next <= 0
            ? null
            : Vector3.Lerp(ColorOf(points[next - 1]), ColorOf(points[next]), Blend.Part(points[next - 1].TimeStamp, points[next].TimeStamp, passed));
    }

    private static Vector3 ColorOf(FalloffVFXOrderEventConfig point) =>
        point.UsingDefault ? Vector3.One : Vector3.Lerp(Vector3.One, point.HitColor, point.HitWeight);

    private double Now(FalloffVFXOrderConfig config) => config.TimeModel == eTimeModel.REAL_TIME ? Engine.Time.RealNow : Engine.Time.Now;

    private sealed record Order(SceneObject Source, FalloffVFXOrderConfig Config, double LaunchTime, FalloffVFXOrderEventConfig[] Points);
}
