using System.Runtime.InteropServices;

namespace Engine.Drawing;

/// <summary>A corner as the graphics card reads it: in screen coordinates, its alpha multiplied into its colours.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct Corner
{
    public Vector4 Position;
    public Color32 Color;
    public Color32 Outline;
    public Vector2 Uv0;
    public Vector2 Uv1;

    public static Corner Between(in Corner from, in Corner to, float amount) => new()
    {
        Position = Vector4.Lerp(from.Position, to.Position, amount),
        Color = Color32.Lerp(from.Color, to.Color, amount),
        Outline = from.Outline,
        Uv0 = Vector2.Lerp(from.Uv0, to.Uv0, amount),
        Uv1 = Vector2.Lerp(from.Uv1, to.Uv1, amount),
    };
}
