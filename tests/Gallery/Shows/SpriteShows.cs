using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Features.Mesh2D;
using Solvane.Quorin.Features.Render;
using static Gallery.Stage;

namespace Gallery.Shows;

/// <summary>Masks, numbers, scrolling pictures and stretched sprites in the world.</summary>
internal static class SpriteShows
{
    [Show("Sprites/All", 0.1f, 1)]
    private static void Begin()
    {
        OpenWorld(5.68f);
        var masked = Create<SpriteRenderer>(new(-1.6f, 4));
        masked.Sprite = Resources.Load<Sprite>("Backgrounds/TownLanternStreet");
        masked.Transform.LocalScale = new(0.35f);
        masked.SceneObject.AddComponent<AlphaMaskSprite>().maskSprite = Resources.Load<Sprite>("Ui/RoundButton");

        AddNumber(1024, new(1.5f, 4));
        AddMesh(BasicMesh2D.MeshType.Sliced, BasicMesh2D.FlipType.Nothing, new(-1.6f, 1.6f));
        AddMesh(BasicMesh2D.MeshType.Tiled, BasicMesh2D.FlipType.Horizontal, new(1.6f, 1.6f));

        var scroll = Create<UVScrollSprite>(new(0, -2.6f));
        scroll.Renderer.SharedMaterial = new(Shader.Find("Unlit/Transparent")!);
        scroll.Sprite = Resources.Load<Sprite>("Backgrounds/BattleTerraceFar");
        (scroll.Width, scroll.Height, scroll.UVRange) = (6, 4.5f, 0.6f);
        After(0.5f, () => scroll.UVCenter += 0.4f);
    }

    private static void AddNumber(int number, Vector2 place)
    {
        var style = new SceneObject("style").AddComponent<BattleImageNumber>();
        style.NumberSprites = [.. Enumerable.Range(0, 10).Select(digit => Resources.Load<Sprite>($"Digits/Digits#damage-{digit}")!)];
        var shown = Create<ImageNumberSprite>(place);
        shown.GetComponent<MeshRenderer>()!.SharedMaterial = new(Shader.Find("Sprites/Default")!);
        (shown.Sprites, shown.Color, shown.Number) = (style, Color.White, number);
    }

    private static void AddMesh(BasicMesh2D.MeshType type, BasicMesh2D.FlipType flip, Vector2 place)
    {
        var mesh = Create<BasicMesh2D>(place);
        (mesh.meshType, mesh.Flip, mesh.IsWorldSpace) = (type, flip, true);
        mesh.Sprite = Resources.Load<Sprite>("Ui/Panel");
        mesh.SetSize(260, 200, buildMesh: true);
    }

    private static T Create<T>(Vector2 place)
        where T : Component
    {
        var shown = new SceneObject(typeof(T).Name).AddComponent<T>();
        shown.Transform.Position = new(place, 0);
        return shown;
    }
}
