namespace Client.Scenes.Menus;

/// <summary>Pictures of saved layouts. They stay on this machine.</summary>
public static class RoomCapture
{
    private const int Width = 320, Height = 568;

    private static string PathOf(int slot) => GameData.ToMyRoomThumbnailPath($"MySet_Slot{slot}.png");

    /// <summary>Takes a picture of what the room's camera sees, without anything drawn over it.</summary>
    public static void Take(Camera? camera, int slot)
    {
        if (camera == null) return;
        var target = new Target(Width, Height);
        camera.Shoot(target);
        FileHelper.TryWrite("A layout stays without its picture", () => PictureFile.Save(Loop.Host.Graphics, PathOf(slot), target));
        World.DestroyNow(target);
    }

    /// <summary>The picture of a slot; null without one that can be read.</summary>
    public static Texture? Load(int slot)
    {
        var path = PathOf(slot);
        if (!File.Exists(path)) return null;
        try
        {
            var pixels = PictureFile.Read(path);
            return pixels.Length == Width * Height * 4 ? new Texture(Width, Height, pixels) : null;
        }
        catch (Exception e) when (e is IOException or InvalidOperationException or ArgumentException)
        {
            Log.Warn($"{path} can't be shown: {e.Message}");
            return null;
        }
    }
}
