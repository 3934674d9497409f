using System.Numerics;
using Vantor;
using ZOLT.Client;
using ZOLT.UI.State;

namespace ZOLT;

// How the page celebrates a level, and a star with every hundredth. The order of the steps is in "pages/Sharks/SharkInfo.xml".
public sealed partial class SharkInfoPanel : IStateMachineDelegate
{
    /// <summary>The level that the page has told of.</summary>
    private int lastLevel;

    /// <summary>What the levels have brought that the rising line tells of: food an hour.</summary>
    private long newFood;

    private bool hasNewStar;
    private bool hasSkillRisen;

    public StateMachineController stateMachine { get; set; } = null!;

    /// <summary>Tells what a level has brought.</summary>
    public RisingTexts Gains { get; set; } = null!;

    /// <summary>Swallows touches while a step runs.</summary>
    public SceneObject touchBlocker { get; set; } = null!;

    void IStateMachineDelegate.OnAction(string name)
    {
        switch (name)
        {
            case "on_init" when customizer.IsLeveledUp():
                lastLevel = customizer.GetOldLevel();
                infoView.starView.Show(unit!, lastLevel);
                listObj.Celebrate();
                stateMachine.Trigger("default_level_up");
                break;
            case "on_init":
                stateMachine.Trigger("default_idle");
                break;
            case "on_idle":
                touchBlocker.Active = false;
                CatchUp();
                break;
            case "on_leveling_up":
                ShowLevelUp(unit!);
                break;
            case "on_breaking_through":
                BreakThrough();
                break;
            case "on_shark_switching":
                touchBlocker.Active = true;
                break;
        }
    }

    void IStateMachineDelegate.OnStateExited(string name)
    {
        if (name is "leveling_up" or "switching")
        {
            touchBlocker.Active = false;
        }

        if (name == "leveling_up")
        {
            stateMachine.Trigger(hasNewStar ? "break_through" : "end_level_up");
        }
    }

    /// <summary>Asked again whenever the page comes to rest: between two slow pictures several levels may have come.</summary>
    private void CatchUp()
    {
        if (unit!.Level > lastLevel)
        {
            unit.Sync();
            stateMachine.Trigger("start_level_up");
        }
    }

    private void ShowLevelUp(IUnitDisplayable grown)
    {
        touchBlocker.Active = true;
        battleView.PlayLevelUpAnimation();
        if (battleView.ShouldShowReachTargetLevelAnimation())
        {
            battleView.PlayReachTargetLevelAnimation();
        }

        // Both questions compare with what the page showed before.
        hasNewStar = Breed.HasNewStar(lastLevel, grown.Level);
        hasSkillRisen = battleView.ShouldShowSkillLevelUpAnimation(grown);
        ShowGain(DataManager.Breeds.Get<Breed>(grown.BreedId), grown.Level);
        lastLevel = grown.Level;
        battleView.RefreshLevel();
        battleView.RefreshAttributes();
        battleView.RefreshSkills();
        tabGroup.ShowGrowth(grown);
        if (listObj.HasGrown)
        {
            listObj.Refresh();
        }
    }

    /// <summary>The food that the shark now brings in an hour is what a player feels first: with the second level it doubles.</summary>
    private void ShowGain(Breed breed, int level)
    {
        long more = breed.ComputeProduceSpeed(level) - breed.ComputeProduceSpeed(lastLevel);
        if (more > 0)
        {
            // While the button is held, levels come faster than a line fades: one line counts them all.
            newFood = Gains.IsEmpty ? more : newFood + more;
            Gains.Clear();
            Vector2 aboveShark = listObj.SceneObject.GetScript<Placement>()!.ScreenPoint(new(0.5f, 0.75f));
            Gains.Show($"+{ItemService.FormatFoodAmount(newFood)}[food]/H", aboveShark, RisingKind.Gain);
        }
    }

    private void BreakThrough()
    {
        if (hasSkillRisen)
        {
            battleView.PlaySkillLevelUpAnimation();
        }

        infoView.ShowNewStar(lastLevel);
    }
}
