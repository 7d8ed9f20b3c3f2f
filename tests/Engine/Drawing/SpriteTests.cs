using System.Numerics;
using System.Runtime.CompilerServices;
using System.Text;
using Engine.Drawing;

namespace Engine.Tests.Drawing;

public class SpriteTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("sprites").FullName;
    private readonly List<Sprite> loaded = [];

    [Fact]
    public void A_drawing_tells_its_size_slices_and_joints_at_once()
    {
        var panel = Load(Write("panel.svg", """
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 60" data-slice="10 20 30 5"><rect width="100" height="60" fill="red"/></svg>
            """));
        var arm = Load(Write("figure.svg", """
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 400 500"><g stroke="none">
            <g id="arm" data-pivot="110 220"><rect x="100" y="200" width="40" height="80"/><rect id="hand" data-pivot="5 5" width="10" height="400"/></g></g></svg>
            """), "arm");

        Assert.Equal((new Vector2(100, 60), new Vector4(10, 5, 30, 20)), (panel.Size, panel.Border));
        Assert.Equal((new Vector2(40, 80), new Vector2(0.25f, 0.75f)), (arm.Size, arm.Pivot));
    }

    [Fact]
    public void Pictures_share_a_texture_and_keep_their_place_at_every_scale()
    {
        var red = Load(Write("red.svg", Filled("red")));
        var green = Load(Write("green.svg", Filled("lime")));
        var place = green.UvRect;
        Assert.Same(red.Texture, green.Texture);

        foreach (var scale in new[] { 1f, 1.5f, 0.8f })
        {
            using var canvas = new Canvas(scale).Add(ItemOf(green, new(8, 8))).Add(ItemOf(red, new(48, 8))).Render();
            Assert.True(green.IsReady);
            Assert.Equal(place, green.UvRect);
            Assert.Equal(Canvas.Green, canvas.At((int)(9 * scale) + 1, (int)(9 * scale) + 1));
            Assert.Equal(Canvas.Green, canvas.At((int)(38 * scale), (int)(38 * scale)));
            Assert.Equal(Canvas.Red, canvas.At((int)(60 * scale), (int)(20 * scale)));
        }
    }

    [Fact]
    public void A_picture_can_use_what_stands_in_a_drawing_of_the_game_but_in_no_other_file()
    {
        Write("secret.svg", """<svg xmlns="http://www.w3.org/2000/svg"><rect id="bare" x="180" y="110" width="32" height="32" fill="lime"/></svg>""");
        var outside = Path.GetRelativePath(Resources.Folder.Root, Path.Combine(folder, "secret"));
        var (portrait, thief) = (Load(Write("portrait.svg", Using("Figures/Faces"))), Load(Write("thief.svg", Using(outside))));
        var group = Load(Write("group.svg", Using("Enemies/LanternThief Figures/Faces", "Faces-bare")));

        var fetched = Texture.FromEncoded(Encoding.UTF8.GetBytes(Using("Figures/Faces")));

        using var canvas = new Canvas().Add(ItemOf(portrait, new(0, 0))).Add(ItemOf(thief, new(48, 0))).Add(ItemOf(group, new(0, 64)))
            .Add(Canvas.Box(new(0, 32, 32, 32), new(255, 255, 255)) with { Texture = fetched }).Render();

        Assert.Equal(new(255, 220, 192), canvas.At(8, 16));
        Assert.Equal(canvas.At(8, 16), canvas.At(8, 48));
        Assert.Equal(canvas.At(8, 16), canvas.At(8, 80));
        Assert.NotEqual(Canvas.Green, canvas.At(56, 16));

        static string Using(string drawings, string part = "bare") => $"""
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 32 32" data-from="{drawings}"><rect width="32" height="32" fill="red"/><use href="#{part}" transform="translate(-180 -110)"/></svg>
            """;
    }

    [Fact]
    public void Sprites_that_are_drawn_at_once_can_be_brought_onto_one_texture()
    {
        var wide = Load(Write("wide.svg", """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 600 16"><rect width="600" height="16" fill="red"/></svg>"""));
        var small = Load(Write("small.svg", Filled("lime")));
        Assert.NotSame(wide.Texture, small.Texture);

        var together = Sprite.OnOneTexture([wide, small]);
        loaded.AddRange(together);
        using var canvas = new Canvas().Add(ItemOf(together[0], new(0, 0))).Add(ItemOf(together[1], new(8, 32))).Render();

        Assert.Same(together[0].Texture, together[1].Texture);
        Assert.Equal((wide.Size, "small"), (together[0].Size, together[1].Name));
        Assert.Equal((Canvas.Red, Canvas.Green), (canvas.At(4, 4), canvas.At(12, 40)));
        Assert.Same(together, Sprite.OnOneTexture(together));
    }

    [Theory]
    [InlineData(0.1f)]
    [InlineData(0.35f)]
    [InlineData(0.6f)]
    [InlineData(0.83f)]
    [InlineData(1.3f)]
    public void Neighbours_on_a_texture_keep_their_edges_in_every_window(float scale)
    {
        using var canvas = new Canvas(scale);
        for (var size = 1; size <= 16; size++)
        {
            var sheet = new PictureSheet();
            Picture[] pair = [new("left", new StandIn(new(size))), new("right", new StandIn(new(size)))];
            Assert.All(pair, picture => Assert.True(sheet.TryPlace(picture)));

            using var block = pair[0].Render(sheet.Scale);

            Assert.InRange(block.Width, 1, (pair[1].Place.X - pair[0].Place.X) * sheet.Scale);
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(0.625f)]
    [InlineData(1.3f)]
    public void A_large_picture_of_any_size_is_shown_at_every_scale(float scale)
    {
        var sky = Load(Write("sky.svg", """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 599 313"><rect width="599" height="313" fill="red"/></svg>"""));
        using var canvas = new Canvas(scale).Add(ItemOf(sky, new(0, 0))).Render();

        Assert.Equal(Canvas.Red, canvas.At((int)(300 * scale), (int)(150 * scale)));
    }

    [Fact]
    public void Pictures_in_memory_are_shown_like_files()
    {
        var drawing = Texture.FromEncoded(Encoding.UTF8.GetBytes(Filled("lime")));
        var photo = Texture.FromEncoded(Canvas.Pixels(2, Canvas.Red, Canvas.Red).EncodePng());
        using var canvas = new Canvas().Add(Canvas.Box(new(0, 0, 8, 8), new(255, 255, 255)) with { Texture = drawing })
            .Add(Canvas.Box(new(8, 0, 8, 8), new(255, 255, 255)) with { Texture = photo }).Render();

        Assert.Equal((32, 2), (drawing.Width, photo.Width));
        Assert.Equal((Canvas.Green, Canvas.Red), (canvas.At(4, 4), canvas.At(12, 4)));
        Assert.Throws<InvalidDataException>(() => Texture.FromEncoded([1, 2, 3]));
        Assert.Throws<InvalidDataException>(() => Texture.FromEncoded("<svg"u8.ToArray()));
    }

    [Fact]
    public void A_picture_is_drawn_for_the_size_that_it_is_shown_at_and_for_another_once_it_stays()
    {
        var halves = Load(Write("halves.svg", "<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 16 16'><rect width='8' height='16' fill='red'/><rect x='8' width='8' height='16' fill='lime'/></svg>"));
        Loop.Step(0.01f);
        using var canvas = new Canvas().Add(ItemOf(halves, default) with { World = Matrix4x4.CreateScale(4) }).Render();
        Assert.Equal((Canvas.Red, Canvas.Green), (canvas.At(31, 30), canvas.At(32, 30)));

        canvas.Add(ItemOf(halves, default) with { World = Matrix4x4.CreateScale(6) * Matrix4x4.CreateTranslation(100, 0, 0) }).Render();
        Assert.NotEqual((Canvas.Red, Canvas.Green), (canvas.At(147, 30), canvas.At(148, 30)));
        for (var frame = 0; frame < 8; frame++)
        {
            Loop.Step(0.01f);
            canvas.Render();
        }

        Assert.Equal((Canvas.Red, Canvas.Green), (canvas.At(147, 30), canvas.At(148, 30)));
    }

    [Fact]
    public void A_picture_behind_everything_is_as_sharp_as_the_screen()
    {
        var sky = Load(Write("sky.svg", Filled("red", size: 600))).Texture;
        var wall = new Mesh();
        wall.AddQuad(Corner(-1, -1), Corner(-1, 1), Corner(1, 1), Corner(1, -1));
        using var canvas = new Canvas().Add(new(wall, Matrix4x4.Identity) { Material = new(Shader.Find("Talmet/Solvane/FillBgTexture")!) { MainTexture = sky } }).Render();

        Assert.InRange(((PictureSheet)sky).Scale, 1, 2);

        static Vertex Corner(int x, int y) => new(new(x, y, 0), Color.White, new((x + 1) / 2, (y + 1) / 2));
    }

    [Fact]
    public void The_texture_of_a_large_picture_is_no_larger_than_it_is_shown()
    {
        var large = Load(Write("large.svg", Filled("red", size: 600)));
        using var canvas = new Canvas();
        Assert.Equal(0.5f, ScaleShownAt(0.5f));
        Assert.Equal(0.75f, ScaleShownAt(0.75f));
        Assert.Equal(0.75f, ScaleShownAt(0.25f));

        float ScaleShownAt(float size)
        {
            canvas.Add(ItemOf(large, default) with { World = Matrix4x4.CreateScale(size) });
            for (var frame = 0; frame < 8; frame++)
            {
                Loop.Step(0.01f);
                canvas.Render();
            }

            Assert.Equal(Canvas.Red, canvas.At(4, 4));
            return ((PictureSheet)large.Texture).Scale;
        }
    }

    [Fact]
    public void A_picture_destroyed_on_its_way_keeps_no_other_waiting()
    {
        using var canvas = new Canvas();
        var (first, second) = (Load(Write("first.svg", Filled("red"))), Load(Write("second.svg", Filled("lime"))));
        EngineObject.DestroyImmediate(first);
        Assert.False(second.IsReady);

        canvas.Add(ItemOf(second, default)).Render();

        Assert.True(second.IsReady);
        Assert.Equal(Canvas.Green, canvas.At(10, 10));
    }

    [Fact]
    public void While_nobody_looks_only_those_pictures_are_drawn_that_something_needs()
    {
        using var canvas = new Canvas();
        Rendering.SkipsScreen = true;
        var (shown, awaited, idle) = (Load(Write("shown.svg", Filled("lime"))), Load(Write("awaited.svg", Filled("red"))), Load(Write("idle.svg", Filled("blue"))));
        Assert.Equal(0, Rendering.PicturesInFlight);
        Assert.False(awaited.IsReady);
        Rendering.SkipsScreen = false;

        canvas.Add(ItemOf(shown, default)).Render();

        Assert.Equal(Canvas.Green, canvas.At(10, 10));
        Assert.True(awaited.IsReady);
        Assert.False(idle.IsReady);
    }

    [Fact]
    public void Whoever_waits_for_pictures_on_a_new_surface_gets_those_of_the_last_one()
    {
        var (small, large) = (Load(Write("small.svg", Filled("red"))), Texture.FromFile(Write("large.svg", Filled("lime"))));
        for (var surface = 0; surface < 2; surface++)
        {
            using var canvas = new Canvas();
            Assert.Equal((false, false), (small.IsReady, large.IsReady));
            Rendering.WaitForPictures();
            Assert.Equal((true, true), (small.IsReady, large.IsReady));
        }

        EngineObject.DestroyImmediate(large);
    }

    [Fact]
    public void A_drawing_stands_upright()
    {
        var sprite = Load(Write("flag.svg", """
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 32 32"><rect width="32" height="32" fill="red"/><rect width="16" height="16" fill="blue"/></svg>
            """));
        using var canvas = new Canvas().Add(ItemOf(sprite, default)).Render();

        Assert.Equal((Canvas.Blue, Canvas.Red, Canvas.Red), (canvas.At(4, 28), canvas.At(28, 28), canvas.At(4, 4)));
    }

    [Fact]
    public void A_broken_picture_is_named_once_and_replaced()
    {
        using var messages = new LoggedTexts();
        foreach (var path in new[] { Write("torn.svg", "<svg"), Write("torn.png", "no picture"), Path.Combine(folder, "gone.svg") })
        {
            Assert.True(Load(path).Size.X > 0);
            Assert.Contains(path, Assert.Single(messages), StringComparison.Ordinal);
            messages.Clear();
        }
    }

    [Theory]
    [InlineData("0 0 0 0")]
    [InlineData("0 0 -5 7")]
    [InlineData("0 0 1000000 1000000")]
    public void A_picture_of_an_impossible_size_is_replaced_and_keeps_nobody_waiting(string viewBox)
    {
        using var canvas = new Canvas();
        var sprite = Load(Write("endless.svg", $"<svg xmlns='http://www.w3.org/2000/svg' viewBox='{viewBox}'><rect width='9' height='9'/></svg>"));
        canvas.Add(ItemOf(sprite, default)).Render();

        Assert.Equal(new Vector2(64), sprite.Size);
    }

    [Fact]
    public void A_picture_that_has_no_room_in_memory_keeps_nobody_waiting()
    {
        using var canvas = new Canvas();
        using var failures = new LoggedTexts();
        Pictures.Load(new("sky", new StandIn(new(60_000))));

        Assert.True(Player.Play(static () => Rendering.PicturesInFlight + InFlight.Count == 0));
        Assert.Contains("sky", failures[^1], StringComparison.Ordinal);
    }

    [Fact]
    public void A_destroyed_sprite_gives_its_place_to_the_next()
    {
        var first = Load(Write("first.svg", Filled("red")));
        var place = (first.Texture, first.Rect);
        _ = Load(Write("keeper.svg", Filled("red")));
        EngineObject.DestroyImmediate(first);

        var second = Load(Write("second.svg", Filled("lime")));

        Assert.Equal(place, (second.Texture, second.Rect));
    }

    [Fact]
    public void Nobody_sees_an_old_picture_in_the_place_of_one_that_is_still_to_come()
    {
        using var canvas = new Canvas();
        var old = Load(Write("old.svg", Filled("red")));
        _ = Load(Write("keeper.svg", Filled("red")));
        Assert.Equal(Canvas.Red, canvas.Add(ItemOf(old, default)).Render().At(10, 10));
        EngineObject.DestroyImmediate(old);

        canvas.Add(ItemOf(Load(Write("new.svg", Filled("lime"))), new(100, 0)));

        Assert.NotEqual(Canvas.Red, canvas.RenderAtOnce().At(110, 10));
    }

    [Fact]
    public void A_picture_that_nobody_refers_to_leaves_memory()
    {
        using var canvas = new Canvas();
        var (small, place) = LoadForAMoment(Write("small.svg", Filled("red")));
        var (large, _) = LoadForAMoment(Write("large.svg", Filled("red", size: 600)));
        canvas.Render();

        // The thread that has painted them may hold them a moment longer.
        Assert.True(SpinWait.SpinUntil(() => AreGone(small, large), TimeSpan.FromMinutes(2)));
        Assert.Equal(place, Load(Write("next.svg", Filled("lime"))).Rect);
    }

    [Fact]
    public void All_art_and_materials_of_the_game_can_be_read()
    {
        using var canvas = new Canvas();
        using var failures = new LoggedTexts();
        foreach (var path in Resources.Folder.PathsFor(typeof(Sprite)))
        {
            Assert.NotNull(Resources.Load<Sprite>(path));
        }

        foreach (var path in Resources.Folder.PathsFor(typeof(Material)).Where(path => path.StartsWith("Materials/", StringComparison.Ordinal)))
        {
            Assert.NotNull(Resources.Load<Material>(path));
        }

        canvas.Render();
        Assert.Empty(failures);
    }

    [Fact]
    public void A_figure_that_is_drawn_small_shows_the_average_of_its_fine_lines()
    {
        var stripes = string.Concat(Enumerable.Range(0, 32).Select(static line => $"<rect x='{line * 8}' width='2' height='256' fill='white'/>"));
        var path = Write("Base.svg", $"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 256 256' data-sheet='a'><g id='all' data-sheet='a' data-box='0 0 256 256'>{stripes}</g></svg>");

        using var canvas = new Canvas().Add(Canvas.Box(new(0, 0, 17, 17), new(255, 255, 255)) with { Texture = Texture.FromFile(path) }).Render();

        Assert.All(Enumerable.Range(4, 8), x => Assert.InRange(canvas.At(x, 8).R, 45, 85));
    }

    [Fact]
    public void A_part_of_a_drawing_that_has_changed_is_read_anew()
    {
        static string Drawing(int width) => $"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 99 99'><g id='arm' data-box='0 0 {width} 8'><rect width='8' height='8'/></g></svg>";
        var path = Write("figure.svg", Drawing(8));
        Assert.Equal(8, Load(path, "arm").Size.X);

        File.WriteAllText(path, Drawing(16));
        File.SetLastWriteTimeUtc(path, DateTime.UtcNow.AddMinutes(1));

        Assert.Equal(16, Load(path, "arm").Size.X);
    }

    [Fact]
    public void A_large_picture_keeps_its_texture_for_another_size_only_while_it_is_shown_so()
    {
        using var canvas = new Canvas();
        var picture = ((PictureSheet)Load(Write("large.svg", Filled("red", 600))).Texture).Pictures[0];
        Picture? larger = null;
        Assert.True(Player.Play(() => (larger = picture.SizedTo(1.5f)) is not null));

        Player.Play(20);
        Assert.True(larger!.Texture.IsAlive);
        Player.Play(20);
        Assert.False(larger.Texture.IsAlive);
    }

    [Fact]
    public void Warming_up_the_shaders_leaves_no_mark_and_no_error()
    {
        using var canvas = new Canvas().Add(Canvas.Box(new(0, 0, 8, 8), Canvas.Red)).Render();
        var before = Surface.Current!.ReadPixels(out _, out _);

        var warmUp = (Routine)Shader.WarmUpAll();

        Assert.True(Player.Play(() => warmUp.IsOver));
        Assert.Null(warmUp.Error);
        Assert.True(before.AsSpan().SequenceEqual(Surface.Current.ReadPixels(out _, out _)));
    }

    [Fact]
    public void Changing_a_copy_of_a_material_leaves_the_others_alone()
    {
        var shared = new Material(Shader.Default) { Color = Color.Parse("#FF0000") };
        var first = new SceneObject("first").AddComponent<SpriteRenderer>();
        var second = new SceneObject("second").AddComponent<SpriteRenderer>();
        first.SharedMaterial = second.SharedMaterial = shared;

        first.Material.Color = Color.Parse("#00FF00");

        Assert.Equal(Color.Parse("#FF0000"), second.SharedMaterial.Color);
        Assert.Same(first.Material, first.SharedMaterial);
        EngineObject.DestroyImmediate(first.SceneObject);
        EngineObject.DestroyImmediate(second.SceneObject);
    }

    public void Dispose()
    {
        loaded.ForEach(EngineObject.DestroyImmediate);
        Directory.Delete(folder, true);
    }

    private static string Filled(string color, int size = 32) =>
        $"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 {size} {size}'><rect width='{size}' height='{size}' fill='{color}'/></svg>";

    private static bool AreGone(params WeakReference[] pictures)
    {
        GC.Collect();
        GC.WaitForPendingFinalizers();
        return Array.TrueForAll(pictures, static picture => !picture.IsAlive);
    }

    /// <summary>The texture of a large picture, which is its own, or the sprite of one that shares its texture.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static (WeakReference Picture, Rect Place) LoadForAMoment(string path)
    {
        var sprite = Sprite.FromFile(path);
        return (new(sprite.Size.X > 512 ? sprite.Texture : sprite), sprite.Rect);
    }

    private static DrawItem ItemOf(Sprite sprite, Vector2 place)
    {
        var item = Canvas.Box(new(place.X, place.Y, sprite.Size.X, sprite.Size.Y), new(255, 255, 255)) with { Texture = sprite.Texture };
        for (var i = 0; i < 4; i++)
        {
            item.Mesh.Vertices[i].Uv0 = sprite.Uv[i];
        }

        return item;
    }

    private Sprite Load(string path, string? part = null)
    {
        loaded.Add(Sprite.FromFile(path, part));
        return loaded[^1];
    }

    private string Write(string name, string text)
    {
        var path = Path.Combine(folder, name);
        File.WriteAllText(path, text);
        return path;
    }
}
