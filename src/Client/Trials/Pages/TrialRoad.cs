using ZOLT.Client;

namespace ZOLT;

/// <summary>The way into the next battle of the trials, from whatever page the player takes it.</summary>
internal static class TrialRoad
{
    /// <summary>Opens the page of the team, or fights at once while the player may not choose one.</summary>
    /// <returns>False when there is no battle to go to; the player has been told why.</returns>
    public static bool GoToBattle(Base caller)
    {
        if (FindNextBattle(caller) is not { } next)
        {
            return false;
        }

        int teamLevel = FeatureUnlockSpecification.GetUnlockLevel(DataManager.GameConfigCollection, FeatureUnlockConfigItem.eFeature.EditPvETeam);
        if (DataManager.PlayerStatus!.Level >= teamLevel || !caller.TrialManager.LaunchTrialBattle(next.Section, next.Level))
        {
            caller.PageManager?.PopUpPage(PageEnum.TRIAL_EDIT_TEAM, PageAnimationType.SHOW_WITHOUT_ANIM, single: true);
        }

        return true;
    }

    /// <summary>The level that the player may fight now; without one he is told why.</summary>
    public static TrialProgressLevelNode? FindNextBattle(Base caller)
    {
        if (caller.TrialManager.GetNextLevel() is not { } next)
        {
            caller.facade.ShowHint("TRIAL_ALL_WON");
            return null;
        }

        if (!DataManager.Trial!.IsSectionUnlocked(next.Section))
        {
            int level = DataManager.GameConfigCollection.GetTrialConfig().GetPlayerUnlockLevel(next.Section);
            caller.facade.ShowHint("TRIAL_OPENS_AT", ("LEVEL", level));
            return null;
        }

        return next;
    }
}
