using Client.Scripts;
using SDL;
using static SDL.SDL3;

namespace Sixfold.Desktop;

/// <summary>
/// There can be no notices once the program is closed. While another window is in use, this one flashes, and its title says why until the player is back.
/// </summary>
internal sealed unsafe class WindowNotices(GlWindow window, string name) : INotifier
{
    private readonly Dictionary<int, (DateTime Due, string Text)> _planned = [];
    private bool _isTelling;

    private bool IsUsed => (SDL_GetWindowFlags(window.Window) & SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS) != 0;

    public void Schedule(int id, int seconds, string title, string text) => _planned[id] = (DateTime.UtcNow.AddSeconds(seconds), text);
    public void Cancel(int id) => _planned.Remove(id);

    public void ClearBadge()
    {
        if (_isTelling) SDL_SetWindowTitle(window.Window, name);
        _isTelling = false;
    }

    /// <summary>Called now and then, even while the game sleeps.</summary>
    public void Tick()
    {
        if (_isTelling && IsUsed) ClearBadge();
        foreach (var (id, (due, text)) in _planned.Where(notice => notice.Value.Due <= DateTime.UtcNow).ToArray())
        {
            _planned.Remove(id);
            if (IsUsed) continue;
            SDL_SetWindowTitle(window.Window, $"{text} ({name})");
            SDL_FlashWindow(window.Window, SDL_FlashOperation.SDL_FLASH_UNTIL_FOCUSED);
            _isTelling = true;
        }
    }
}
