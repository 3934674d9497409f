namespace ZOLT.Gallery.Tests;

/// <summary>A test that opens a window. Without a display it is skipped; <c>./test</c> brings one along.</summary>
public sealed class WindowFactAttribute : FactAttribute
{
    public WindowFactAttribute()
    {
        if (OperatingSystem.IsLinux() && string.IsNullOrEmpty(Environment.GetEnvironmentVariable("DISPLAY")))
        {
            Skip = "There is no display.";
        }
    }
}
