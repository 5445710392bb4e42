using static SDL.SDL3;

namespace Sixfold.Desktop.Tests;

public sealed unsafe class IconTests
{
    /// <summary>Without it the window would open all the same, so nobody would notice.</summary>
    [Fact]
    public void The_icon_comes_with_the_program_and_has_transparent_corners()
    {
        var icon = GlWindow.ReadIcon();
        Assert.True(icon != null, SDL_GetError());
        byte red, green, blue, corner, middle;
        SDL_ReadSurfacePixel(icon, 0, 0, &red, &green, &blue, &corner);
        SDL_ReadSurfacePixel(icon, icon->w / 2, icon->h / 2, &red, &green, &blue, &middle);
        SDL_DestroySurface(icon);
        Assert.Equal((0, 255), (corner, middle));
    }
}
