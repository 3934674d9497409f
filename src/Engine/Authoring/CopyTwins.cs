namespace Vantor;

/// <summary>Which part of a copied tree stands for which of the original.</summary>
public sealed class CopyTwins
{
    private readonly Dictionary<object, object> twins = new(ReferenceEqualityComparer.Instance);

    internal IEnumerable<(Script Original, Script Copy)> Scripts =>
        twins.Where(static t => t.Key is Script).Select(static t => ((Script)t.Key, (Script)t.Value));

    /// <summary>The part's twin; what lies outside the copied tree stands for itself.</summary>
    public T Of<T>(T part)
        where T : class => part is Transform transform
            ? (T)(object)Of(transform.SceneObject).Transform
            : (T)twins.GetValueOrDefault(part, part);

    internal void Add(object original, object copy) => twins.Add(original, copy);
}
