using Vantor;

namespace ZOLT;

/// <summary>A message with one button that needs neither pages nor texts: for moments in which the game has none.</summary>
public sealed class BuildInHint : Script
{
    private const string TemplatePath = "pages/Frame/BuildInHint";

    private Action? confirmed;

    public PressWidget ok { get; set; } = null!;

    public ITextWidget title { get; set; } = null!;

    public ITextWidget content { get; set; } = null!;

    /// <summary>The game's own message box; it outlives changes of scenes.</summary>
    public static BuildInHint? Of(GameEngine engine)
    {
        BuildInHint? box = engine.Objects.Roots.Select(static r => r.GetScript<BuildInHint>()).FirstOrDefault(static b => b.Alive());
        return box ?? engine.Assets.Load<Template>(TemplatePath)?.Copy<BuildInHint>();
    }

    /// <summary>Shows the box. Only the last callback is called.</summary>
    public void ShowHint(string titleText, string contentText, Action? callBack)
    {
        title.Text = titleText;
        content.Text = contentText;
        confirmed = callBack;
        SceneObject.Active = true;
    }

    protected override void OnCreated() => ok.AddButtonClickEvent(() =>
    {
        Action? callBack = confirmed;
        SceneObject.Active = false;
        callBack?.Invoke();
    });
}
