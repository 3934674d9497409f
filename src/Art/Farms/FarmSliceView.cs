using Vantor;

namespace ZOLT.Art;

/// <summary>Shows one slice of a land, as soon as a worker thread has drawn the land.</summary>
public sealed class FarmSliceView : Script
{
    /// <summary>How far it is from one slice to the next in the slice's own measure.</summary>
    public const float Width = FarmGroundSketch.SliceWidth;

    /// <summary>How many slices there are until the land begins anew.</summary>
    public const int Count = FarmGroundSketch.SliceCount;

    private static readonly Material Surface = new(Shaders.Reef, "Farm ground");

    /// <param name="ground">The land.</param>
    /// <param name="number">Counted from 0; higher ones go round.</param>
    public void Show(FarmGround ground, int number)
    {
        Mesh mesh = new(new MeshData());
        MeshRenderer renderer = SceneObject.GetScript<MeshRenderer>() ?? SceneObject.AddScript<MeshRenderer>();
        (renderer.Mesh, renderer.SharedMaterial) = (mesh, Surface);
        IDisposable errand = Engine.Work.BeginErrand();
        Task.Run(() => ground.Slices).ContinueWith(
            drawn => Engine.Work.Post(() =>
            {
                errand.Dispose();
                mesh.Changed(drawn.GetAwaiter().GetResult()[number % Count].Mesh);
            }),
            TaskScheduler.Default);
    }
}
