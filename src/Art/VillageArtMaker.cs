using Vantor;

namespace ZOLT.Art;

/// <summary>Makes the village's models, which no file holds, by their asset paths.</summary>
public sealed class VillageArtMaker : IAssetMaker
{
    /// <summary>Followed by a visual id: the template of that building.</summary>
    public const string Buildings = "Village/Buildings/";

    /// <summary>Followed by the name of a sea animal's mesh, a food, a diver or a boat: its template.</summary>
    public const string Animals = "Village/Animals/";

    /// <summary>Followed by a chest's name: its template.</summary>
    public const string Chests = "Chests/";

    public object? Make(string path, Type type, AssetLibrary assets)
    {
        if (type != typeof(Template))
        {
            return null;
        }

        string name = AssetPaths.NameOf(path);
        return path.StartsWith(Buildings, StringComparison.Ordinal) ? GameEngine.Current.Part<BuildingWorkshop>().Make(name)
            : path.StartsWith(Animals, StringComparison.Ordinal) ? GameEngine.Current.Part<AnimalWorkshop>().Make(name)
            : path.StartsWith(Chests, StringComparison.Ordinal) ? GameEngine.Current.Part<ChestWorkshop>().Make(name)
            : null;
    }
}
