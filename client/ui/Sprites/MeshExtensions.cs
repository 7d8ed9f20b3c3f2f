namespace Solvane.Quorin.Features.Render;

internal static class MeshExtensions
{
    public static void AddQuad(this Mesh mesh, Rect place, Rect uv, Color32 color, float z = 0) => mesh.AddQuad(
        new(new(place.Min, z), color, uv.Min),
        new(new(place.X, place.Max.Y, z), color, new(uv.X, uv.Max.Y)),
        new(new(place.Max, z), color, uv.Max),
        new(new(place.Max.X, place.Y, z), color, new(uv.Max.X, uv.Y)));
}
