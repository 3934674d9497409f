using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>A building into which food flies.</summary>
public interface IFoodStorage
{
    SceneObject Place { get; }

    /// <summary>How far above its place the food goes in.</summary>
    float m_FoodFinalTargetOffsetY { get; }

    /// <summary>Somewhere beside the building, to come from there.</summary>
    Vector3 GeRandomPositionOffset();

    void AddFoodList(SceneObject food);

    void RemoveFoodList(SceneObject food);
}
