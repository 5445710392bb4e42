using System.Numerics;
using SDL;
using Sixfold.Engine;
using static SDL.SDL3;

namespace Sixfold.Desktop.Tests;

public sealed unsafe class WindowInputTests : IDisposable
{
    private readonly GlWindow _window = new("tests", hidden: true);
    private readonly WindowInput _input;

    public WindowInputTests()
    {
        _input = new(_window) { Place = Letterbox.In(Screen.Width, Screen.Height) };
        Loop.Start(new HeadlessHost());
    }

    public void Dispose() => _window.Dispose();

    private Touch[] After(SDL_EventType type, float x = 0, float y = 0)
    {
        var e = new SDL_Event { type = (uint)type };
        if (type == SDL_EventType.SDL_EVENT_MOUSE_MOTION) e.motion = new() { type = type, state = SDL_MouseButtonFlags.SDL_BUTTON_LMASK, x = x, y = y };
        else if (type != SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST) e.button = new() { type = type, button = (byte)SDLButton.SDL_BUTTON_LEFT, x = x, y = y };
        SDL_PushEvent(&e);
        _input.Take();
        Loop.Frame();
        return [.. Input.Touches];
    }

    [Fact]
    public void Another_window_in_front_ends_a_drag_where_it_began()
    {
        var from = new Vector2(100, Screen.Height - 200);
        Assert.Equal([new(0, TouchPhase.Began, from)], After(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, 100, 200));
        Assert.Equal(TouchPhase.Moved, Assert.Single(After(SDL_EventType.SDL_EVENT_MOUSE_MOTION, 300, 400)).Phase);
        Assert.Equal([new(0, TouchPhase.Cancelled, from)], After(SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST));
        Assert.Empty(After(SDL_EventType.SDL_EVENT_MOUSE_MOTION, 310, 400));
        Assert.Equal(TouchPhase.Began, Assert.Single(After(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, 100, 200)).Phase);
        Assert.Equal(TouchPhase.Ended, Assert.Single(After(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP, 100, 200)).Phase);
    }

    [Fact]
    public void A_pen_that_the_system_reports_as_mouse_and_finger_touches_once()
    {
        After(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, 100, 200);
        var finger = new SDL_Event { tfinger = new() { type = SDL_EventType.SDL_EVENT_FINGER_DOWN, touchID = SDL_PEN_TOUCHID } };
        SDL_PushEvent(&finger);
        Assert.Equal(TouchPhase.Moved, Assert.Single(After(SDL_EventType.SDL_EVENT_MOUSE_MOTION, 300, 400)).Phase);
    }

    /// <summary>The input method hears late that the field has lost the focus. The next field would show the word, and keep it.</summary>
    [Fact]
    public void A_word_that_is_composed_for_no_field_is_forgotten()
    {
        fixed (byte* word = "word\0"u8)
        {
            var e = new SDL_Event { edit = new() { type = SDL_EventType.SDL_EVENT_TEXT_EDITING, text = word } };
            SDL_PushEvent(&e);
            Input.TypingAt = new();
            _input.Take();
            Assert.Equal("word", Input.Composing);
            Input.TypingAt = null;
            SDL_PushEvent(&e);
            _input.Take();
            Assert.Equal("", Input.Composing);
        }
    }
}
