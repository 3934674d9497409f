using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>Runs a shader once over every pixel of the picture in use.</summary>
internal sealed class ScreenPass : GpuResource
{
    private readonly uint emptyVertices = Rlgl.LoadVertexArray();

    public ScreenPass()
    {
        uint released = emptyVertices;
        Hold(0, () => Rlgl.UnloadVertexArray(released));
    }

    public void Draw(GpuProgram program)
    {
        program.Use();
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableVertexArray(emptyVertices);
        Rlgl.DrawVertexArray(0, 3);
        Rlgl.DisableVertexArray();
        Rlgl.EnableBackfaceCulling();
    }
}
