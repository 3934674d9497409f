/*
 * Runs a complete battle without the game client and reports it as text. Fill loads the
 * configuration, builds a match from the first virtual battle, creates the BattleService and lays
 * out labels and bars. It hands all of these to a Teller script, whose OnUpdate then advances the
 * battle in fixed steps and rewrites the texts from its state and diary. The Teller must have its
 * battle and round label before its first update.
 */
using Dorvane.BaseGame;
using Dorvane.BaseGame.Core.Config;
using Vantor;

namespace ZOLT.Gallery;

/// <summary>A battle told in words, to see what its engine does before or without any shark.</summary>
public sealed class TextBattle : InterfaceEntry
{
    public override string Name => "battle-told";

    public override string Summary => "a whole battle in words: lives, charges and the battle's diary";

    protected override void Fill(SceneObject page)
    {
        AssetLibrary assets = page.Engine.Assets;
        // The game's content must be a source before the configuration and battle sources are read
        // from it.
        assets.AddSource(ContentFolder.OfGame());
        GameConfigCollection configs = new();
        configs.LoadFromConfigDictionary(ConfigGroupScript.Init(), resolveConfig: true);
        BattleServiceConfigSourceCollection sources = BattleSources.Of(assets, configs);
        BattleVirtualData teams = sources.Settings.BattleVirtualConfig[0];
        BattleMatch match = new(
            new BattleGame { BattleSession = "gallery" },
            new BattleMatch.Rule { isBubbleAvailable = false },
            Side(teams.PlayerTeam, Battle.BattleGroup.PLAYER),
            Side(teams.OpponentTeam, Battle.BattleGroup.OPPONENT));
        // The factory attaches the two sub-services that the Teller reads: the UI source gives the
        // current round and the service log fills the diary. Without them OnUpdate would fail on
        // null.
        BattleService battle = new(
            BattleServiceMode.RECORD,
            match.CreateLog("", "", battleFieldId: 0, []),
            sources,
            BattleService.eVirtualMode.AUTO_TEST,
            match.GameplayModel,
            static service => [new BattleSubService_UISource(service), new BattleSubService_ServiceLog(service)]);

        Teller teller = page.AddScript<Teller>();
        teller.Battle = battle;
        teller.Round = Say(page, "", 540, 75, 48, Light(.5f));
        foreach ((BattleSharkData shark, int place) in battle.Data.Members.All.Select((shark, place) => (shark, place)))
        {
            // Rows are 105 apart, with a gap of 30 before the opponents. With three players, place
            // 0 lands at 180 and place 3 at 180 + 315 + 30 = 525.
            float y = 180 + (place * 105) + (place >= battle.Data.Members.Players.Count ? 30 : 0);
            Say(page, $"{shark.RawData.VisualId.Replace('_', ' ')}, {shark.SharkClass}", 60, y, 33, Light(0));
            teller.States.Add((shark, page.Add<WaterBar>(60, y + 24, 960, 39), Say(page, "", 1020, y, 30, Light(1))));
        }

        // Creates 19 empty lines, from 915 down to 915 + 18 * 51 = 1833; their number decides how
        // much of the diary is visible.
        teller.Lines.AddRange(Enumerable.Range(0, 19).Select(line => Say(page, "", 60, 915 + (line * 51), 24, Light(0))));

        static Action<Label> Light(float align) => label => (label.Color, label.Align) = (Rgba.White, align);

        // Generates the sharks from the configuration loaded above, not from DataManager, so no
        // player is needed.
        ArenaPlayer Side(List<BattleVirtualSharkConfig> team, Battle.BattleGroup group) => new($"{group}", $"{group}")
        {
            sharkData = BattleVirtualTeam.GenerateVirtualSharkTeam(team, group, configs.GetBreedRepository()),
        };
    }

    /// <summary>Lets the battle run ten frames a second and says what it finds.</summary>
    private sealed class Teller : Script
    {
        private const int LongestLine = 78;

        /// <summary>
        /// Time that has passed but has not yet been played as battle frames; the remainder carries
        /// over to the next update.
        /// </summary>
        private float time;

        [NotAuthored]
        public BattleService Battle { get; set; } = null!;

        [NotAuthored]
        public Label Round { get; set; } = null!;

        [NotAuthored]
        public List<Label> Lines { get; } = [];

        [NotAuthored]
        public List<(BattleSharkData Shark, WaterBar Life, Label State)> States { get; } = [];

        protected override void OnUpdate()
        {
            // Catches up in whole battle frames whatever the screen's rate. At ten frames a
            // second, 0.25 s gives two updates and leaves 0.05 s. The check for the end stops the
            // battle from being updated once it is over.
            for (time += Engine.Time.FrameTime; time >= BattleService.FrameTime && !Battle.IsOver; time -= BattleService.FrameTime)
            {
                Battle.Update();
            }

            BattleUIData_ROUND round = Battle.GetService<BattleSubService_UISource>()!.SOMapper.RoundSO_Current;
            Round.Text = $"{Battle.Frame * BattleService.FrameTime:0.0} s, round {round.Index + 1}: {(Battle.IsOver ? "over" : round.State)}";
            foreach ((BattleSharkData shark, WaterBar life, Label state) in States)
            {
                // The cast keeps the division fractional: 50 of 200 lives gives .25.
                life.Level = (float)shark.Life / shark.MaxLife;
                // A shark without a positive skill yields null here, which prints as nothing after
                // the word skill.
                state.Text = $"{(shark.InBattleField ? "fights  " : "")}{shark.Life} / {shark.MaxLife}  skill {shark.PositiveSkill?.CoolDownProgress:0%}";
            }

            List<BattleServiceLogItem> diary = Battle.Diary!.ServiceLog.Logs;
            List<BattleServiceLogItem> told = diary.FindAll(static line => line.Content.Length > 0);
            for (int i = 0; i < Lines.Count; i++)
            {
                // Aligns the newest entry with the last line. With 5 entries and 19 lines, i = 0
                // gives -14 and stays blank, i = 14 gives entry 0 and i = 18 gives entry 4.
                int at = told.Count - Lines.Count + i;
                string line = at < 0 ? "" : $"{told[at].Time * BattleService.FrameTime:0.0}  {told[at].Content}";
                // Cuts before TextMarkup.Plain is applied, so the limit counts the characters of
                // the message itself.
                Lines[i].Text = TextMarkup.Plain(line.Length > LongestLine ? line[..LongestLine] : line);
            }
        }
    }
}
