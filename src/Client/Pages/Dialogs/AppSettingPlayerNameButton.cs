/*
 * Keeps a label in step with the profile name by comparing it on each update with the last name
 * drawn. A click opens the naming pop-up only while the name still counts as made up; otherwise it
 * shows a hint.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Shows the player's name. Who still has the one that the game made up can choose another, once.</summary>
public sealed class AppSettingPlayerNameButton : Base
{
    private const string DefaultName = "Player_";

    private string? shown;

    public ITextWidget PlayerNameText { get; set; } = null!;

    /// <summary>
    /// A missing name counts as made up, and so does one with the prefix anywhere in it:
    /// "Player_12" gives false, "Ann" gives true.
    /// </summary>
    private static bool IsChosen => !(DataManager.ProfileName ?? DefaultName).Contains(DefaultName, StringComparison.Ordinal);

    public void UpdateUI()
    {
        shown = DataManager.ProfileName;
        PlayerNameText.SetPlayerText(shown);
        SceneObject.GetScript<GrayHelper>()?.Gray(IsChosen);
    }

    public void SetPlayerName()
    {
        if (IsChosen)
        {
            facade.ShowHint("GENERAL_PLAYER_NAME_TIP");
        }
        else
        {
            // SetProfileName expects a task as its argument and completes it on confirming;
            // nothing here waits for this one.
            PageManager?.PopUpPage(PageEnum.APP_SET_PROFILE_NAME, PageAnimationType.SHOW_WITHOUT_ANIM, new CouroutineTask(), single: true);
        }
    }

    protected override void OnStart()
    {
        SceneObject.GetScript<PressWidget>().AddButtonClickEvent(SetPlayerName);
        UpdateUI();
    }

    protected override void OnUpdate()
    {
        if (shown != DataManager.ProfileName)
        {
            UpdateUI();
        }
    }
}
