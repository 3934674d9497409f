using Vantor;

namespace ZOLT;

/// <summary>Shows the log on the screen, page by page, and opens the developers' other views.</summary>
/// <remarks>
/// Holding L, four fingers or the upper left corner for a second opens the log; D, three fingers or the upper right corner
/// shows and hides what the game runs on.
/// </remarks>
public sealed class LogPanel : Script
{
    /// <summary>A file of this name in the data folder switches the log off, for measuring without its cost.</summary>
    private const string SilenceFlag = "log.txt";

    private const float HoldSeconds = 1;
    private const float Corner = 0.1f;
    private const int LastPage = -1;

    private float holdTime;
    private int currentPage;

    public Label logText { get; set; } = null!;

    public Label PageText { get; set; } = null!;

    public SceneObject logShowPanel { get; set; } = null!;

    public SceneObject runtimeInfoPanel { get; set; } = null!;

    public PressWidget Previous { get; set; } = null!;

    public PressWidget Next { get; set; } = null!;

    public PressWidget Clear { get; set; } = null!;

    public PressWidget Close { get; set; } = null!;

    [NotAuthored]
    public LogInfo Logs { get; } = new();

    public void ShowLog(int page = LastPage)
    {
        logShowPanel.Active = true;
        (currentPage, logText.Text) = Logs.GetLogs(page);
        PageText.Text = $"{currentPage + 1} / {Logs.PageCount}";
    }

    public void CloseLog() => logShowPanel.Active = false;

    /// <summary>Closes the log if it is open, and opens it otherwise.</summary>
    public void Switch(int page = LastPage)
    {
        if (logShowPanel.Active)
        {
            CloseLog();
        }
        else
        {
            ShowLog(page);
        }
    }

    /// <summary>Shows the newest lines if the log is open.</summary>
    public void Follow()
    {
        if (logShowPanel.Active)
        {
            ShowLog();
        }
    }

    protected override void OnCreated()
    {
        Engine.Log.Enabled = !File.Exists(Path.Combine(Engine.Platform.Directories.Persistent, SilenceFlag));
        Engine.Log.Written += Logs.AddLog;
        Previous.Clicked += () => ShowLog(currentPage - 1);
        Next.Clicked += () => ShowLog(currentPage + 1);
        Close.Clicked += CloseLog;
        Clear.Clicked += () =>
        {
            Logs.Clear();
            ShowLog();
        };
    }

    protected override void OnDestroyed() => Engine.Log.Written -= Logs.AddLog;

    protected override void OnUpdate()
    {
        bool wantsLog = IsHeld(GameKey.L, fingers: 4, static x => x < Corner);
        if (!wantsLog && !IsHeld(GameKey.D, fingers: 3, static x => x > 1 - Corner))
        {
            holdTime = 0;
        }
        else if ((holdTime += Engine.Time.RealFrameTime) > HoldSeconds)
        {
            holdTime = 0;
            if (wantsLog)
            {
                ShowLog();
            }
            else
            {
                runtimeInfoPanel.Active ^= true;
            }
        }
    }

    private bool IsHeld(GameKey key, int fingers, Predicate<float> isAtSide)
    {
        IReadOnlyList<Touch> touches = Engine.Input.Touches;
        IWindow window = Engine.Platform.Window;
        return touches.Count == fingers
            || Engine.Input.IsDown(key)
            || (touches is [{ IsWheel: false } only] && isAtSide(only.Position.X / window.Width) && only.Position.Y / window.Height > 1 - Corner);
    }
}
