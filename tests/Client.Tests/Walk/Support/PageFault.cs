using System.Text.RegularExpressions;
using Vantor;

namespace ZOLT.Client.Tests.Walk;

/// <param name="What">The kind of fault and its place in the layout; the same whatever data the page shows.</param>
internal sealed partial record PageFault(string What, string Detail)
{
    /// <summary>The path of an object within its page. Copies of one row or card share it.</summary>
    public static string PathOf(SceneObject thing) => thing.Parent is not { } parent || thing.GetScript<UIBase>() is not null
        ? ""
        : $"{PathOf(parent)}/{Numbering().Replace(thing.Name, "")}".TrimStart('/');

    [GeneratedRegex(@"[ _]*\d+")]
    private static partial Regex Numbering();
}
