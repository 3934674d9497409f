using YamlDotNet.Core;
using YamlDotNet.Serialization;
using YamlDotNet.Serialization.NamingConventions;

namespace ZOLT.Server;

/// <summary>Reads the server's authored data.</summary>
internal static class ContentFile
{
    /// <exception cref="InvalidDataException">The file is not as it should be; the message says where.</exception>
    public static T Read<T>(string folder, string fileName)
    {
        try
        {
            using StreamReader text = File.OpenText(Path.Combine(folder, fileName));
            return new DeserializerBuilder().WithNamingConvention(CamelCaseNamingConvention.Instance).Build().Deserialize<T>(text);
        }
        catch (YamlException fault)
        {
            throw new InvalidDataException($"{fileName}({fault.Start.Line}): {fault.InnerException?.Message ?? fault.Message}", fault);
        }
    }
}
