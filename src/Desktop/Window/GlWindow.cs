using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Sixfold.Desktop;

/// <summary>A window with an OpenGL context. Without a screen it is one in memory.</summary>
public sealed unsafe class GlWindow : IDisposable
{
    private readonly SDL_GLContextState* _context;

    /// <summary>Throws <see cref="NotSupportedException"/> with what the machine lacks.</summary>
    public GlWindow(string title, bool hidden)
    {
        // Desktops list the window, and mixers its sound, under this name; otherwise they call it "dotnet".
        SDL_SetAppMetadata(title, null, "sixfold"u8);
        // Japanese input then reports what is being composed.
        SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition"u8);
        // Fingers arrive as fingers, not as a mouse as well.
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8);
        if (OperatingSystem.IsLinux()) ChooseDriver(hidden);
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) throw Missing();
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        // macOS gives nothing above 2.1 unless asked for exactly this.
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_FLAGS, (int)SDL_GLContextFlag.SDL_GL_CONTEXT_FORWARD_COMPATIBLE_FLAG);
        var (width, height) = hidden ? (64, 64) : Fitting();
        var flags = hidden
            ? SDL_WindowFlags.SDL_WINDOW_HIDDEN
            : SDL_WindowFlags.SDL_WINDOW_HIDDEN | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        Window = SDL_CreateWindow(title, width, height, flags | SDL_WindowFlags.SDL_WINDOW_OPENGL);
        _context = Window == null ? null : SDL_GL_CreateContext(Window);
        if (_context == null) throw Missing();
        if (!hidden) ShowIcon();
        Gl = GL.GetApi(name => SDL_GL_GetProcAddress(name));
        SDL_GL_SetSwapInterval(Visible && !hidden ? 1 : 0);
    }

    public SDL_Window* Window { get; }
    public GL Gl { get; }

    /// <summary>There is a real screen to show pictures on.</summary>
    public static bool Visible => SDL_GetCurrentVideoDriver() is not ("offscreen" or "dummy" or null);

    public (int Width, int Height) Pixels
    {
        get
        {
            int w, h;
            SDL_GetWindowSizeInPixels(Window, &w, &h);
            return (w, h);
        }
    }

    /// <summary>Draws the next pictures here, for programs with several windows.</summary>
    public void Enter() => SDL_GL_MakeCurrent(Window, _context);

    /// <summary>Shows the window. It is made hidden, as it would be black without a picture.</summary>
    public void Open() => SDL_ShowWindow(Window);

    /// <summary>Switches between full screen and a window.</summary>
    public void SwitchFull() => SDL_SetWindowFullscreen(Window, (SDL_GetWindowFlags(Window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) == 0);

    public void Swap()
    {
        SDL_GL_SwapWindow(Window);
        // Without a screen nothing ever waits, and unfinished pictures would fill the memory.
        if (!Visible) Gl.Finish();
    }

    public void Dispose()
    {
        SDL_GL_DestroyContext(_context);
        SDL_DestroyWindow(Window);
        SDL_Quit();
    }

    /// <summary>For the task bar: the O of the game's name, as <c>TitleArt</c> draws it. Null if the picture is missing or damaged.</summary>
    internal static SDL_Surface* ReadIcon() => SDL_LoadPNG(Path.Combine(AppContext.BaseDirectory, "Window", "icon.png"));

    private void ShowIcon()
    {
        var icon = ReadIcon();
        SDL_SetWindowIcon(Window, icon);
        SDL_DestroySurface(icon);
    }

    /// <summary>The design's own size, larger where the desktop shows everything larger, smaller where it is lower.</summary>
    private static (int, int) Fitting()
    {
        var (high, display) = (Engine.Screen.Height, SDL_GetPrimaryDisplay());
        if (Visible && SDL_GetDisplayContentScale(display) is > 0 and var scale) high = (int)(high * scale);
        SDL_Rect desk;
        if (Visible && SDL_GetDisplayUsableBounds(display, &desk) && desk.h > 0) high = Math.Min(high, desk.h * 9 / 10);
        return (high * Engine.Screen.Width / Engine.Screen.Height, high);
    }

    /// <summary>Only what SDL_VIDEO_DRIVER leaves open.</summary>
    private static void ChooseDriver(bool hidden)
    {
        // Other drivers need a desktop to draw on.
        if (hidden) SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen"u8);
        // Without this folder there is no Wayland, and its library would complain at each start.
        else if (IsUnset("XDG_RUNTIME_DIR")) SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "x11,kmsdrm"u8);
        // Nor is there a bus between programs then, and the window would wait while its library starts another program to look for one.
        if (IsUnset("XDG_RUNTIME_DIR") && IsUnset("DBUS_SESSION_BUS_ADDRESS")) SDL_setenv_unsafe("DBUS_SESSION_BUS_ADDRESS"u8, "disabled:"u8, 1);
    }

    private static bool IsUnset(string variable) => Environment.GetEnvironmentVariable(variable) is null or "";

    private static NotSupportedException Missing() => new(SDL_GetError() ?? "no reason given");
}
