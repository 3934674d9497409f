/*
 * Reads pair kerning from a font's GPOS table, whose offsets count from the start of the structure
 * that holds them. The constructor follows the "kern" features to their lookups and keeps the
 * positions of the pair subtables. Between asks these in order, using Coverage and ClassOf to find
 * the entry for two glyphs, and remembers the answer. Values are in the font's own units, not
 * scaled to em.
 */
using System.Buffers.Binary;
using System.Collections.Concurrent;

namespace Vantor;

/// <summary>The pairs of letters that a font wants nearer together or farther apart, from its positioning table.</summary>
internal sealed class FontKerning
{
    private const int PairLookup = 2;
    private const int ExtensionLookup = 9;

    private readonly byte[] data;
    private readonly List<int> subtables = [];
    private readonly ConcurrentDictionary<(int, int), float> known = [];

    public FontKerning(byte[] data, int table)
    {
        this.data = data;
        int features = table + U16(table + 6);
        int lookups = table + U16(table + 8);
        // Features may share lookups. The set drops repeats and keeps the ascending order in which
        // lookups apply.
        var wanted = new SortedSet<int>();
        for (int i = 0; i < U16(features); i++)
        {
            // Each feature record takes 6 bytes: a tag of 4 letters and an offset of 2 bytes.
            int entry = features + 2 + (6 * i);
            if (System.Text.Encoding.ASCII.GetString(data, entry, 4) != "kern")
            {
                continue;
            }

            int feature = features + U16(entry + 4);
            for (int k = 0; k < U16(feature + 2); k++)
            {
                wanted.Add(U16(feature + 4 + (2 * k)));
            }
        }

        foreach (int lookup in wanted)
        {
            AddLookup(lookups + U16(lookups + 2 + (2 * lookup)));
        }
    }

    /// <summary>
    /// The first subtable that answers wins, even with 0. Pairs that none knows are remembered as 0
    /// too, which saves the next search.
    /// </summary>
    public float Between(int left, int right)
    {
        if (known.TryGetValue((left, right), out float value))
        {
            return value;
        }

        foreach (int subtable in subtables)
        {
            if (TryPair(subtable, left, right, out int found))
            {
                value = found;
                break;
            }
        }

        return known[(left, right)] = value;
    }

    private void AddLookup(int lookup)
    {
        int type = U16(lookup);
        for (int i = 0; i < U16(lookup + 4); i++)
        {
            int subtable = lookup + U16(lookup + 6 + (2 * i));
            int kind = type;
            if (type == ExtensionLookup)
            {
                // An extension only wraps another subtable: it names the real type and a 32-bit
                // offset counted from itself, so the type must be read before the position moves.
                kind = U16(subtable + 2);
                subtable += (int)BinaryPrimitives.ReadUInt32BigEndian(data.AsSpan(subtable + 4));
            }

            if (kind == PairLookup)
            {
                subtables.Add(subtable);
            }
        }
    }

    /// <summary>
    /// True means that this subtable decides the pair, though the value may be 0; false lets the
    /// next one try.
    /// </summary>
    private bool TryPair(int at, int left, int right, out int value)
    {
        value = 0;
        int covered = Coverage(at + U16(at + 2), left);
        if (covered < 0)
        {
            return false;
        }

        // Each bit set in a value format stands for a field of 2 bytes. Bits 1 and 2 are
        // placements that precede the advance, bit 4. Format 5 thus takes 4 bytes, with the
        // advance at offset 2.
        int format1 = U16(at + 4);
        int size1 = 2 * System.Numerics.BitOperations.PopCount((uint)format1);
        int size2 = 2 * System.Numerics.BitOperations.PopCount((uint)U16(at + 6));
        int advanceAt = 2 * System.Numerics.BitOperations.PopCount((uint)(format1 & 3));
        bool hasAdvance = (format1 & 4) != 0;
        if (U16(at) == 1)
        {
            // Format 1 lists single pairs: the coverage index picks the left glyph's set, and each
            // record begins with the right glyph.
            int set = at + U16(at + 10 + (2 * covered));
            int record = 2 + size1 + size2;
            for (int i = 0; i < U16(set); i++)
            {
                int pair = set + 2 + (record * i);
                if (U16(pair) == right)
                {
                    value = hasAdvance ? I16(pair + 2 + advanceAt) : 0;
                    return true;
                }
            }

            return false;
        }

        // Format 2 is a grid of classes, one row for each left class. With 5 right classes and
        // 2-byte cells, row 2 and column 3 lie at 16 + 13 * 2 = 42.
        int class1 = ClassOf(at + U16(at + 8), left);
        int class2 = ClassOf(at + U16(at + 10), right);
        int cell = at + 16 + (((class1 * U16(at + 14)) + class2) * (size1 + size2));
        value = hasAdvance ? I16(cell + advanceAt) : 0;
        return true;
    }

    /// <summary>
    /// Gives the glyph's place in the covered list, or -1 when it is not covered.
    /// </summary>
    private int Coverage(int at, int glyph)
    {
        int count = U16(at + 2);
        if (U16(at) == 1)
        {
            for (int i = 0; i < count; i++)
            {
                if (U16(at + 4 + (2 * i)) == glyph)
                {
                    return i;
                }
            }

            return -1;
        }

        for (int i = 0; i < count; i++)
        {
            int range = at + 4 + (6 * i);
            if (glyph >= U16(range) && glyph <= U16(range + 2))
            {
                // A range from 40 to 50 that starts at index 7 gives glyph 43 the index 10.
                return U16(range + 4) + glyph - U16(range);
            }
        }

        return -1;
    }

    /// <summary>
    /// Glyphs that the table does not list belong to class 0, which has its own row or column in
    /// the grid.
    /// </summary>
    private int ClassOf(int at, int glyph)
    {
        if (U16(at) == 1)
        {
            int first = U16(at + 2);
            return glyph >= first && glyph < first + U16(at + 4) ? U16(at + 6 + (2 * (glyph - first))) : 0;
        }

        for (int i = 0; i < U16(at + 2); i++)
        {
            int range = at + 4 + (6 * i);
            if (glyph >= U16(range) && glyph <= U16(range + 2))
            {
                return U16(range + 4);
            }
        }

        return 0;
    }

    /// <summary>
    /// Font files are big-endian, whatever the machine. An offset beyond the data throws.
    /// </summary>
    private int U16(int at) => BinaryPrimitives.ReadUInt16BigEndian(data.AsSpan(at));

    /// <summary>
    /// Signed, because letters that move nearer together have negative values.
    /// </summary>
    private int I16(int at) => BinaryPrimitives.ReadInt16BigEndian(data.AsSpan(at));
}
