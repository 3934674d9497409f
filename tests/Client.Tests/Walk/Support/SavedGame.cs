namespace ZOLT.Client.Tests.Walk;

/// <summary>The files of a server and of one device at some moment, from which any number of games go on.</summary>
internal sealed record SavedGame(SavedGame.Files Server, SavedGame.Files Device, DateTimeOffset Time)
{
    public sealed class Files(string folder)
    {
        private readonly Dictionary<string, byte[]> files = Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories)
            .Where(static file => !file.EndsWith("-shm", StringComparison.Ordinal)) // the database's index of its journal, which it makes anew
            .ToDictionary(file => Path.GetRelativePath(folder, file), Read);

        public void CopyTo(string target)
        {
            foreach ((string name, byte[] bytes) in files)
            {
                string file = Path.Combine(target, name);
                Directory.CreateDirectory(Path.GetDirectoryName(file)!);
                File.WriteAllBytes(file, bytes);
            }
        }

        private static byte[] Read(string file)
        {
            using FileStream open = new(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
            byte[] bytes = new byte[open.Length];
            open.ReadExactly(bytes);
            return bytes;
        }
    }
}
