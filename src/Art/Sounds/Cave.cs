namespace ZOLT.Art.Sounds;

/// <summary>What walls give back: many soft echoes that grow together and get darker.</summary>
internal static class Cave
{
    private static readonly int[] Walls = [1116, 1188, 1277, 1356, 1422, 1491];
    private static readonly int[] Corners = [225, 341, 441];

    /// <param name="side">0 and 1 are two ears.</param>
    /// <param name="tail">Seconds that follow the sound's end.</param>
    public static Sound Answer(ReadOnlySpan<float> sound, float seconds, int side, float tail)
    {
        float[] answer = new float[sound.Length + (int)(tail * Sound.Rate)];
        foreach (int wall in Walls)
        {
            int length = (wall + (side * 23)) * Sound.Rate / 44100 * 3 / 2;
            float back = MathF.Pow(0.001f, length / (seconds * Sound.Rate));
            float[] echo = new float[length];
            float dull = 0;
            for (int i = 0, place = 0; i < answer.Length; i++, place = place + 1 == length ? 0 : place + 1)
            {
                float heard = echo[place];
                dull = (heard * 0.65f) + (dull * 0.35f);
                echo[place] = (i < sound.Length ? sound[i] : 0) + (dull * back);
                answer[i] += heard / Walls.Length;
            }
        }

        foreach (int corner in Corners)
        {
            int length = corner + (side * 17);
            float[] echo = new float[length];
            for (int i = 0, place = 0; i < answer.Length; i++, place = place + 1 == length ? 0 : place + 1)
            {
                float heard = echo[place];
                echo[place] = answer[i] + (heard * 0.5f);
                answer[i] = heard - (answer[i] * 0.5f);
            }
        }

        return new Sound(answer);
    }
}
