using Vantor;

namespace ZOLT;

/// <summary>Decides once what this machine can do and sets the drawing accordingly.</summary>
public sealed class QualityManager(GameEngine engine)
{
    private const int LeastMemory = 2000;

    public static QualityManager Instance => GameEngine.Current.Part<QualityManager>();

    public DeviceLevel QualityLevel { get; private set; }

    public bool ParticleOn { get; private set; } = true;

    /// <summary>So many sharks swim in the village at most.</summary>
    public int m_sharkMaxCount { get; private set; } = 30;

    /// <remarks>The machine's own name decides when it is known, else that of its graphics.</remarks>
    public void Init(DeviceInfo machine)
    {
        if (QualityLevel != DeviceLevel.Uninit || GlobalAssetbundleReference.GetInstance().Devices.GetResrouce<DeviceQualityConfig>() is not { } devices)
        {
            return;
        }

        DeviceLevel known = new[] { machine.Model, machine.Graphics }.Select(devices.GetLevel).FirstOrDefault(static l => l != DeviceLevel.Unknow);
        SetLevel(machine.MemoryMegabytes < LeastMemory ? DeviceLevel.Low : known);
        engine.Log.Debug($"modelname: {machine.Model}, {machine.Graphics} QualityLevel: {QualityLevel}");
    }

    public void SetLevel(DeviceLevel level)
    {
        (QualityLevel, m_sharkMaxCount, DrawingQuality drawing) = level switch
        {
            DeviceLevel.Low => (DeviceLevel.Low, 10, DrawingQuality.Low),
            DeviceLevel.Mid => (DeviceLevel.Mid, 30, DrawingQuality.Medium),
            _ => (DeviceLevel.High, 50, DrawingQuality.Full),
        };
        ParticleOn = QualityLevel != DeviceLevel.Low;
        engine.Part<DrawingWorld>().Quality = drawing;
        engine.Part<DrawingWorld>().EmitsParticles = ParticleOn;
    }
}
