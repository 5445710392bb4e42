namespace Client.Scenes.Menus;

/// <summary>Names are pictures of any length.</summary>
public static class FighterName
{
    /// <summary>Keeps the image's height.</summary>
    public static void Fit(Image? image)
    {
        if (image != null && image.NativeSize.Y > 0)
            image.Transform.Resize(image.Transform.Size.Y * image.NativeSize.X / image.NativeSize.Y, image.Transform.Size.Y);
    }
}
