/*
 * Gathers the names of icons, models, sounds, mixer snapshots and animation triggers from the
 * design tables, the content files and the source text, and checks that each is answered by the
 * icon library or by the loaded assets. The game's own parts are started first, and the regular
 * expressions below pick names out of text read by ReadAll. All gaps are collected before the one
 * assertion, so a single run reports them together.
 */
using System.Text.RegularExpressions;
using Dorvane.BaseGame;
using Vantor;
using ZOLT.Art;

namespace ZOLT.Architecture.Tests;

/// <summary>Pictures, models, movements and sounds are computed from names: a name that nothing answers to is seen by players first.</summary>
public sealed partial class ArtGapTests
{
    [Fact]
    public void WhateverTablesPagesAndCodeNameIsThere()
    {
        using HeadlessGame game = new();
        AssetLibrary assets = game.Engine.Assets;
        assets.Types.Add(typeof(AppFacade).Assembly);
        assets.AddSource(ContentFolder.OfGame());
        // The results of these calls are dropped: they are made for what they set up in the
        // engine.
        game.Engine.Part<GameArt>();
        game.Engine.Part<AppFacade>().AddManager<SceneSwitchManager>(ManagerName.SceneSwitch);
        game.Engine.Part<AppFacade>().AddManager<AudioManager>(ManagerName.Audio);
        string code = ReadAll("src/Client", "*.cs") + ReadAll("src/Game", "*.cs");
        string content = ReadAll("content", "*.prefab") + ReadAll("content", "*.vantor") + ReadAll("content", "*.asset");

        // Table names get the prefix of their kind before the lookup: an item whose icon is
        // "pearl" must exist as "item-pearl".
        IEnumerable<string> icons =
        [
            .. new StaticItemConfig().Elements.Select(static item => "item-" + item.icon),
            .. new StaticObjectiveQuestConfig().GetAllQuests().Select(static quest => quest.quest_icon).Where(static icon => !string.IsNullOrEmpty(icon))
                .Select(static icon => "quest-" + icon),
            .. new StaticMapEventConfig().GetStories(static _ => true).Select(static story => "story-" + story.story_icon),
            .. new StaticPortraitFrameConfig().Elements.Select(static frame => "frame-" + frame.icon_path),
            .. VisualIds().Select(static look => "building-" + look),
            .. new StaticBreedConfig().FindAll().Select(static breed => "shark-" + breed.mesh_id),
            .. IconInFile().Matches(content).Select(static match => match.Groups[1].Value),
        ];
        // Holds only what is already known to be missing, so every entry becomes a gap below
        // without another filter.
        IEnumerable<string> models =
        [
            .. VisualIds().Where(static look => BuildingCatalog.Find(look) is null),
            .. new StaticSeaAnimalConfig().GetByPrefix("9000").Select(static animal => animal.mesh)
                .Where(name => !assets.Exists(AnimalWorkshop.Recipes + name)),
        ];
        IEnumerable<string> sounds = SoundInCode().Matches(code).Concat(SoundInFile().Matches(content)).Select(static match => match.Groups[1].Value);
        MixingDesk mixer = assets.Load<MixingDesk>("audio/Mixer.asset")!;
        // The parameters of all controllers go into one set, so a trigger passes when any of them
        // knows it, not necessarily the one it is sent to. ToArray finishes walking the paths
        // before the first asset is loaded.
        HashSet<string> triggers =
        [
            .. assets.Paths.Where(static path => path.EndsWith(AssetPaths.Data, StringComparison.Ordinal)).ToArray()
                .Select(path => assets.Load<DataAsset>(path)).OfType<AnimationController>().SelectMany(static controller => controller.Parameters.Keys),
            .. assets.Load<Template>(VillageArtMaker.Animals + "Narwhal_1")!.Copy().GetScript<Animator>()!.Controller!.Parameters.Keys,
            .. assets.Load<Template>(VillageArtMaker.Chests + "BookChest")!.Copy().GetScript<Animator>()!.Controller!.Parameters.Keys,
        ];

        // A sound needs more than an existing event: one without clips counts as a gap too.
        List<string> gaps =
        [
            .. icons.Where(static icon => !IconLibrary.Has(icon)).Select(static icon => $"icon {icon}"),
            .. models.Select(static model => $"model {model}"),
            .. sounds.Where(sound => assets.Load<AudioEvent>($"audio/events/{sound}") is not { Clips.Count: > 0 }).Select(static sound => $"sound {sound}"),
            .. Snapshot().Matches(code).Select(static match => match.Groups[1].Value).Where(name => !mixer.Has(name)).Select(static name => $"mix \"{name}\""),
            .. Trigger().Matches(code).Select(static match => match.Groups[1].Value).Where(name => !triggers.Contains(name))
                .Select(static name => $"movement {name}"),
        ];
        // The same name may turn up in many places; it is reported once, in a stable order.
        Assert.True(gaps.Count == 0, string.Join('\n', gaps.Distinct().Order(StringComparer.Ordinal)));
    }

    private static IEnumerable<string> VisualIds() =>
        new StaticBuildingConfig().Elements.SelectMany(static building => building.levels).Select(static level => level.visual_id);

    /// <summary>
    /// Climbs from the test's output folder to the first folder that holds both "content/audio" and
    /// "src", then joins the text of all matching files below the wanted folder. What lies under an
    /// "obj" folder is build output and is left out.
    /// </summary>
    private static string ReadAll(string folder, string pattern)
    {
        string root = AppContext.BaseDirectory;
        while (!Directory.Exists(Path.Combine(root, "content", "audio")) || !Directory.Exists(Path.Combine(root, "src")))
        {
            root = Path.GetDirectoryName(root)!;
        }

        return string.Concat(Directory.EnumerateFiles(Path.Combine(root, folder), pattern, SearchOption.AllDirectories)
            .Where(static file => !file.Contains($"{Path.DirectorySeparatorChar}obj{Path.DirectorySeparatorChar}")).Select(File.ReadAllText));
    }

    [GeneratedRegex(@"\bIcon: ([a-z][\w-]*)")]
    private static partial Regex IconInFile();

    /// <summary>
    /// The closing quote must follow the name directly, so a longer sentence that merely starts
    /// with such a name is not taken.
    /// </summary>
    [GeneratedRegex(@"""(ZOLT_?[A-Z]\w+|SNDFX_\w+)""")]
    private static partial Regex SoundInCode();

    [GeneratedRegex(@"\b(ZOLT_?[A-Z]\w+|SNDFX_\w+)")]
    private static partial Regex SoundInFile();

    /// <summary>
    /// A space before the closing quote is kept as part of the name, and the mixer is asked for it
    /// with that space.
    /// </summary>
    [GeneratedRegex(@"""(SS_[A-Z0-9_]+ ?)""")]
    private static partial Regex Snapshot();

    /// <summary>
    /// Sees only names written out in the call; a trigger passed through a variable is not checked.
    /// </summary>
    [GeneratedRegex(@"SetTrigger\(""(\w+)""")]
    private static partial Regex Trigger();
}
