using SDL;
using static SDL.SDL3;

namespace Engine.Platform;

/// <summary>Where a window opens, in the desktop's coordinates: as the player has left it in the last run, if that still fits a screen.</summary>
internal static unsafe class WindowPlace
{
    private const string X = "Window.X";
    private const string Y = "Window.Y";
    private const string Width = "Window.Width";
    private const string Height = "Window.Height";
    private const string State = "Window.State";
    private const SDL_WindowFlags Filling = SDL_WindowFlags.SDL_WINDOW_MAXIMIZED | SDL_WindowFlags.SDL_WINDOW_FULLSCREEN;

    /// <summary>So much of its title bar must be on a screen for a hand to find it.</summary>
    private const int Handle = 100;

    /// <summary>Some desktops tell a program nowhere where its windows are, and let it choose no place.</summary>
    private static bool HasPosition => SDL_GetCurrentVideoDriver() != "wayland";

    public static SDL_Window* Open(string title, SDL_WindowFlags flags)
    {
        var properties = SDL_CreateProperties();
        SDL_SetStringProperty(properties, SDL_PROP_WINDOW_CREATE_TITLE_STRING, title);
        var last = new SDL_Rect { x = Preferences.GetInt(X), y = Preferences.GetInt(Y), w = Preferences.GetInt(Width), h = Preferences.GetInt(Height) };
        var isKept = IsOnScreen(last);
        if (isKept)
        {
            flags |= (SDL_WindowFlags)Preferences.GetInt(State) & Filling;
            if (HasPosition && Preferences.Has(X))
            {
                SDL_SetNumberProperty(properties, SDL_PROP_WINDOW_CREATE_X_NUMBER, last.x);
                SDL_SetNumberProperty(properties, SDL_PROP_WINDOW_CREATE_Y_NUMBER, last.y);
            }
        }
        else
        {
            (last.w, last.h) = LargestSize(SDL_GetPrimaryDisplay());
        }

        SDL_SetNumberProperty(properties, SDL_PROP_WINDOW_CREATE_WIDTH_NUMBER, last.w);
        SDL_SetNumberProperty(properties, SDL_PROP_WINDOW_CREATE_HEIGHT_NUMBER, last.h);
        SDL_SetNumberProperty(properties, SDL_PROP_WINDOW_CREATE_FLAGS_NUMBER, (long)flags);
        var window = SDL_CreateWindowWithProperties(properties);
        SDL_DestroyProperties(properties);
        if (window is not null && (flags & Filling) == 0)
        {
            MakeRoomForFrame(window, isKept ? last : null);
        }

        return window;
    }

    /// <summary>Half the picture, or less if only that fits one of the screens.</summary>
    public static (int Width, int Height) SmallestSize()
    {
        var (width, height) = (Screen.Width / 2, Screen.Height / 2);
        using var displays = SDL_GetDisplays();
        for (var i = 0; i < displays?.Count; i++)
        {
            var room = LargestSize(displays[i]);
            (width, height) = (Math.Min(width, room.Width), Math.Min(height, room.Height));
        }

        return (width, height);
    }

    /// <summary>Keeps the place for the next run. A window that fills the screen also keeps the one that it had before.</summary>
    public static void Remember(SDL_Window* window)
    {
        var flags = SDL_GetWindowFlags(window);
        if ((flags & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) != 0)
        {
            return;
        }

        Preferences.SetInt(State, (int)(flags & Filling));
        if ((flags & Filling) != 0)
        {
            return;
        }

        int x, y, width, height;
        SDL_GetWindowSize(window, &width, &height);
        Preferences.SetInt(Width, width);
        Preferences.SetInt(Height, height);
        if (HasPosition && SDL_GetWindowPosition(window, &x, &y))
        {
            Preferences.SetInt(X, x);
            Preferences.SetInt(Y, y);
        }
    }

    /// <summary>Windows places a window as if it had no frame. Other desktops see to that themselves, and tell no frame before the window is shown.</summary>
    /// <param name="kept">A place that the player has chosen. It only changes if the frame no longer fits there, which can be larger than in the last run.</param>
    private static void MakeRoomForFrame(SDL_Window* window, SDL_Rect? kept)
    {
        int top, left, bottom, right;
        SDL_Rect room;
        var display = SDL_GetPrimaryDisplay();
        if (SDL_GetWindowBordersSize(window, &top, &left, &bottom, &right) && top > 0 && SDL_GetDisplayUsableBounds(display, &room)
            && !(kept is { } place && IsOnScreen(place with { y = place.y - top, h = place.h + top + bottom })))
        {
            var (width, height) = LargestSize(display, top + bottom);
            SDL_SetWindowSize(window, width, height);
            SDL_SetWindowPosition(window, room.x + ((room.w - width) / 2), room.y + top + ((room.h - top - height - bottom) / 2));
        }
    }

    private static bool IsOnScreen(SDL_Rect place)
    {
        using var displays = SDL_GetDisplays();
        var top = place with { h = 1 };
        for (var i = 0; i < displays?.Count; i++)
        {
            SDL_Rect room, seen;
            if (SDL_GetDisplayUsableBounds(displays[i], &room) && place.w <= room.w && place.h <= room.h && place.h > 0
                && (!HasPosition || (SDL_GetRectIntersection(&top, &room, &seen) && seen.w >= Handle)))
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>The largest size at which the whole picture and the window's frame fit the screen.</summary>
    private static (int Width, int Height) LargestSize(SDL_DisplayID display, int frameHeight = 32)
    {
        SDL_Rect whole, room;
        if (!SDL_GetDisplayBounds(display, &whole) || !SDL_GetDisplayUsableBounds(display, &room))
        {
            return (Screen.Width, Screen.Height);
        }

        // A desktop that seems to have no bars may only keep them to itself.
        var height = room.h == whole.h ? room.h * 9 / 10 : room.h;
        var scale = Math.Min(room.w / (float)Screen.Width, (height - frameHeight) / (float)Screen.Height);
        return ((int)(Screen.Width * scale), (int)(Screen.Height * scale));
    }
}
