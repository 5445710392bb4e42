namespace Client.Scenes.Menus;

/// <summary>Fighters' names, which are pictures of any length.</summary>
public static class FighterName
{
    /// <summary>Fits the image's width to its picture, and keeps its height.</summary>
    public static void Fit(Image? image)
    {
        if (image != null && image.NativeSize.Y > 0)
            image.Transform.Resize(image.Transform.Size.Y * image.NativeSize.X / image.NativeSize.Y, image.Transform.Size.Y);
    }
}
