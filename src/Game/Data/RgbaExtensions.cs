namespace Client.DataModel;

public static class RgbaExtensions
{
    public static Color ToColor(this Rgba c) => new(c.R / 255f, c.G / 255f, c.B / 255f, c.A / 255f);
}
