using System.Runtime.CompilerServices;
using ZOLT.Art.Icons;

namespace ZOLT.Client.Tests;

/// <summary>Tests of single pages and texts skip the game's start, which would add the icons.</summary>
internal static class KnownIcons
{
    [ModuleInitializer]
    internal static void Add() => GameIcons.AddDrawn();
}
