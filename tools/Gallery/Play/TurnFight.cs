/*
 * Plays a turn-based fight between two equal sides on a bare page. Fill creates a bar and a label
 * per fighter and connects the button to InitFight, which starts MainLoop. That routine sets up a
 * BattleCore, advances it once a second and shows each blow through OnAttack until one side is
 * dead. ShowResult then announces the outcome and brings the button back, so the fight can be
 * started again.
 */
using Dorvane.BaseGame;
using Dorvane.BaseGame.Core.Random;
using Vantor;

namespace ZOLT.Gallery;

/// <summary>The early trial of a turn-based fight: a button starts it, each second brings a blow.</summary>
public sealed class TurnFight : InterfaceEntry
{
    /// <summary>
    /// One set of attributes for both sides: roles 0 to 2 and 3 to 5 use the same three entries in
    /// the same order.
    /// </summary>
    private static readonly RoleAttribute[] Side = [new(20000, 600, 50, .1f, .06f), new(10000, 300, 80, .2f, .18f), new(10000, 400, 80, .2f, .12f)];

    public override string Name => "fight-in-turns";

    public override string Summary => "an early trial of a turn-based fight";

    protected override void Fill(SceneObject page)
    {
        page.Engine.Assets.AddSource(ContentFolder.OfGame());
        LumentaLocalization.InitLanguage();
        Fight fight = page.AddScript<Fight>();
        for (int role = 0; role < 2 * Side.Length; role++)
        {
            // Rows are 150 apart, with 90 more before the second side: role 2 lies at 600 and role
            // 3 at 840.
            float y = 300 + (role * 150) + (role >= Side.Length ? 90 : 0);
            fight.Soldiers.Add((page.Add<WaterBar>(60, y, 960, 60), Say(page, "", 60, y - 30, 33, label => label.Color = Rgba.White)));
        }

        fight.Result = Say(page, "", 540, 1440, 90, label => (label.Color, label.Align) = (Rgba.White, .5f));
        fight.StartButton = page.Add<Button>(315, 1560, 450, 159, button => button.Text = "Fight");
        fight.StartButton.Clicked += fight.InitFight;
    }

    private sealed class Fight : Script
    {
        private const float Interval = 1;
        private const float ResultDelay = 1;

        [NotAuthored]
        public List<(WaterBar Life, Label Text)> Soldiers { get; } = [];

        [NotAuthored]
        public Label Result { get; set; } = null!;

        [NotAuthored]
        public Button StartButton { get; set; } = null!;

        /// <summary>
        /// Hides the button for the whole fight, so that it cannot start a second routine on the
        /// same bars.
        /// </summary>
        public void InitFight()
        {
            StartButton.SceneObject.Active = false;
            Result.Text = "";
            StartRoutine(MainLoop());
        }

        private IEnumerator<Wait?> MainLoop()
        {
            // Draws a new seed for each fight, so repeated fights can differ.
            BattleCore core = new(new GLibcRandR(Engine.Random.Range(1, int.MaxValue)));
            for (int role = 0; role < Soldiers.Count; role++)
            {
                // Roles join in the order of Soldiers, because a blow's target index is used
                // directly to find the bar. The modulo gives role 4 the attributes of Side[1].
                core.AddRole(Side[role % Side.Length], role);
                Soldiers[role].Life.Show(1);
                Soldiers[role].Text.Text = $"{core.Roles[role].hp}";
            }

            // Attached before the first step, so that its blow is shown too.
            core.OnAttack += blow =>
            {
                (WaterBar life, Label text) = Soldiers[blow.targetIndex];
                life.Level = (float)blow.currenthp / blow.totalhp;
                // Indices count from 0, so attacker 0 appears as 1. A dodged blow shows the word
                // in place of the damage.
                text.Text = $"{blow.currenthp}  ({(blow.dodge ? "dodged" : $"-{blow.hurt}")} from {blow.attackerIndex + 1})";
            };
            // The first blow falls at once; the later ones each follow a wait of one second.
            core.ExcuteStep();
            while (!core.SelfDead && !core.OpponentDead)
            {
                yield return Wait.Seconds(Interval);
                core.ExcuteStep();
            }

            // Winning means only that the player's side is not dead, so if both sides were dead it
            // would count as a defeat.
            StartRoutine(ShowResult(win: !core.SelfDead));
        }

        /// <summary>
        /// Waits a second so that the last blow can be seen before the result appears and the
        /// button returns.
        /// </summary>
        private IEnumerator<Wait?> ShowResult(bool win)
        {
            yield return Wait.Seconds(ResultDelay);
            StartButton.SceneObject.Active = true;
            Result.Text = LumentaLocalization.TryGet(win ? "BATTLE_VICTORY" : "BATTLE_LOSE");
        }
    }
}
