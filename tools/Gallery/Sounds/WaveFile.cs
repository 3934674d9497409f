/*
 * Writes a 44-byte RIFF header and then the samples as 16-bit PCM, replacing any existing file;
 * field order and widths are fixed by the format.
 */
using System.Text;
using Vantor;

namespace ZOLT.Gallery;

/// <summary>Writes sounds as files that every player and sound editor opens.</summary>
internal static class WaveFile
{
    /// <summary>
    /// RIFF size excludes its first 8 bytes: 4 for "WAVE", 24 for the format chunk, 8 for the data
    /// chunk's header.
    /// </summary>
    private const int HeaderSize = 36;

    public static void Save(SoundData sound, string file)
    {
        using BinaryWriter writer = new(File.Create(file), Encoding.ASCII);
        int bytes = sound.Samples.Length * sizeof(short);
        int frame = sound.Channels * sizeof(short);
        writer.Write("RIFF"u8);
        writer.Write(HeaderSize + bytes);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)sound.Channels);
        writer.Write(sound.Rate);
        writer.Write(sound.Rate * frame);
        writer.Write((short)frame);
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(bytes);
        foreach (short sample in sound.Samples)
        {
            writer.Write(sample);
        }
    }
}
