/*
 * Empties SDL's event queue and passes on what matters to the game. Read polls, Take sorts by
 * type, and the Take methods below it change the surface or queue input, which takes effect only
 * when Input.BeginFrame fetches it. Watch is a second way in: SDL calls it while an event is being
 * announced, even when polling doesn't return, and it keeps the game playing through
 * PlayWhileHeld. Both ways share readingSince, which tells whether a reading is under way and for
 * how long.
 */
using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine.Platform;

/// <summary>Translates what the desktop reports into input and notices of the game.</summary>
internal sealed unsafe class EventReader
{
    /// <summary>Reading takes that long only if the system keeps the thread, as Windows does while the player holds the window's frame.</summary>
    private static readonly TimeSpan LongestRead = TimeSpan.FromMilliseconds(25);

    /// <summary>
    /// Several keys can stand for one, such as both Enter keys. A key that isn't listed sends no
    /// stroke; what it writes arrives as text input.
    /// </summary>
    private static readonly Dictionary<SDL_Keycode, Key> Keys = new()
    {
        [SDL_Keycode.SDLK_ESCAPE] = Key.Escape,
        [SDL_Keycode.SDLK_AC_BACK] = Key.Escape,
        [SDL_Keycode.SDLK_RETURN] = Key.Enter,
        [SDL_Keycode.SDLK_KP_ENTER] = Key.Enter,
        [SDL_Keycode.SDLK_TAB] = Key.Tab,
        [SDL_Keycode.SDLK_LSHIFT] = Key.Shift,
        [SDL_Keycode.SDLK_RSHIFT] = Key.Shift,
        [SDL_Keycode.SDLK_BACKSPACE] = Key.Backspace,
        [SDL_Keycode.SDLK_DELETE] = Key.Delete,
        [SDL_Keycode.SDLK_LEFT] = Key.Left,
        [SDL_Keycode.SDLK_RIGHT] = Key.Right,
        [SDL_Keycode.SDLK_UP] = Key.Up,
        [SDL_Keycode.SDLK_DOWN] = Key.Down,
        [SDL_Keycode.SDLK_HOME] = Key.Home,
        [SDL_Keycode.SDLK_END] = Key.End,
        [SDL_Keycode.SDLK_PAGEUP] = Key.PageUp,
        [SDL_Keycode.SDLK_PAGEDOWN] = Key.PageDown,
        [SDL_Keycode.SDLK_A] = Key.A,
        [SDL_Keycode.SDLK_C] = Key.C,
        [SDL_Keycode.SDLK_V] = Key.V,
        [SDL_Keycode.SDLK_X] = Key.X,
        [SDL_Keycode.SDLK_Y] = Key.Y,
        [SDL_Keycode.SDLK_Z] = Key.Z,
    };

    /// <summary>
    /// In the game's numbering, as ButtonOf returns it.
    /// </summary>
    private const int MiddleButton = 2;

    private readonly Surface surface;

    /// <summary>When reading began or the last frame was played during it; null between readings.</summary>
    private long? readingSince;

    public EventReader(Surface surface)
    {
        this.surface = surface;
        // The callback is static and gets no reference to this reader, so it finds the current one
        // through Surface.Current.
        if (surface.IsWindow)
        {
            SDL_AddEventWatch(&Watch, 0);
        }
    }

    public void Read()
    {
        SDL_Event next;
        readingSince = Stopwatch.GetTimestamp();
        while (SDL_PollEvent(&next))
        {
            Take(next);
        }

        // From here on an exposed window no longer starts a frame, as the ordinary loop plays them
        // again.
        readingSince = null;
    }

    /// <summary>Hears of events before they can be read.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool Watch(nint data, SDL_Event* next)
    {
        if (next->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED)
        {
            Surface.Current?.Events.PlayWhileHeld();
        }

        // SDL ignores the result of a watch, so the event reaches the queue either way.
        return true;
    }

    private static KeyModifiers ModifiersOf(SDL_Keymod pressed)
    {
        // The Command or Windows key counts as Control, so Command+C arrives as Control+C.
        const SDL_Keymod control = SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI;
        return ((pressed & SDL_Keymod.SDL_KMOD_SHIFT) != 0 ? KeyModifiers.Shift : 0)
            | ((pressed & control) != 0 ? KeyModifiers.Control : 0)
            | ((pressed & SDL_Keymod.SDL_KMOD_ALT) != 0 ? KeyModifiers.Alt : 0);
    }

    /// <summary>
    /// The numbers are indices into the button arrays of Input, which have four places; -1 marks a
    /// button the game doesn't know.
    /// </summary>
    private static int ButtonOf(SDL_MouseButtonEvent happening) => happening.Button switch
    {
        SDLButton.SDL_BUTTON_LEFT => 0,
        SDLButton.SDL_BUTTON_RIGHT => 1,
        SDLButton.SDL_BUTTON_MIDDLE => 2,
        SDLButton.SDL_BUTTON_X1 => 3,
        _ => -1,
    };

    /// <summary>F11 and Alt+Enter fill the screen, and leave it again.</summary>
    private static bool IsForWindow(SDL_KeyboardEvent happening) =>
        happening.key == SDL_Keycode.SDLK_F11 || (happening.key == SDL_Keycode.SDLK_RETURN && (happening.mod & SDL_Keymod.SDL_KMOD_ALT) != 0);

    /// <summary>
    /// The meaning of id depends on the kind: a finger, a button, or 0 where it isn't used.
    /// NeedsOwnFrame stays unset, so Input can merge several moves of a finger into one frame.
    /// </summary>
    private static void Send(InputEventKind kind, int id, Vector2 position) => Input.Send(new(kind) { Id = id, Position = position });

    private void Take(in SDL_Event next)
    {
        switch (next.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
                Application.Quit();
                break;
            // Without a window these events fall through to TakePointer, which has no case for
            // them, and are dropped.
            case >= SDL_EventType.SDL_EVENT_WINDOW_FIRST and <= SDL_EventType.SDL_EVENT_WINDOW_LAST when surface.IsWindow:
                TakeWindow(next.Type);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN or SDL_EventType.SDL_EVENT_KEY_UP:
                TakeKey(next.key);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                Input.Type(next.text.GetText() ?? "");
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                var composition = next.edit.GetText() ?? "";
                // A negative start means that no caret was given; it then goes behind the last
                // character.
                Input.Compose(composition, next.edit.start < 0 ? composition.Length : next.edit.start);
                break;
            default:
                TakePointer(next);
                break;
        }
    }

    /// <summary>Goes on playing while the system doesn't let the reading end.</summary>
    private void PlayWhileHeld()
    {
        if (readingSince is { } start && Stopwatch.GetElapsedTime(start) > LongestRead)
        {
            // Null while the frame plays, so that an exposure announced meanwhile can't start
            // another frame inside it. Afterwards the time starts anew: the next frame comes more
            // than 25 ms after this one ended.
            readingSince = null;
            // A change of size may still be waiting in the queue that can't be read now, so the
            // surface is fitted here.
            surface.FitWindow();
            Player.PlayFrame(surface);
            readingSince = Stopwatch.GetTimestamp();
        }
    }

    private void TakeWindow(SDL_EventType happening)
    {
        switch (happening)
        {
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                surface.FitWindow();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MOVED or SDL_EventType.SDL_EVENT_WINDOW_RESIZED:
                surface.NoticePlace();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED or SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                Device.IsPlayerAway = happening == SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST;
                if (Device.IsPlayerAway)
                {
                    // Queued before the release, so unfinished text is written down first. LetGo
                    // then ends a held press as canceled, not as a click.
                    Input.KeepComposition();
                    Input.LetGo();
                }

                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE:
                // Input reads no position for this kind, so the pointer's last place is kept.
                Send(InputEventKind.PointerLeave, 0, default);
                break;
            default:
                // Other window events, such as minimizing or restoring, may have changed whether
                // the window can be seen.
                surface.NoticeVisibility();
                break;
        }
    }

    private void TakePointer(in SDL_Event next)
    {
        switch (next.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                var place = surface.ToGame(next.motion.x, next.motion.y);
                Send(InputEventKind.Pointer, 0, place);
                // The mouse is a finger too while its left button is down; at other times Input
                // finds no such touch and drops the move.
                Send(InputEventKind.FingerMove, Touch.Mouse, place);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                TakeButton(next.button);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                // The pointer is brought up to date first, so the turn applies to what lies under
                // it now. For the wheel itself, the position carries the amount.
                Send(InputEventKind.Pointer, 0, surface.ToGame(next.wheel.mouse_x, next.wheel.mouse_y));
                Send(InputEventKind.Wheel, 0, new(next.wheel.x, next.wheel.y));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
                TakeFinger(InputEventKind.FingerDown, next.tfinger);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
                TakeFinger(InputEventKind.FingerMove, next.tfinger);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_UP:
                TakeFinger(InputEventKind.FingerUp, next.tfinger);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                TakeFinger(InputEventKind.FingerCancel, next.tfinger);
                break;
        }
    }

    private void TakeKey(SDL_KeyboardEvent happening)
    {
        if (IsForWindow(happening))
        {
            // Repeats and the release are swallowed as well: a held key would otherwise switch
            // back and forth, and Alt+Enter would reach the game as Enter.
            if (happening.down && !happening.repeat)
            {
                surface.SwitchFullScreen();
            }
        }
        else if (Keys.TryGetValue(happening.key, out var key))
        {
            // Repeats are sent as further KeyDown events; Input lists each as a stroke but counts
            // only the first as a press.
            Input.Send(new(happening.down ? InputEventKind.KeyDown : InputEventKind.KeyUp) { Stroke = new(key, ModifiersOf(happening.mod)) });
        }
    }

    private void TakeButton(SDL_MouseButtonEvent happening)
    {
        var button = ButtonOf(happening);
        if (button < 0)
        {
            return;
        }

        var place = surface.ToGame(happening.x, happening.y);
        if (happening.down && button == MiddleButton && Input.PointerShape == PointerShape.Text)
        {
            PasteSelection(place);
        }

        Send(happening.down ? InputEventKind.ButtonDown : InputEventKind.ButtonUp, button, place);
        // Only the left button acts as a finger; the others are known just as buttons.
        if (button == 0)
        {
            Send(happening.down ? InputEventKind.FingerDown : InputEventKind.FingerUp, Touch.Mouse, place);
        }
    }

    /// <summary>Some desktops paste with the middle button what is selected anywhere, without its having been copied.</summary>
    private static void PasteSelection(Vector2 place)
    {
        if (SDL_GetPrimarySelectionText() is { Length: > 0 } selection)
        {
            // The tap comes first so that the caret can move to the place. Its press takes one
            // frame and its release the next, and the text, queued behind both, arrives in the
            // frame of the release.
            Input.Tap(place);
            Input.Type(selection);
        }
    }

    /// <summary>
    /// The remainder is at most int.MaxValue - 1, so adding 1 can't overflow: id 5 becomes 6. The
    /// same id gives the same number each time, which lets Input match moves and release to the
    /// press.
    /// </summary>
    private void TakeFinger(InputEventKind kind, SDL_TouchFingerEvent happening)
    {
        // Zero is the mouse; the system's ids are large and may not fit.
        var finger = 1 + (int)((ulong)happening.fingerID % int.MaxValue);
        // SDL gives a finger's place as a fraction of the window: 0.5 in a window 800 wide is 400,
        // the measure that ToGame also gets for the mouse.
        var size = surface.WindowSize();
        Send(kind, finger, surface.ToGame(happening.x * size.X, happening.y * size.Y));
    }
}
