using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;
using Dorvane.BaseGame.Core.Random;

namespace ZOLT;

/// <summary>All chance of a battle. The session's name is the seed, so a replay draws the same numbers.</summary>
public sealed class BattleSubService_Random(IBattleService service) : BattleSubServiceBase(service, eServiceName.Random)
{
    private const float Parts = 1000;

    private readonly GLibcRandR random = new(SeedOf(service.Log.Session));

    /// <summary>Where the generator stands; equal for equal battles.</summary>
    public long State => random.GetState();

    public static int SeedOf(string session)
    {
        int seed = BinaryPrimitives.ReadInt32LittleEndian(MD5.HashData(Encoding.UTF8.GetBytes(session)));
        return seed != 0 ? seed : 1; // the generator would take the clock for 0
    }

    public override void OnBattleServiceCommandTriggered(BattleServiceCommand command)
    {
        if (command is BattleServiceCommand_RANDOM draw)
        {
            draw.Value = random.Next((int)(draw.Min * Parts), (int)(draw.Max * Parts)) / Parts;
        }
    }
}
