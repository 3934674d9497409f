using Vantor;

namespace ZOLT.Art;

/// <summary>Shapes the reef before anybody sees it: a new player's while the game still looks for its server, the rest once the player is known.</summary>
public static class ReefAhead
{
    /// <remarks>One thread is enough: what the village needs earlier, it shapes itself.</remarks>
    public static void Begin(int openAreas = 1) => PatientThreads.Awaited.StartNew(() => ReefRow.Shape(openAreas));
}
