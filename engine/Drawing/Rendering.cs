using Engine.Drawing;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Draws views of everything that has signed up to be seen. Without a surface all of it does nothing.</summary>
public static class Rendering
{
    /// <summary>Seconds that a picture is kept at most, so that no mistake can freeze the game.</summary>
    private const double LongestKept = 0.5;

    private static readonly List<IDrawable> Drawables = [];
    private static readonly DrawList List = new();
    private static readonly Mesh WholeScreen = CreateWholeScreen();
    private static double keptUntil;

    /// <summary>Leaves out frames that nobody looks at, as those of a covered window. Who asks a camera for a texture still gets it.</summary>
    public static bool SkipsScreen { get; set; }

    /// <summary>How many draw calls the last view took.</summary>
    public static int BatchCount => GraphicsCard.Current?.Batcher.BatchCount ?? 0;

    /// <summary>What all textures take on the graphics card, or in the game's own memory if the processor draws.</summary>
    public static long TextureBytes => GraphicsCard.Current?.TextureBytes ?? 0;

    /// <summary>Pictures from files that other threads are still drawing. They appear by themselves when they are done.</summary>
    public static int PicturesInFlight => Pictures.InFlight;

    /// <summary>Waits until every picture can be shown.</summary>
    public static void WaitForPictures() => Pictures.Wait();

    public static void Add(IDrawable drawable) => Drawables.Add(drawable);

    public static void Remove(IDrawable drawable) => Drawables.Remove(drawable);

    /// <summary>Leaves the last picture on the screen while one thing makes room for another, until the result is disposed.</summary>
    public static IDisposable KeepPicture()
    {
        var until = keptUntil = SkipsScreen ? 0 : Time.RealtimeSinceStartup + LongestKept;
        return Disposable.Create(() =>
        {
            if (keptUntil == until)
            {
                LetPictureGo();
            }
        });
    }

    /// <summary>The same for so many frames, in which things find their places.</summary>
    public static IDisposable KeepPicture(int frames) => Observable.Using(KeepPicture, _ => Observable.TimerFrames(frames)).Subscribe();

    /// <summary>Draws every camera, and then what lies over all of them, unless nobody could see it.</summary>
    public static void DrawFrame()
    {
        Pictures.Deliver();
        if (!SkipsScreen && GraphicsCard.Current is { } card && Surface.Current is { IsSeen: true } surface && Time.RealtimeSinceStartup >= keptUntil)
        {
            surface.HasNewPicture = true;
            card.ClearAround();
            Camera.RenderAll();
            Draw(View.Overlay);
        }
    }

    /// <summary>Draws the next frame anew, whoever wanted to keep the last one.</summary>
    internal static void LetPictureGo() => keptUntil = 0;

    /// <summary>Draws what a view sees, now.</summary>
    public static void Draw(View view)
    {
        if (GraphicsCard.Current is not { } card || (SkipsScreen && view.Target is null))
        {
            return;
        }

        for (var i = 0; i < Drawables.Count; i++)
        {
            try
            {
                Drawables[i].Draw(view, List);
            }
            catch (Exception exception)
            {
                // It would fail in every frame from now on; without it the others can still be seen.
                Log.Exception(exception, Drawables[i] as EngineObject);
                Drawables.RemoveAt(i--);
            }
        }

        List.Sort();
        var size = Open(card, view);
        card.Batcher.Draw(List, view.FromWorld * view.Projection, size);
        List.Clear();
    }

    /// <summary>Draws one mesh over what the view shows already, without sorting.</summary>
    public static void DrawNow(View view, Mesh mesh, Material material) => DrawNow(view, new(mesh, Matrix4x4.Identity) { Material = material });

    /// <summary>Draws a material over the whole view.</summary>
    public static void Fill(View view, Material material) => DrawNow(view, WholeScreen, material);

    internal static void DrawNow(View view, in DrawItem item)
    {
        if (GraphicsCard.Current is not { } card || item.Mesh.VertexCount == 0 || (SkipsScreen && view.Target is null))
        {
            return;
        }

        var size = Bind(card, view);
        card.Batcher.Begin(view.FromWorld * view.Projection, size);
        card.Batcher.Add(item);
        card.Batcher.Flush();
    }

    private static Vector2 Open(GraphicsCard card, View view)
    {
        var size = Bind(card, view);
        if (view.Clear == ClearFlags.Nothing)
        {
            return size;
        }

        var gl = card.Gl;
        var color = view.Background;
        if (view.Target is null)
        {
            // A texture is cleared whole: beside the view would stay what a larger one has drawn there.
            gl.Enable(EnableCap.ScissorTest);
        }

        gl.ColorMask(true, true, true, true);
        gl.DepthMask(true);
        gl.StencilMask(255);
        gl.ClearColor(color.R * color.A, color.G * color.A, color.B * color.A, color.A);
        var what = ClearBufferMask.DepthBufferBit | ClearBufferMask.StencilBufferBit;
        gl.Clear(view.Clear == ClearFlags.SolidColor ? what | ClearBufferMask.ColorBufferBit : what);
        gl.Disable(EnableCap.ScissorTest);
        return size;
    }

    /// <summary>Turns to the view's part of its target and tells how many pixels it has.</summary>
    private static Vector2 Bind(GraphicsCard card, View view)
    {
        var target = view.Target.Alive()?.FitFramebufferOn(card) ?? card.Screen;
        var x = target.X + (int)MathF.Round(view.Viewport.X * target.Width);
        var y = target.Y + (int)MathF.Round(view.Viewport.Y * target.Height);
        var width = (int)MathF.Round(view.Viewport.Width * target.Width);
        var height = (int)MathF.Round(view.Viewport.Height * target.Height);
        card.Gl.BindFramebuffer(FramebufferTarget.Framebuffer, target.Handle);
        card.Gl.Viewport(x, y, (uint)width, (uint)height);
        card.Gl.Scissor(x, y, (uint)width, (uint)height);
        return new(width, height);
    }

    private static Mesh CreateWholeScreen()
    {
        var mesh = new Mesh { Name = "Whole screen" };
        var white = new Color32(255, 255, 255);
        mesh.AddQuad(
            new(new(-1, -1, 1), white, new(0, 0)),
            new(new(-1, 1, 1), white, new(0, 1)),
            new(new(1, 1, 1), white, new(1, 1)),
            new(new(1, -1, 1), white, new(1, 0)));
        return mesh;
    }
}
