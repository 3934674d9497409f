namespace ZOLT;

/// <summary>The script of the page in which the tutorial shows its contents.</summary>
public interface ITutorialRoot
{
    TutorialPageEnum TutorialPage { get; }
}
