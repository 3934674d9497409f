using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Sits on a camera that carries a painted background: the picture shifts and grows a little as the camera moves, as far things do.</summary>
public sealed class BackGroundPanning : Script
{
    private const float SharePerUnit = 0.001f;
    private const float RiseWithZoom = 0.3f;

    private Vector2 scale = Vector2.One;
    private Vector2 offset;
    private Vector3 lastPosition;

    /// <summary>Its material is one of <see cref="Shaders.Picture"/>, and stays as it is for others.</summary>
    public Renderer m_BGMesh { get; set; } = null!;

    public float m_zoomInScale { get; set; } = 1;

    public float m_panningScale { get; set; } = 1;

    protected override void OnStart() => lastPosition = Transform.Position;

    protected override void OnUpdate()
    {
        Vector3 way = Transform.Position - lastPosition;
        lastPosition = Transform.Position;
        scale /= (way.Z * m_zoomInScale * SharePerUnit) + 1;

        // Pictures count from their top.
        offset += new Vector2(way.X, -way.Y - (way.Z * RiseWithZoom)) * m_panningScale * SharePerUnit;
        m_BGMesh.Overrides.SetVector("pictureFrame", new Vector4(scale, offset.X, offset.Y + 1 - scale.Y));
    }
}
