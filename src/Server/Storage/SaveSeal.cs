using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;
using Microsoft.Data.Sqlite;

namespace ZOLT.Server;

/// <summary>A digest of all that stands in a save, written when its server ends: so the next start knows of each letter that has changed meanwhile.</summary>
/// <remarks>
/// A server at work breaks the seal first, so a save whose server was killed has none. One that an older version of the game has played on
/// has other sessions than the seal names.
/// </remarks>
internal static class SaveSeal
{
    public const string Break = $"DELETE FROM setting WHERE name = '{Name}'";

    private const string Name = "seal";

    public static void Put(SqliteConnection database)
    {
        using SqliteCommand command = new($"INSERT OR REPLACE INTO setting VALUES ('{Name}', $1)", database);
        command.Parameters.AddWithValue("$1", $"{DigestOfSessions(database)} {DigestOfAll(database)}");
        command.ExecuteNonQuery();
    }

    /// <summary>Whether a save is what its last server has left; null when it does not say.</summary>
    public static bool? IsWhole(SqliteConnection database)
    {
        using SqliteCommand command = new($"SELECT value FROM setting WHERE name = '{Name}'", database);
        return command.ExecuteScalar() is string seal && seal.Split(' ') is [var sessions, var all] && sessions == DigestOfSessions(database)
            ? all == DigestOfAll(database)
            : null;
    }

    private static string DigestOfSessions(SqliteConnection database) =>
        DigestOf(database, [$"SELECT json_extract(json, '$.id') FROM record WHERE key = '{PlayerState.SessionKey}'"]);

    private static string DigestOfAll(SqliteConnection database)
    {
        List<string> tables = [];
        using (SqliteCommand command = new("SELECT name FROM sqlite_schema WHERE type = 'table' AND name NOT LIKE 'sqlite%' ORDER BY name", database))
        using (SqliteDataReader names = command.ExecuteReader())
        {
            while (names.Read())
            {
                tables.Add(names.GetString(0));
            }
        }

        return DigestOf(database, tables.Select(static table => $"SELECT * FROM \"{table}\"{(table == "setting" ? $" WHERE name <> '{Name}'" : "")}"));
    }

    /// <remarks>Each value goes in with its length, so that no letter can move from one to the next unseen.</remarks>
    private static string DigestOf(SqliteConnection database, IEnumerable<string> queries)
    {
        using IncrementalHash digest = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        Span<byte> length = stackalloc byte[sizeof(int)];
        foreach (string query in queries)
        {
            using SqliteCommand command = new(query, database);
            using SqliteDataReader rows = command.ExecuteReader();
            while (rows.Read())
            {
                for (int i = 0; i < rows.FieldCount; i++)
                {
                    byte[] value = Encoding.UTF8.GetBytes($"{rows.GetValue(i)}");
                    BinaryPrimitives.WriteInt32LittleEndian(length, value.Length);
                    digest.AppendData(length);
                    digest.AppendData(value);
                }
            }
        }

        return Convert.ToHexStringLower(digest.GetHashAndReset());
    }
}
