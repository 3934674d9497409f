/*
 * Lays an arc of pearls for the section whose state is CURRENT and hides itself for the others.
 * Pearls are made once, at the first Refresh in that state, and later calls only tint them again.
 * Register must come first, because Refresh reads the owner's state and levels.
 */
using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT;

/// <summary>A string of pearls before the island where the player fights: a large one for each level, golden once it is won.</summary>
public sealed class TrialSectionLevelLineView : Base
{
    private const float Reach = 3.7f;
    private const float DegreesALevel = 15;
    private const int PearlsALevel = 3;

    private static readonly Color32 Won = new(255, 190, 40);

    private readonly List<WayPearl> pearls = [];
    private TrialSectionView section = null!;

    public void Register(TrialSectionView owner) => section = owner;

    public void Refresh()
    {
        SceneObject.Active = section.SectionState == TrialSectionView.SectionVisualState.CURRENT;
        if (!SceneObject.Active)
        {
            return;
        }

        // Two small pearls lie between neighbouring levels. Four levels give 3 * 3 + 1 = 10
        // pearls, with large ones at 0, 3, 6 and 9, spread from -22.5 to 22.5 degrees.
        int count = ((section.LevelData.Count - 1) * PearlsALevel) + 1;
        while (pearls.Count < count)
        {
            pearls.Add(Place((pearls.Count - ((count - 1) / 2f)) * DegreesALevel / PearlsALevel, isLevel: pearls.Count % PearlsALevel == 0));
        }

        for (int i = 0; i < count; i++)
        {
            // Whole-number division gives small pearls the colour of the level before them: pearls
            // 3, 4 and 5 follow level 1.
            pearls[i].Tint = section.LevelData[i / PearlsALevel].LevelNode.IsCompleted ? Won : Color32.White;
        }
    }

    private WayPearl Place(float degrees, bool isLevel)
    {
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        SceneObject pearl = new("Pearl", SceneObject);
        pearl.Transform.LocalPosition = GlobeShape.Bent(new Vector3(sin * Reach, cos * Reach, 0.06f));
        pearl.Transform.LocalScale = new Vector3(isLevel ? 1.3f : 0.5f);
        return pearl.AddScript<WayPearl>();
    }
}
