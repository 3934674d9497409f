using Vantor;

namespace ZOLT;

/// <summary>Places for the numbers of one side, by place in the team.</summary>
[Authored]
public sealed class BattleDamageNumberPlaces
{
    public Battle.BattleGroup Group { get; set; }

    public List<SceneObject> Objects { get; } = [];
}

/// <summary>Knows where the numbers of a raid appear, so that those of three sharks don't cover each other.</summary>
public sealed class BattleDamageNumberHolder : Script
{
    public List<BattleDamageNumberPlaces> Elements { get; } = [];

    /// <exception cref="InvalidOperationException">The side has no such place.</exception>
    public SceneObject GetHolder(Battle.BattleGroup group, int index) =>
        Elements.Find(element => element.Group == group)?.Objects.ElementAtOrDefault(index) ?? throw new InvalidOperationException("no position");

    /// <summary>Puts a hint on the middle of a place.</summary>
    public void AddGameUI(Battle.BattleGroup group, int index, SceneObject hint)
    {
        hint.Parent = GetHolder(group, index);
        Placement place = hint.GetScript<Placement>()!;
        (place.CentreX, place.CentreY) = (0, 0);
    }
}
