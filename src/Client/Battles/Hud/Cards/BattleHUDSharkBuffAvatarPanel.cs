using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Lets the portrait on a shark's card burn, freeze or sparkle for as long as a buff lasts, so that the bench's state is seen too.</summary>
public sealed class BattleHUDSharkBuffAvatarPanel : Widget
{
    private const int Motes = 7;
    private const float MotePace = 0.7f;
    private const float GoldenShare = 0.618f;

    private readonly Dictionary<BattleBuffData, BattleBuffAura?> known = [];
    private IBattleSharkDataInfo? data;

    public void Init(IBattleSharkDataInfo shark) => data = shark;

    protected override void Paint(Painter painter)
    {
        if (data is not { IsDead: false })
        {
            return;
        }

        for (int i = 0; i < data.BuffsInfo.Count; i++)
        {
            if (AuraOf(data.BuffsInfo[i].SO) is { } aura)
            {
                // By the battle's time, and each buff out of step with the others.
                Paint(painter, aura, (float)Engine.Time.Now + (i * GoldenShare));
            }
        }
    }

    private BattleBuffAura? AuraOf(BattleBuffData buff) =>
        known.TryGetValue(buff, out BattleBuffAura? aura) ? aura : known[buff] = BattleBuffLook.Of(Engine, buff)?.AvatarUIVFX;

    private void Paint(Painter painter, BattleBuffAura aura, float time)
    {
        Area face = Bounds;

        // The shine keeps to the edge from which the motes come: a leader's buff lasts all battle, and must not hide who it is.
        Vector2 edge = face.Centre with { Y = aura.Sinks ? 0 : face.Height };
        painter.Glow(edge, face.Width * 0.7f, aura.Color.Fade(0.6f + (0.15f * MathF.Sin(time * 5))), squash: 0.45f);
        for (int i = 0; i < Motes; i++)
        {
            float age = ((time * MotePace) + (i / (float)Motes)) % 1;
            Vector2 share = new((i * GoldenShare % 1) + (0.05f * MathF.Sin((time * 4) + i)), aura.Sinks ? age : 1 - (1.15f * age));
            painter.Glow(share * new Vector2(face.Width, face.Height), face.Width * 0.09f, aura.Color.Lighter(0.45f).Fade(MathF.Sin(age * MathF.PI)));
        }
    }
}
