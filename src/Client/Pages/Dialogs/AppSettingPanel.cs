using Vantor;

namespace ZOLT.UI;

/// <summary>The player's portrait, name and account, how loud the game is, and the way out.</summary>
public sealed class AppSettingPanel : PopupUIPanel
{
    public HudView expUIView { get; set; } = null!;

    /// <summary>The portrait, which leads to its frames.</summary>
    public ClickArea portrait { get; set; } = null!;

    public Slider music { get; set; } = null!;

    public Slider sounds { get; set; } = null!;

    public PressWidget leave { get; set; } = null!;

    protected override void OnStart()
    {
        base.OnStart();
        expUIView.Init();
        portrait.Clicked += () => FeaturePages.PopUp(PageEnum.AVATAR_EDIT, PageAnimationType.SHOW_WITHOUT_ANIM);
        Bind(music, "Music");
        Bind(sounds, "Sounds");
        leave.AddButtonClickEvent(() => QuitDialog.Open(PageManager!));
    }

    private void Bind(Slider slider, string name)
    {
        slider.Value = SoundLevels.Get(Engine, name);
        slider.Changed += level => SoundLevels.Set(Engine, name, level);
    }
}
