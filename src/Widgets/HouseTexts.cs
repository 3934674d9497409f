namespace Vantor;

/// <summary>How the game's words look, and what its texts may name: colours, and the signs of three currencies.</summary>
public static class HouseTexts
{
    static HouseTexts()
    {
        foreach ((string name, Rgba color) in ((string, Rgba)[])[
            ("text", HouseColors.Text), ("second", HouseColors.SecondText), ("faint", HouseColors.FaintText), ("gain", HouseColors.Gain),
            ("missing", HouseColors.Missing), ("foam", HouseColors.Foam), ("sign", HouseColors.SignOnPearl)])
        {
            Rgba.Names[name] = color;
        }

        (TextMarkup.Signs['\u00BC'], TextMarkup.Signs['\u00BD'], TextMarkup.Signs['\u00BE']) = ("orb", "energy", "crystal");
    }

    extension(TextLook)
    {
        /// <summary>Dark letters on a sand page.</summary>
        public static TextLook Page(float size, Rgba? color = null, bool bold = true) =>
            new() { Size = size, Color = color ?? HouseColors.Text, Bold = bold };

        /// <summary>White letters with an ink outline, readable over any scene.</summary>
        public static TextLook Scene(float size, Rgba? color = null) => new()
        {
            Size = size, Color = color ?? Rgba.White, Outline = .1f, Drop = .075f, Fat = .01f, Spacing = .012f,
        };

        /// <summary>White letters whose outline takes the colour of the button below them.</summary>
        public static TextLook Button(float size, Skin button) =>
            Scene(size) with { Outline = .085f, OutlineColor = Rgba.Mix(button.Lip, Rgba.Ink, .35f) };

        /// <summary>Golden letters for great moments.</summary>
        public static TextLook Display(float size) => Scene(size) with
        {
            Bottom = Rgba.Hex(0xFFD04A),
            Outline = .08f,
            Fat = .012f,
            OutlineColor = Rgba.Hex(0x6E3208),
        };
    }
}
