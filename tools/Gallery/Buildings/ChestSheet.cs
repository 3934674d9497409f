/*
 * Sets out one chest of each kind and adds a script whose timer opens them, after a delay that
 * Summary also spells out in words.
 */
using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT.Gallery.Buildings;

/// <summary>The chests of the pages of rewards.</summary>
public sealed class ChestSheet : GalleryEntry
{
    private const float OpensAfter = 2;

    public override string Name => "chests";

    public override string Summary => "all kinds of chests; they open after two seconds";

    public override void Open(GameEngine engine)
    {
        ChestWorkshop workshop = engine.Part<ChestWorkshop>();
        ModelSheet.Build(engine, [.. ChestWorkshop.Names.Select(workshop.Make)], 3, new Vector2(3.1f, 3.3f), turn: 18, lift: -1, tilt: 14);
        new SceneObject("Opener").AddScript<Opener>();
    }

    private sealed class Opener : Script
    {
        /// <summary>
        /// The animators are looked up when the timer ends, and each one in the scene gets the
        /// trigger, chest or not.
        /// </summary>
        protected override void OnStart() =>
            StartTimer(nameof(Opener), OpensAfter, () => Engine.Objects.FindScripts<Animator>().ForEach(static chest => chest.SetTrigger("open")));
    }
}
