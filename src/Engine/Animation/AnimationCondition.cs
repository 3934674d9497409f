/*
 * Turns a condition's text into a comparison that AnimationParameters.TryTake can check against a
 * float.
 */
namespace Vantor;

/// <summary>A comparison of a parameter with a number.</summary>
internal readonly record struct AnimationCondition(string Parameter, char Comparison, float Value)
{
    public static AnimationCondition Parse(string text)
    {
        string[] words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // A lone name means "not 0" and a leading "!" means "equal to 0". Signs need spaces around
        // them, as "Speed>2" is one word and thus a name.
        return words switch
        {
            [{ } name] => name[0] == '!' ? new(name[1..], '=', 0) : new(name, '!', 0),
            [{ } name, "<" or ">" or "=" or "!=", { } number]
                when float.TryParse(number, out float value) => new(name, words[1][0], value),
            _ => throw new FormatException($"\"{text}\" is no condition such as \"Angry\" or \"Speed > 2\"."),
        };
    }

    public bool Holds(float value) => Comparison switch
    {
        '<' => value < Value,
        '>' => value > Value,
        '=' => value == Value,
        _ => value != Value,
    };
}
