/*
 * Checks the lookup of texts, the marks within them, and whether the shipped English file has
 * every text the game asks for. The small tests write their own table through Use, while the large
 * ones load the kept content and collect keys from pages, configuration tables and source code.
 * The loaded texts hang on a static instance, so a test has to load its table before it looks
 * anything up. A missing key comes back with "??!" in front, and the searches for gaps rely on
 * that.
 */
using System.Text.RegularExpressions;
using Dorvane.BaseGame;
using Dorvane.BaseGame.Core.Config;
using Newtonsoft.Json.Linq;
using Vantor;
using ZOLT.Server;

namespace ZOLT.Client.Tests.Texts;

public sealed partial class TextTests : IDisposable
{
    private readonly HeadlessGame game = new();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// With NUM 5 and COUNT 7, {NUM} becomes 5 and {COUNT:D3} becomes 007. {OTHER} has no parameter
    /// and stays as written, the icon's name turns into a single character, and a written backslash
    /// and n become a line break. Parameters do not help a key that is not in the table.
    /// </summary>
    [Theory]
    [InlineData("PRICE", "\u00BE 5\nfor 007 fish, {OTHER}")]
    [InlineData("#PRICE#", "??!#PRICE#")]
    [InlineData("12/20", "??!12/20")]
    public void ParametersIconsAndLinesFindTheirPlaceInATable(string key, string expected)
    {
        Use("""{ "keys": [ { "k": "PRICE", "v": "{Crystal_Icon} {NUM}\\nfor {COUNT:D3} fish, {OTHER}" } ] }""");
        Assert.Equal(expected, LumentaLocalization.TryGet(key, ("NUM", 5), ("COUNT", 7)));
    }

    [Fact]
    public void NumbersStandForThemselvesAndMissingKeysShow()
    {
        // The table does have a text for "7", yet the number itself is returned.
        Use("""{ "keys": [ { "k": "A1", "v": "word" }, { "k": "7", "v": "seven" } ] }""");
        Assert.Equal(["word", "7", "", "??!B"], new[] { "A1", "7", "", "B" }.Select(LumentaLocalization.TryGet));

        // A framed key that is in the table does not give its own text but that of the key within
        // the frame: #A1# leads to A1 and so to "word". For #A# there is no key A, which gives
        // "$A".
        Use("""{ "keys": [ { "k": "#A#", "v": "framed" }, { "k": "A1", "v": "word" }, { "k": "#A1#", "v": "framed" } ] }""");
        Assert.Equal(["$A", "word"], new[] { "#A#", "#A1#" }.Select(LumentaLocalization.TryGet));
        Assert.Equal("", LumentaLocalization.Instance.Get(""));

        // The file breaks off in the middle and cannot be parsed. The texts loaded before must
        // stay in use.
        Use("""{ "keys": [ { "k": "A1" """);
        Assert.Equal("word", LumentaLocalization.TryGet("A1"));
    }

    [Fact]
    public void MarksOfTheGameWorkAndThoseOfPlayersShowLetterForLetter()
    {
        game.Engine.Assets.Types.Add(typeof(RichText).Assembly);
        game.Engine.Assets.AddSource(new MemoryContent
        {
            ["texts/TextStyleSettings.asset"] = "!TextStyleSettings\nsettings: [{}, { color: \"#FF0000\", size: 40 }]",
            ["texts/TextEmojiSettings.asset"] = "!TextEmojiSettings\nsettings: [{ key: money, emojiA: coin, size: 30 }]",
        });
        Label label = new SceneObject("Words").AddScript<Label>();
        // Style 1 is the second entry of the settings and gives size and colour. Style 0 is empty
        // and adds no tags, and style 7 is beyond the list, so its tags vanish but its words stay.
        // An unknown emoji is left as written.
        label.SetRawText("<STYLE=1>Hi<EMOJI=money/></STYLE> <STYLE=0>you</STYLE> <EMOJI=none/><STYLE=7>there</STYLE>");
        Assert.Equal("<size=40><color=#FF0000>Hi<quad name=coin size=30 width=1 height=0.5/></color></size> you <EMOJI=none/>there", label.Text);

        label.SetPlayerText("<STYLE=1>Bob</STYLE>[coin]");
        // The same length without any opening bracket means that each one was exchanged for
        // another single character, so a player's name cannot act as markup.
        Assert.Equal("<STYLE=1>Bob</STYLE>[coin]".Length, label.Text.Length);
        Assert.DoesNotContain('<', label.Text);
        Assert.DoesNotContain('[', label.Text);
    }

    /// <summary>No screen ships with raw keys: whatever pages, tables and code ask for is in the file.</summary>
    [Fact]
    public void EveryTextThatPagesTablesAndCodeNameIsThere()
    {
        game.Engine.Assets.Types.Add(typeof(LumentaTextHelper).Assembly);
        game.Engine.Assets.Types.Add(typeof(ZOLT.Art.VillageReef).Assembly);
        game.Engine.Assets.AddSource(KeptContent.OfGame);
        LumentaLocalization.InitLanguage();
        // Copies are placed beneath an inactive object so that they do not come to life. That is
        // why the searches below must include inactive scripts.
        var asleep = new SceneObject("Asleep") { Active = false };
        List<string> missing = [];
        foreach (string path in game.Engine.Assets.Paths.Where(static p => p.EndsWith(".prefab", StringComparison.Ordinal)))
        {
            SceneObject copy = game.Engine.Assets.Load<Template>(path)!.Copy(asleep);
            Note(path, copy.GetScriptsInTree<LumentaTextHelper>(includeInactive: true).Select(static h => h.LocalKey));
            Note(path, copy.GetScriptsInTree<TabButtonList>(includeInactive: true).SelectMany(static t => t.Keys));
        }

        List<HintData> hints = game.Engine.Assets.Load<LoadingHintConfiguration>("settings/LoadingHints")!.Hints;
        Note("loading hints", hints.SelectMany(static h => new[] { h.message, h.title, h.content }));

        game.Engine.Assets.Types.Add(typeof(BattleSkillFamily).Assembly);
        BattleSkillFamily[] skills = [.. game.Engine.Assets.Paths.Where(static p => p.StartsWith("battle/skills/", StringComparison.Ordinal))
            .Select(game.Engine.Assets.Load<DataAsset>).OfType<BattleSkillFamily>()];
        Assert.NotEmpty(skills);
        // A description is looked up with the skill's own parameters. A brace left in the result
        // means that a placeholder got no value, and "??!" that a text is missing; both are noted
        // with the full text.
        foreach (BattleSharkSkillData skill in skills.Select(static family => family.Make(family.Name, level: 1, powerLevel: 2)))
        {
            Note(skill.Name, [skill.LocalizationKey, skill.TipLocKey]);
            string text = LumentaLocalization.TryGet(skill.DescLocKey, skill.LocParamSetting.ToDictionary(static n => n.Key, static n => (object?)n.Value));
            missing.AddRange(text.Contains('{') || text.Contains("??!") ? [$"{skill.DescLocKey}: {text}"] : []);
        }

        // Rows that are out of play count too: a newer table may bring them back. Only the old set of milestone quests shows nowhere.
        foreach ((string table, GameConfigBase? rows) in ConfigGroupScript.Init().Where(static t => t.Key != nameof(GameConfigKey.MilestoneQuest)))
        {
            // Text columns are known only by their names: the three listed here or any that ends
            // in "_loc". A column named otherwise is not checked.
            Note(table, JObject.Parse(rows!.ToJson()).Descendants().OfType<JProperty>()
                .Where(static column => column.Name is "locKey" or "loc_name" or "loc_hint" || column.Name.EndsWith("_loc", StringComparison.Ordinal))
                .Select(static column => (string)column.Value!).Distinct());
        }

        string source = Path.Combine(Repository.Root, "src", "Client");
        foreach (string file in Directory.EnumerateFiles(source, "*.cs", SearchOption.AllDirectories))
        {
            // The first group of the pattern is the key between the quotes. Only keys written out
            // as plain literals are found; one built in an interpolated string has a dollar sign
            // before the quote and does not match.
            Note(Path.GetRelativePath(source, file), NamedKey().Matches(File.ReadAllText(file)).Select(static m => m.Groups[1].Value)
                .Where(static key => !key.EndsWith('_'))); // the beginning of a family of keys
        }

        // Gaps are gathered from all sources before this check, so a single run names every one
        // with the place that asks for it.
        Assert.True(missing.Count == 0, $"{missing.Count} texts are missing in content/texts/English.txt:\n{string.Join('\n', missing)}");

        // Adds the keys that have no text, each with the place it came from. Empty keys and plain
        // numbers pass, since TryGet returns them as they are.
        void Note(string where, IEnumerable<string> keys) =>
            missing.AddRange(keys.Where(static k => LumentaLocalization.TryGet(k).StartsWith("??!", StringComparison.Ordinal)).Select(k => $"{k} ({where})"));
    }

    [Fact]
    public void EveryBuildingThatALevelBringsIsExplained()
    {
        game.Engine.Assets.AddSource(KeptContent.OfGame);
        LumentaLocalization.InitLanguage();
        GameConfigCollection tables = ServerTables.Share(new ServerOptions { DataFolder = "" }).Collection;
        // Gathers the buildings that levels 1 to 100 bring, new ones and additional ones, and
        // takes each id once before turning it into the name of its shop item.
        string[] names = [.. Enumerable.Range(1, 100).Select(level => new PlayerLevelUpRewardBuilding(tables, level))
            .SelectMany(static reward => reward.NewElemets.Concat(reward.PlusElemets)).Distinct()
            .Select(id => tables.GetBuildingConfig().Get(id)!.GetShopItem().loc_name)];

        // Assert.All passes on an empty list, so without this line the test would succeed when no
        // building is found.
        Assert.NotEmpty(names);
        Assert.All(names, static name => Assert.True(LumentaLocalization.HasKey("PROSPERITY_" + name), name));
    }

    /// <summary>The server chooses which species stand for the objectives, and each reminds the player of them in one of two ways.</summary>
    [Fact]
    public void WhoStandsForAnObjectiveInPlayHasSomethingToSay()
    {
        game.Engine.Assets.AddSource(KeptContent.OfGame);
        LumentaLocalization.InitLanguage();
        ObjectiveQuestConfig objectives = ServerTables.Share(new ServerOptions { DataFolder = "" }).Collection.GetObjectiveQuestConfig();
        // Disabled objectives are left out, and a species that stands for several is checked once.
        // Each needs both of its texts, the one ending in _1 and the one ending in _2.
        string[] species = [.. objectives.GetAllObjectives().Where(static one => !one.disabled).Select(static one => one.display_breed).Distinct()];

        Assert.NotEmpty(species);
        Assert.All(species, static breed => Assert.True(
            LumentaLocalization.HasKey($"OBJECTIVE_HEAD_{breed}_1") && LumentaLocalization.HasKey($"OBJECTIVE_HEAD_{breed}_2"), breed));
    }

    [Theory]
    [InlineData(131074, "ERROR_DISCONNECT")]
    [InlineData(24585, "ERROR_IDLE_TOO_LONG")]
    [InlineData(24601, "ACCOUNT_KICKED_OUT")]
    [InlineData(24588, "ERROR_OUT_OF_SYNC")]
    [InlineData(24593, "ERROR_GENERAL")]
    [InlineData(24597, "ERROR_OUT_OF_SYNC")]
    [InlineData(65548, "ERROR_GENERAL")]
    [InlineData(65552, "ERROR_OUT_OF_SYNC")]
    [InlineData(65554, "ERROR_GENERAL")]
    [InlineData(65558, "ERROR_OUT_OF_SYNC")]
    [InlineData(4099, "ERROR_MAINTENANCE")]
    [InlineData(4100, "ERROR_INVALID_VERSION")]
    [InlineData(4104, "ERROR_WRONG_KEYS")]
    [InlineData(4105, "ERROR_IP_BLOCK")]
    [InlineData(0, "ERROR_GENERAL")]
    public void EveryErrorCodeHasItsWords(int code, string key)
    {
        game.Engine.Assets.AddSource(KeptContent.OfGame);
        LumentaLocalization.InitLanguage();
        // Checked first, because the next line compares two lookups and would also hold if both
        // returned the same missing-key mark.
        Assert.True(LumentaLocalization.HasKey(key));
        Assert.Equal(LumentaLocalization.TryGet(key, ("ERRORID", code)), ServerErrorMessage.GetErrorMsg(code));
        // Apart from the messages above, the name of each ErrorCode member must itself be a key. A
        // new member therefore needs a text as well.
        Assert.All(Enum.GetNames<ErrorCode>(), static name => Assert.True(LumentaLocalization.HasKey(name)));
    }

    /// <summary>A key in quotes within one of the calls that look texts up.</summary>
    [GeneratedRegex("(?:TryGet|SetLocalization|GetErrorLoc)\\((?:\\w+, )?\"(\\w+)(?<!_)\"")]
    private static partial Regex NamedKey();

    /// <summary>
    /// Offers the given JSON as the English text file and loads it. When called again in one test,
    /// the file added last is the one that is read.
    /// </summary>
    private void Use(string file)
    {
        game.Engine.Assets.AddSource(new MemoryContent { ["texts/English.txt"] = file });
        LumentaLocalization.InitLanguage();
    }
}
