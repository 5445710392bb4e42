using System.Numerics;
using SDL;
using Sixfold.Engine;
using static SDL.SDL3;

namespace Sixfold.Desktop;

/// <summary>Turns the window's events into touches, keys and text.</summary>
internal sealed unsafe class WindowInput(GlWindow window)
{
    /// <summary>The screen's fingers by the system's ids; the mouse uses place 0 too.</summary>
    private readonly SDL_FingerID?[] _fingers = new SDL_FingerID?[10];
    /// <summary>Where the mouse was pressed; null while it isn't.</summary>
    private Vector2? _pressed;
    private Rect? _typing;
    /// <summary>The desktop's clipboard, so that a change on either side is noticed.</summary>
    private string _clipboard = Device.Clipboard = SDL_GetClipboardText() ?? "";
    private long _repeated;

    public bool Quit { get; private set; }
    /// <summary>The window can't be seen.</summary>
    public bool Hidden { get; private set; }
    /// <summary>Other windows cover all of it: nobody would see the pictures.</summary>
    public bool Covered { get; private set; }
    public Letterbox Place { get; set; }

    private bool _exposed;

    public void Take()
    {
        FollowTyping();
        if (Device.Clipboard != _clipboard) SDL_SetClipboardText(_clipboard = Device.Clipboard);
        SDL_Event e;
        while (SDL_PollEvent(&e)) Take(e);
    }

    /// <summary>True once after each time that the desktop has lost what the window showed.</summary>
    public bool TakeExposed()
    {
        var was = _exposed;
        _exposed = false;
        return was;
    }

    /// <summary>Sleeps until something happens, but for a second at most.</summary>
    public void Wait()
    {
        SDL_Event e;
        if (SDL_WaitEventTimeout(&e, 1000)) Take(e);
    }

    private void Take(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT: Quit = true; break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED or SDL_EventType.SDL_EVENT_WILL_ENTER_BACKGROUND: Hidden = true; break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED or SDL_EventType.SDL_EVENT_DID_ENTER_FOREGROUND:
                (Hidden, Covered, _exposed) = (false, false, true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_OCCLUDED: Covered = true; break;
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED: (Covered, _exposed) = (false, true); break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                _pressed = FromWindow(e.button.x, e.button.y);
                Mouse(TouchPhase.Began, _pressed.Value);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                Release(TouchPhase.Ended, FromWindow(e.button.x, e.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                Input.FeedHover(FromWindow(e.motion.x, e.motion.y));
                if (_pressed != null) Mouse(TouchPhase.Moved, FromWindow(e.motion.x, e.motion.y));
                break;
            // Another window may get the end of a press. Here it ends where it began, so that nothing is dropped by accident.
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST: Release(TouchPhase.Cancelled, _pressed ?? default); break;
            case SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE: Input.FeedHover(null); break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL: Input.FeedWheel(new(e.wheel.x, e.wheel.y)); break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN: Finger(e.tfinger, TouchPhase.Began); break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION: Finger(e.tfinger, TouchPhase.Moved); break;
            case SDL_EventType.SDL_EVENT_FINGER_UP: Finger(e.tfinger, TouchPhase.Ended); break;
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED: Finger(e.tfinger, TouchPhase.Cancelled); break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN or SDL_EventType.SDL_EVENT_KEY_UP: Key(e.key); break;
            case SDL_EventType.SDL_EVENT_CLIPBOARD_UPDATE: Device.Clipboard = _clipboard = SDL_GetClipboardText() ?? ""; break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT: Input.FeedText(e.text.GetText() ?? ""); break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING when Input.TypingAt != null: Input.FeedComposing(e.edit.GetText() ?? ""); break;
        }
    }

    private static void Mouse(TouchPhase phase, Vector2 place) => Input.Feed(new(0, phase, place));

    private void Release(TouchPhase phase, Vector2 place)
    {
        if (_pressed != null) Mouse(phase, place);
        _pressed = null;
    }

    private void Finger(in SDL_TouchFingerEvent e, TouchPhase phase)
    {
        // A pen is a mouse already.
        if (e.touchID == SDL_PEN_TOUCHID) return;
        var id = e.fingerID;
        var place = Array.FindIndex(_fingers, f => f == id);
        if (place < 0 && phase == TouchPhase.Began) place = Array.IndexOf(_fingers, null);
        if (place < 0) return;
        _fingers[place] = phase >= TouchPhase.Ended ? null : id;
        var (width, height) = window.Pixels;
        Input.Feed(new(place, phase, Place.ToScreen(e.x * width, e.y * height)));
    }

    private void Key(in SDL_KeyboardEvent e)
    {
        var name = (SDL_GetKeyName(e.key) ?? "").ToLowerInvariant();
        if (name == "") return;
        if (name == "f11")
        {
            if (e.down && !e.repeat) window.SwitchFull();
            return;
        }

        if (e.repeat)
        {
            // A held key repeats, but never faster than frames can take it.
            if (Clock.Frame < _repeated + 2) return;
            _repeated = Clock.Frame;
            Input.FeedKey(name, false);
        }

        Input.FeedKey(name, e.down);
    }

    private Vector2 FromWindow(float x, float y)
    {
        var density = SDL_GetWindowPixelDensity(window.Window);
        return Place.ToScreen(x * density, y * density);
    }

    /// <summary>Opens the keyboard or input method when a text field wants it.</summary>
    private void FollowTyping()
    {
        if (Input.TypingAt == _typing) return;
        if (Input.TypingAt is { } at)
        {
            var density = SDL_GetWindowPixelDensity(window.Window);
            var (x, y, w, h) = Place.ToWindow(at);
            var area = new SDL_Rect { x = (int)(x / density), y = (int)(y / density), w = (int)(w / density), h = (int)(h / density) };
            SDL_SetTextInputArea(window.Window, &area, 0);
            if (_typing == null) SDL_StartTextInput(window.Window);
        }
        else
        {
            SDL_StopTextInput(window.Window);
            Input.FeedComposing("");
        }

        _typing = Input.TypingAt;
    }
}
