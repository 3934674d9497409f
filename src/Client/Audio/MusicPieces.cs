using Vantor;

namespace ZOLT;

/// <summary>The pieces of music that have begun. The latest is heard; those before it wait in silence and go on after it.</summary>
/// <param name="fade">Brings a source to a volume in so many seconds.</param>
internal sealed class MusicPieces(Func<SoundSource, float, float, Routine> fade)
{
    /// <summary>Seconds in which one piece gives way to another.</summary>
    private const float Change = 0.8f;

    private readonly List<Piece> pieces = [];

    public IReadOnlyCollection<string> Keys => [.. pieces.Select(static p => p.Key)];

    /// <param name="rise">Seconds from silence to the source's volume.</param>
    public void Add(string key, SoundSource source, float rise)
    {
        Piece piece = new(key, source) { Volume = source.Volume };
        pieces.Add(piece);
        Follow();
        if (rise > 0)
        {
            source.Volume = 0;
            Turn(piece, piece.Volume, rise);
        }
    }

    /// <summary>Lets a piece fall silent for good.</summary>
    public void FadeOut(string key, float seconds)
    {
        if (pieces.Find(p => p.Key == key) is { } piece)
        {
            Turn(piece, piece.Volume = 0, seconds);
        }
    }

    public void Remove(string key)
    {
        if (pieces.Find(p => p.Key == key) is not { } piece)
        {
            return;
        }

        pieces.Remove(piece);
        piece.Fade?.Stop();
        if (piece.Source.Alive())
        {
            piece.Source.Stop();
            piece.Source.SceneObject.Destroy();
        }

        Follow();
    }

    private void Follow()
    {
        foreach (Piece piece in pieces.Where(static p => p.Source.Alive()))
        {
            Turn(piece, piece == pieces[^1] ? piece.Volume : 0, Change);
        }
    }

    private void Turn(Piece piece, float volume, float seconds)
    {
        piece.Fade?.Stop();
        piece.Fade = fade(piece.Source, volume, seconds);
    }

    private sealed record Piece(string Key, SoundSource Source)
    {
        /// <summary>How loud it is when it is the latest.</summary>
        public float Volume { get; set; }

        public Routine? Fade { get; set; }
    }
}
