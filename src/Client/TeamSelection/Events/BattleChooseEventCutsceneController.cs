using System.Numerics;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Sends the chosen sharks off: the page slides away, they swim in one after the other, and then all is over.</summary>
public sealed class BattleChooseEventCutsceneController : Base
{
    private const float SlideTime = .5f;
    private const float SwimTime = 1.5f;
    private const float Pause = .35f;
    private const float Length = 820;
    private const float LaneHeight = 380;

    /// <summary>The page's content, which leaves the screen.</summary>
    public Placement? Content { get; set; }

    /// <summary>Keeps touches away meanwhile.</summary>
    public SceneObject? Shield { get; set; }

    /// <param name="fishes">Those who leave.</param>
    /// <param name="finished">The last one has gone.</param>
    public void LaunchCutscene(IReadOnlyList<FishData> fishes, Action finished)
    {
        Shield!.Active = true;
        StartRoutine(Play(fishes, finished));
    }

    private IEnumerator<Wait?> Play(IReadOnlyList<FishData> fishes, Action finished)
    {
        Vector3 home = Content!.Transform.LocalPosition;
        Vector2 page = SceneObject.GetScript<Placement>()!.Size;
        for (float passed = 0; passed < SlideTime; passed += Engine.Time.RealFrameTime)
        {
            float way = passed / SlideTime;
            Content.Transform.LocalPosition = home + new Vector3(page.X * 1.4f * way * way, 0, 0);
            yield return null;
        }

        Content.SceneObject.Active = false;
        for (int i = 0; i < fishes.Count; i++)
        {
            StartRoutine(Swim(fishes[i], i, fishes.Count, page));
            yield return Wait.Seconds(Pause);
        }

        yield return Wait.Seconds(SwimTime);
        finished();
    }

    /// <summary>From the left edge across the page and out of it.</summary>
    private IEnumerator<Wait?> Swim(FishData fish, int lane, int lanes, Vector2 page)
    {
        SceneObject shark = new("Shark", SceneObject);
        shark.AddScript<Placement>(static place => (place.Width, place.Height) = (2, 2));
        shark.AddScript<PageShark>(static view => (view.Length, view.Turn) = (Length, new(4, 50, 0))).Show(fish.Breed, !fish.IsAdult);
        float height = (((lanes - 1) / 2f) - lane) * LaneHeight;
        float edge = (page.X / 2) + Length;
        for (float passed = 0; passed < SwimTime; passed += Engine.Time.RealFrameTime)
        {
            float way = passed / SwimTime;
            shark.Transform.LocalPosition = new(float.Lerp(-edge, edge, way * way * (3 - (2 * way))), height, 0);
            yield return null;
        }

        shark.Destroy();
    }
}
