using Vantor;

namespace ZOLT;

/// <summary>Lets Enter press the button on the same object; on a page that has no back button, Escape too.</summary>
public sealed class DefaultButton : Script;
