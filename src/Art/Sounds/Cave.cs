namespace ZOLT.Art.Sounds;

/// <summary>What walls give back: many soft echoes that grow together and get darker.</summary>
/// <param name="seconds">Until a sound has died away.</param>
/// <param name="side">0 and 1 are two ears.</param>
internal sealed class Cave(float seconds, int side)
{
    private static readonly int[] Walls = [1116, 1188, 1277, 1356, 1422, 1491];
    private static readonly int[] Corners = [225, 341, 441];

    private readonly Wall[] walls = Array.ConvertAll(Walls, wall => new Wall((wall + (side * 23)) * Sound.Rate / 44100 * 3 / 2, seconds));
    private readonly Corner[] corners = Array.ConvertAll(Corners, corner => new Corner(corner + (side * 17)));

    /// <param name="tail">Seconds that follow the sound's end.</param>
    public static Sound Answer(ReadOnlySpan<float> sound, float seconds, float tail)
    {
        Cave cave = new(seconds, 0);
        float[] answer = new float[sound.Length + (int)(tail * Sound.Rate)];
        for (int i = 0; i < answer.Length; i++)
        {
            answer[i] = cave.Answer(i < sound.Length ? sound[i] : 0);
        }

        return new Sound(answer);
    }

    /// <summary>Takes the next sample, and tells what is heard of those before it.</summary>
    public float Answer(float sample)
    {
        float answer = 0;
        foreach (Wall wall in walls)
        {
            answer += wall.Answer(sample) / Walls.Length;
        }

        foreach (Corner corner in corners)
        {
            answer = corner.Scatter(answer);
        }

        return answer;
    }

    private sealed class Wall(int length, float seconds)
    {
        private readonly float[] echo = new float[length];
        private readonly float back = MathF.Pow(0.001f, length / (seconds * Sound.Rate));
        private int place;
        private float dull;

        public float Answer(float sample)
        {
            float heard = echo[place];
            dull = (heard * 0.65f) + (dull * 0.35f);
            echo[place] = sample + (dull * back);
            place = place + 1 == echo.Length ? 0 : place + 1;
            return heard;
        }
    }

    private sealed class Corner(int length)
    {
        private readonly float[] echo = new float[length];
        private int place;

        public float Scatter(float sample)
        {
            float heard = echo[place];
            echo[place] = sample + (heard * 0.5f);
            place = place + 1 == echo.Length ? 0 : place + 1;
            return heard - (sample * 0.5f);
        }
    }
}
