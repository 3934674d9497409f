using Vantor;

namespace ZOLT.Art;

/// <summary>Shapes the upper reef before anybody sees it, while the game still looks for its server.</summary>
public static class ReefAhead
{
    private const int Rows = 5;

    /// <remarks>One thread is enough: what the village needs earlier, it shapes itself.</remarks>
    public static void Begin() => PatientThreads.Awaited.StartNew(static () => ReefRow.Shape(Rows));
}
