namespace ZOLT.Art;

/// <summary>How one animal, diver, boat or food fish looks.</summary>
/// <param name="Name">As tables name its model, such as "Narwhal_2".</param>
/// <param name="Length">World units from nose to tail.</param>
public sealed record AnimalLook(string Name, float Length)
{
    internal Func<AnimalSketch> Draw { get; init; } = static () => new AnimalSketch(1);
}
