using Engine.Drawing;
using Engine.Platform;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>What the window and its desktop tell each other.</summary>
public sealed unsafe partial class Surface
{
    private const SDL_WindowFlags Gone = SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_HIDDEN;

    /// <summary>Desktops tell a window's new size before they tell that it comes from filling the screen.</summary>
    private const double TimeToSettle = 0.5;

    private readonly SDL_Cursor*[] pointers = new SDL_Cursor*[3];
    private PointerShape pointer;
    private (int X, int Y, int Caret) textPlace;
    private bool isKeptLit;
    private bool isCovered;
    private bool isCalling;
    private double? movedAt;

    /// <summary>False while nobody could see a new frame.</summary>
    internal bool IsSeen => !Loop.IsPaused && !isCovered;

    /// <summary>Shows the window above all others.</summary>
    public void BringToFront()
    {
        if ((SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) != 0)
        {
            SDL_RestoreWindow(window);
        }

        SDL_RaiseWindow(window);
    }

    /// <summary>Lets the window's entry in the taskbar call for a player who has turned to other windows.</summary>
    public void AskForAttention()
    {
        if (IsWindow && Device.IsPlayerAway && !isCalling)
        {
            isCalling = true;
            SDL_FlashWindow(window, SDL_FlashOperation.SDL_FLASH_UNTIL_FOCUSED);
        }
    }

    internal void SetIcon(PixelBlock picture)
    {
        // The desktop wants the highest row first.
        var image = SDL_CreateSurfaceFrom(picture.Width, picture.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, picture.Pixels.Start, picture.Width * sizeof(Color32));
        SDL_FlipSurface(image, SDL_FlipMode.SDL_FLIP_VERTICAL);
        SDL_SetWindowIcon(window, image);
        SDL_DestroySurface(image);
    }

    internal void SwitchFullScreen() => SDL_SetWindowFullscreen(window, (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) == 0);

    /// <summary>Takes notice that the window has appeared, vanished or been covered.</summary>
    internal void NoticeVisibility()
    {
        var flags = SDL_GetWindowFlags(window);
        isCovered = (flags & SDL_WindowFlags.SDL_WINDOW_OCCLUDED) != 0;
        Loop.SetPaused((flags & Gone) != 0);
        Rendering.LetPictureGo();
    }

    internal void NoticePlace() => movedAt = Time.RealtimeSinceStartup;

    /// <summary>Begins anew if need be, so that an input method takes nothing along from one field to the next.</summary>
    internal void BeginText()
    {
        SDL_StopTextInput(window);
        SDL_StartTextInput(window);
    }

    /// <summary>From the window's own coordinates, whose y points down, to pixels of the game.</summary>
    internal Vector2 ToGame(float x, float y)
    {
        var density = SDL_GetWindowPixelDensity(window);
        int height;
        SDL_GetWindowSizeInPixels(window, null, &height);
        return new(((x * density) - card.Screen.X) / Screen.PixelScale, (height - (y * density) - card.Screen.Y) / Screen.PixelScale);
    }

    /// <summary>The size of the window in its own coordinates.</summary>
    internal Vector2 WindowSize()
    {
        int width, height;
        SDL_GetWindowSize(window, &width, &height);
        return new(width, height);
    }

    private Vector2 ToWindow(Vector2 place)
    {
        var density = SDL_GetWindowPixelDensity(window);
        int height;
        SDL_GetWindowSizeInPixels(window, null, &height);
        return new(((place.X * Screen.PixelScale) + card.Screen.X) / density, (height - (place.Y * Screen.PixelScale) - card.Screen.Y) / density);
    }

    /// <summary>Passes on what the game has come to want of the desktop since the last frame.</summary>
    private void TellDesktop()
    {
        if (pointer != Input.PointerShape)
        {
            pointer = Input.PointerShape;
            SDL_SetCursor(CursorOf(pointer));
        }

        isCalling &= Device.IsPlayerAway;
        var isLit = Device.IsWatched && !Loop.IsPaused;
        if (isKeptLit != isLit)
        {
            isKeptLit = isLit;
            _ = isLit ? SDL_DisableScreenSaver() : SDL_EnableScreenSaver();
        }

        if (Input.IsTextWanted)
        {
            PlaceText(Input.TextPlace.Line, Input.TextPlace.Caret);
        }
        else if (!Input.IsAnyKeyHeld && SDL_TextInputActive(window))
        {
            // An input method that hears of a key's press but not of its release misses the first one of the next field.
            SDL_StopTextInput(window);
        }

        if (movedAt + TimeToSettle < Time.RealtimeSinceStartup)
        {
            RememberPlace();
        }
    }

    private void PlaceText(Rect line, float caret)
    {
        var corner = ToWindow(new(line.X, line.Y + line.Height));
        var scale = Screen.PixelScale / SDL_GetWindowPixelDensity(window);
        var area = new SDL_Rect { x = (int)corner.X, y = (int)corner.Y, w = (int)(line.Width * scale), h = (int)(line.Height * scale) };
        var place = (area.x, area.y, (int)(caret * scale));
        if (textPlace != place)
        {
            textPlace = place;
            SDL_SetTextInputArea(window, &area, place.Item3);
        }
    }

    private void RememberPlace()
    {
        if (movedAt is not null)
        {
            movedAt = null;
            WindowPlace.Remember(window);
        }
    }

    private SDL_Cursor* CursorOf(PointerShape shape)
    {
        ref var cursor = ref pointers[(int)shape];
        if (cursor is null)
        {
            cursor = SDL_CreateSystemCursor(shape switch
            {
                PointerShape.Hand => SDL_SystemCursor.SDL_SYSTEM_CURSOR_POINTER,
                PointerShape.Text => SDL_SystemCursor.SDL_SYSTEM_CURSOR_TEXT,
                _ => SDL_SystemCursor.SDL_SYSTEM_CURSOR_DEFAULT,
            });
        }

        return cursor;
    }
}
