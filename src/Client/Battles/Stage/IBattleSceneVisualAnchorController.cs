using Vantor;

namespace ZOLT;

/// <summary>Knows the places of a duel's stage and the sharks on it.</summary>
public interface IBattleSceneVisualAnchorController
{
    /// <summary>Where the two sharks of a fight meet.</summary>
    Transform SharkFightAnchor { get; }

    /// <summary>How the winner of a round poses.</summary>
    Transform SharkWinnerAnchor { get; }

    /// <summary>The waiting places of a team, in its order.</summary>
    IReadOnlyList<Transform> GetSharkGenerateAnchors(Battle.BattleGroup group);

    BattleSharkTweenAnchorConfig GetSharkTweenAnchor(Battle.BattleGroup group);

    /// <summary>A shark by its id in the battle; the stage's own place, with a warning, when it is not there.</summary>
    Transform GetSharkTransformById(string id);

    /// <summary>Null when the shark is not on the stage, or no more.</summary>
    SceneObject? FindShark(string id);
}
