using Vantor;
using ZOLT.Art;

namespace ZOLT;

/// <summary>Lets a shark flash and glow for a while. The skin's own colours come back by themselves.</summary>
public sealed class BattleSharkMaterialPatcher : Base
{
    private readonly List<Order> orders = [];

    /// <summary>For each renderer the material that it wore last, and the values which that one had of its own.</summary>
    private readonly Dictionary<Renderer, (Material Material, SharkMaterialFalloffConfig Values)> defaults = [];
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
            orders.Add(new Order(source, config, Now(config), config.Duration, [.. config.Events.OrderBy(static point => point.TimeStamp)]));
        }
    }

    public override void ManageUpdate()
    {
        if (orders.Count == 0)
        {
            return;
        }

        orders.RemoveAll(order => !order.Source.Alive() || (order.Config.Model == eOrderModel.ONE_SHOT && Passed(order) >= order.Duration));
        foreach (SkinnedMeshRenderer render in renders)
        {
            if (render.Material is not { } material)
            {
                continue;
            }

            SharkMaterialFalloffConfig own = RecordDefaultMaterial(render, material), values = own;
            foreach (Order order in orders)
            {
                // The latest order is seen where several run.
                values = ValuesAt(order.Points, Passed(order) % order.Duration, own) ?? values;
            }

            values.WriteTo(material);
        }
    }

    protected override void OnStart()
    {
        renders = [.. SceneObject.GetScriptsInTree<SkinnedMeshRenderer>(includeInactive: true)];
        RegisterUpdateScript();
    }

    private static SharkMaterialFalloffConfig? ValuesAt(FalloffVFXOrderEventConfig[] points, float passed, SharkMaterialFalloffConfig own)
    {
        for (int next = 1; next < points.Length; next++)
        {
            (FalloffVFXOrderEventConfig from, FalloffVFXOrderEventConfig to) = (points[next - 1], points[next]);
            if (from.TimeStamp < passed && passed <= to.TimeStamp)
            {
                return SharkMaterialFalloffConfig.Lerp(from.ValuesOr(own), to.ValuesOr(own), Blend.Part(from.TimeStamp, to.TimeStamp, passed));
            }
        }

        return null;
    }

    /// <remarks>Anew for each material, so that a flash does not wipe off the ice that a buff has put on.</remarks>
    private SharkMaterialFalloffConfig RecordDefaultMaterial(Renderer render, Material material)
    {
        if (!defaults.TryGetValue(render, out (Material Material, SharkMaterialFalloffConfig Values) known) || known.Material != material)
        {
            defaults[render] = known = (material, SharkMaterialFalloffConfig.Of(material));
        }

        return known.Values;
    }

    private float Passed(Order order) => (float)(Now(order.Config) - order.LaunchTime);

    private double Now(FalloffVFXOrderConfig config) => config.TimeModel == eTimeModel.REAL_TIME ? Engine.Time.RealNow : Engine.Time.Now;

    private sealed record Order(SceneObject Source, FalloffVFXOrderConfig Config, double LaunchTime, float Duration, FalloffVFXOrderEventConfig[] Points);
}
