using Vantor;

namespace ZOLT;

/// <summary>The pieces of music that have begun. The latest is heard; those before it wait in silence and go on after it.</summary>
/// <param name="fade">Brings a source to a volume.</param>
internal sealed class MusicPieces(Func<SoundSource, float, Routine> fade)
{
    private readonly List<Piece> pieces = [];

    public IReadOnlyCollection<string> Keys => [.. pieces.Select(static p => p.Key)];

    public void Add(string key, SoundSource source)
    {
        pieces.Add(new Piece(key, source, source.Volume));
        Follow();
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
            piece.Fade?.Stop();
            piece.Fade = fade(piece.Source, piece == pieces[^1] ? piece.Volume : 0);
        }
    }

    private sealed record Piece(string Key, SoundSource Source, float Volume)
    {
        public Routine? Fade { get; set; }
    }
}
