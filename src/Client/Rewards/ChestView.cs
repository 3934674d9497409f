using Vantor;

namespace ZOLT;

/// <summary>A chest that stands on the ground of its own place on a page: it drops, and opens.</summary>
public sealed class ChestView : Script
{
    /// <summary>Seconds until it opens, and from then until its treasure is out.</summary>
    private const float Step = 0.5f;

    private Animator? chest;

    public eChestVisualType Kind { get; set; }

    /// <summary>It lies where it has dropped until <see cref="Open"/>.</summary>
    public bool StaysShut { get; set; }

    public static float TreasureAfter => 2 * Step;

    public void Open()
    {
        StaysShut = false;
        chest?.SetTrigger("open");
    }

    protected override void OnStart()
    {
        GenerateChestGO();
        if (!StaysShut)
        {
            StartTimer(nameof(Open), Step, Open);
        }
    }

    private void GenerateChestGO()
    {
        if (ChestAssetData.Of(Kind) is { } look)
        {
            Engine.Part<GameArt>();
            chest = Engine.Assets.Load<Template>(look.ChestModelTemplate)!.Copy(SceneObject).GetScript<Animator>();
        }
    }
}
