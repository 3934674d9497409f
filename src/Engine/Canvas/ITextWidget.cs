namespace Vantor;

/// <summary>A widget that shows words: a label, a button, a page's header.</summary>
public interface ITextWidget : IScript
{
    string Text { get; set; }
}
