using System.Collections.Concurrent;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Vantor.Desktop;

/// <summary>Every press and release of the left mouse button, as the X server has told them.</summary>
/// <remarks>
/// The drawing library keeps only the button's last state, so a click between two looks at it is lost. Xlib lets a program
/// stand in where it unpacks events: there each one is noted, and passed on unchanged.
/// </remarks>
internal static unsafe class ButtonEvents
{
    private const int Press = 4;
    private const int Release = 5;
    private const int LeftButton = 1;

    private static readonly ConcurrentQueue<(bool IsDown, Vector2 Place)> Noted = [];

    /// <summary>Xlib's own way to unpack them, which is the same for both kinds.</summary>
    private static delegate* unmanaged[Cdecl]<nint, ButtonEvent*, nint, int> unpack;

    /// <summary>Begins to listen at the window that is open.</summary>
    /// <returns>False on a system without X.</returns>
    public static bool TryListen()
    {
        if (!OperatingSystem.IsLinux())
        {
            return false;
        }

        nint display = ((delegate* unmanaged[Cdecl]<nint>)NativeLibrary.GetExport(NativeLibrary.Load("libGL.so.1"), "glXGetCurrentDisplay"))();
        if (display == 0)
        {
            return false;
        }

        var standIn = (delegate* unmanaged[Cdecl]<nint, int, void*, void*>)NativeLibrary.GetExport(NativeLibrary.Load("libX11.so.6"), "XESetWireToEvent");
        delegate* unmanaged[Cdecl]<nint, ButtonEvent*, nint, int> note = &Note;
        unpack = (delegate* unmanaged[Cdecl]<nint, ButtonEvent*, nint, int>)standIn(display, Press, note);
        standIn(display, Release, note);
        Noted.Clear();
        return true;
    }

    /// <param name="change">The oldest one; its place counts from the window's upper left.</param>
    public static bool TryTake(out (bool IsDown, Vector2 Place) change) => Noted.TryDequeue(out change);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Note(nint display, ButtonEvent* unpacked, nint packed)
    {
        int isWanted = unpack(display, unpacked, packed);
        if (isWanted != 0 && unpacked->Button == LeftButton)
        {
            Noted.Enqueue((unpacked->Type == Press, new Vector2(unpacked->X, unpacked->Y)));
        }

        return isWanted;
    }

    [StructLayout(LayoutKind.Sequential)]
    private readonly record struct ButtonEvent(
        int Type, nint Serial, int IsSent, nint Display, nint Window, nint Root, nint Child, nint Time, int X, int Y, int RootX, int RootY,
        uint State, uint Button);
}
