/*
 * Adds a level rectangle of one colour to a mesh at depth 0, its corners running from lower left
 * over upper left clockwise.
 */
namespace Solvane.Quorin.Features.Render;

internal static class MeshExtensions
{
    public static void AddQuad(this Mesh mesh, Rect place, Rect uv, Color32 color) => mesh.AddQuad(
        new(new(place.Min, 0), color, uv.Min),
        new(new(place.X, place.Max.Y, 0), color, new(uv.X, uv.Max.Y)),
        new(new(place.Max, 0), color, uv.Max),
        new(new(place.Max.X, place.Y, 0), color, new(uv.Max.X, uv.Y)));
}
