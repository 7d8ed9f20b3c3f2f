using Engine.Drawing;
using Engine.Platform;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>What the game is drawn on: a window, or memory with the same picture. One at a time, on the thread that opened it.</summary>
public sealed unsafe partial class Surface : IDisposable
{
    private readonly SDL_Window* window;
    private readonly SDL_GLContextState* context;
    private readonly GraphicsCard card;

    private Surface(SDL_Window* window, bool isWindow, float scale)
    {
        this.window = window;
        IsWindow = isWindow;
        context = SDL_GL_CreateContext(window);
        if (context is null)
        {
            throw new SurfaceException($"The graphics driver offers no OpenGL 3.3: {SDL_GetError()}");
        }

        card = new(name => SDL_GL_GetProcAddress(name));
        Current = this;
        Events = new(this);
        if (isWindow)
        {
            Log.Info($"Drawing with {card.Name}");
            SDL_GL_SetSwapInterval(1);
            FitWindow();
            Application.Quitting += RememberPlace;
        }
        else
        {
            card.Screen = CreateMemory(scale);
            Screen.PixelScale = scale;
        }

        Pictures.Refresh();
    }

    /// <summary>The open surface; null when the game runs without a picture.</summary>
    public static Surface? Current { get; private set; }

    public bool IsWindow { get; }

    /// <summary>Whether anything was drawn since the last frame was shown.</summary>
    internal bool HasNewPicture { get; set; }

    internal EventReader Events { get; }

    /// <summary>Opens a window where the player has left the last one, or at first one that fits the desktop. The icon is the path of a drawing among the resources.</summary>
    public static Surface OpenWindow(string title, string? icon = null)
    {
        SDL_SetAppMetadata(title, Application.Version, Application.Name);
        Start(isWindow: true);

        // A maximised window would lose its size to the smallest one if that were set in the open, and some desktops end the program for it.
        const SDL_WindowFlags flags = SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY
            | SDL_WindowFlags.SDL_WINDOW_HIDDEN;
        var window = Existing(WindowPlace.Open(title, flags));
        var (width, height) = WindowPlace.SmallestSize();
        SDL_SetWindowMinimumSize(window, width, height);
        if (icon is not null && Resources.Folder.Find(icon, ".svg") is { } file)
        {
            WindowIcon.Show(file);
        }

        SDL_ShowWindow(window);
        return new(window, isWindow: true, scale: 1);
    }

    /// <summary>Opens a picture in memory with this many real pixels for each pixel of the game. It needs no display.</summary>
    public static Surface OpenOffscreen(float scale = 1)
    {
        Start(isWindow: false);
        return new(Existing(SDL_CreateWindow("", 16, 16, SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_HIDDEN)), isWindow: false, scale);
    }

    /// <summary>Takes in what the player and the desktop did. Call it before each frame.</summary>
    public void ReadEvents()
    {
        Events.Read();
        if (IsWindow)
        {
            TellDesktop();
        }
    }

    /// <summary>Shows the finished frame.</summary>
    public void Present()
    {
        card.DeleteForgotten();
        if (IsWindow)
        {
            if (HasNewPicture)
            {
                HasNewPicture = false;
                SDL_GL_SwapWindow(window);
            }
        }
        else
        {
            // Nothing waits for a hidden picture; unfinished frames would pile up in memory.
            card.Finish();
        }
    }

    /// <summary>The real pixels of the game's picture, the lowest row first.</summary>
    public Color32[] ReadPixels(out int width, out int height)
    {
        (width, height) = (card.Screen.Width, card.Screen.Height);
        return card.Read(card.Screen);
    }

    /// <summary>Writes the picture as a PNG file. Call it after drawing and before <see cref="Present"/>.</summary>
    public void SavePicture(string path)
    {
        var pixels = ReadPixels(out var width, out var height);
        File.WriteAllBytes(path, Png.Encode(pixels, width, height));
    }

    public void Dispose()
    {
        if (Current != this)
        {
            return;
        }

        Current = null;
        card.Dispose();
        SDL_GL_DestroyContext(context);
        SDL_DestroyWindow(window);
        Screen.PixelScale = 1;
    }

    /// <summary>Sleeps more exactly than a thread can by itself.</summary>
    internal static void Wait(TimeSpan time) => SDL_DelayPrecise((ulong)time.TotalNanoseconds);

    /// <summary>Places the game's picture in the middle of the window, as large as fits.</summary>
    internal void FitWindow()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        if (width <= 0 || height <= 0)
        {
            return;
        }

        var scale = Math.Min(width / (float)Screen.Width, height / (float)Screen.Height);
        var (inner, outer) = ((int)MathF.Round(Screen.Width * scale), (int)MathF.Round(Screen.Height * scale));
        card.Screen = new(0, (width - inner) / 2, (height - outer) / 2, inner, outer);
        Rendering.LetPictureGo();
        if (Screen.PixelScale != scale)
        {
            Screen.PixelScale = scale;
            Pictures.Refresh();
        }
    }

    private static void Start(bool isWindow)
    {
        if (Current is not null)
        {
            throw new InvalidOperationException("A surface is open already.");
        }

        NativeHeap.Arrange();
        SDL_SetHint("SDL_IME_IMPLEMENTED_UI", "composition");
        SDL_SetHint("SDL_TOUCH_MOUSE_EVENTS", "0");
        SDL_SetHint("SDL_PEN_TOUCH_EVENTS", "0");

        // Who comes back from another window presses what they click on, as everywhere.
        SDL_SetHint("SDL_MOUSE_FOCUS_CLICKTHROUGH", "1");
        SDL_SetHint("SDL_VIDEO_ALLOW_SCREENSAVER", "1");

        // Other systems can't draw without a display; a hidden window does as well there.
        SDL_SetHint("SDL_VIDEO_DRIVER", !isWindow && OperatingSystem.IsLinux() ? "offscreen" : "");
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO))
        {
            throw new SurfaceException($"There is no display to open a window on: {SDL_GetError()}");
        }

        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 24);
    }

    private static SDL_Window* Existing(SDL_Window* created) =>
        created is not null ? created : throw new SurfaceException($"No window could be opened: {SDL_GetError()}");

    private Framebuffer CreateMemory(float scale)
    {
        var (width, height) = ((int)MathF.Round(Screen.Width * scale), (int)MathF.Round(Screen.Height * scale));
        var texture = card.CreateTexture();
        card.AllocateEmpty(texture, width, height);
        return card.CreateFramebuffer(texture, width, height);
    }
}
